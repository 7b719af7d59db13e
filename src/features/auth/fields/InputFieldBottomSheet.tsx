import type {StyleProp, ViewStyle} from 'react-native'
import type {FieldOption} from '#/core/AppApi'
import type {CityEntry} from '#/store/signUpFields'
import type {KnownValues, ProfileFieldDef, SelectedField} from './profileFields'

interface Props {
  field: ProfileFieldDef
  value?: SelectedField[]
  selectedFields?: SelectedField[]
  prefilledData?: KnownValues
  /** A list comes from a field where several can be chosen. */
  onSelectItem?: (picked: FieldOption | CityEntry | FieldOption[]) => void
  disabled?: boolean
  style?: StyleProp<ViewStyle>
}

export function InputFieldBottomSheet(_: Props) {
  return null
}
