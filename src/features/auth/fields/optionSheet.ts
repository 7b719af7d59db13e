import type {FieldOption} from '#/core/AppApi'
import type {CityEntry, KnownValues} from '#/store/signUpFields'
import type {ProfileFieldDef, SelectedField} from './profileFields'

/** What a picker gives to the options in its sheet. */
export interface OptionSheetProps {
  field: ProfileFieldDef
  /** The form's answers. */
  selectedFields?: SelectedField[]
  prefilledData?: KnownValues
  /** A list comes from a field that takes several options. */
  onItemSelect: (picked: FieldOption | CityEntry | FieldOption[]) => void
  onBackPress: () => void
}

/** Whether so many options are to be expected that they have to be searched. */
export const isSearched = ({name, fieldType}: ProfileFieldDef) =>
  name === 'education_interest' ||
  name === 'degree_pursue' ||
  fieldType === 'dropdown-location' ||
  fieldType === 'dropdown-multiSelect-checkbox'
