import {type ComponentType, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import type {KnownValues} from '#/store/signUpFields'
import {ChevronDownIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {Sheet} from '#/ui/Sheet'
import {CustomText, Heading4} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {fieldBox} from './fieldBox'
import {getFieldLabel} from './fieldValues'
import {LocationSVGIcon} from './LocationSVGIcon'
import {MultiSelectOptionSheet} from './MultiSelectOptionSheet'
import {isSearched, type OptionSheetProps} from './optionSheet'
import type {ProfileFieldDef, SelectedField} from './profileFields'
import {SelectedItemView} from './SelectedItemView'
import {SingleSelectCitySheet} from './SingleSelectCitySheet'
import {SingleSelectSectionList} from './SingleSelectSectionList'

const SHEETS: Partial<Record<ProfileFieldDef['fieldType'], ComponentType<OptionSheetProps>>> = {
  'dropdown-singleSelect-radio': SingleSelectSectionList,
  'dropdown-singleSelect': SingleSelectSectionList,
  'dropdown-multiSelect-checkbox': MultiSelectOptionSheet,
  'dropdown-location': SingleSelectCitySheet,
}

interface Props {
  field: ProfileFieldDef
  /** The answers among which this field's is looked for. */
  value?: SelectedField[]
  /** The form's answers, on which headings and options may depend. */
  selectedFields?: SelectedField[]
  /** What the form knows besides. */
  prefilledData?: KnownValues
  /** The form keeps what was picked. */
  onSelectItem?: OptionSheetProps['onItemSelect']
  disabled?: boolean
}

/** A field that is answered by picking: it shows the answer, and opens a sheet with all there are. */
export function InputFieldBottomSheet({
  field,
  value,
  selectedFields,
  prefilledData,
  onSelectItem,
  disabled = false,
}: Props) {
  const [isOpen, setOpen] = useState(false)
  const close = () => setOpen(false)

  const heading = getFieldLabel(field, selectedFields, prefilledData)
  const answer = value?.find(given => given.field === field.name)
  const chosen = field.name === 'location' ? answer?.city_name : answer?.value
  const Options = SHEETS[field.fieldType]

  return (
    <View>
      <Heading4 text={heading} />
      <PressableFade
        accessibilityLabel={`${heading}: ${chosen || 'Select'}`}
        accessibilityState={{disabled, expanded: isOpen}}
        disabled={disabled}
        onPress={() => setOpen(true)}
        style={styles.box}
      >
        <CustomText numberOfLines={1} style={[styles.answer, !chosen && styles.open]}>
          {chosen || 'Select'}
        </CustomText>
        {field.name === 'location' ? <LocationSVGIcon /> : <ChevronDownIcon />}
      </PressableFade>
      {!!answer?.values?.length && (
        <SelectedItemView
          items={answer.values}
          onRemove={({id}) => onSelectItem?.(answer.values?.filter(option => option.id !== id) ?? [])}
          style={styles.chips}
        />
      )}

      <Sheet
        visible={isOpen}
        onClose={close}
        title={isSearched(field) ? undefined : heading.trim()}
        height={isSearched(field) ? '92%' : undefined}
        backdropOpacity={0.2}
      >
        {Options && (
          <Options
            field={field}
            selectedFields={selectedFields}
            prefilledData={prefilledData}
            onItemSelect={picked => {
              onSelectItem?.(picked)
              close()
            }}
            onBackPress={close}
          />
        )}
      </Sheet>
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    ...fieldBox,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 52,
    marginTop: 8,
    paddingHorizontal: 14,
  },
  answer: {
    flex: 1,
    fontSize: 16,
    lineHeight: 24,
    fontFamily: FONTS.POPPINS_MEDIUM,
    color: THEME_COLORS.DARK_MAIN,
  },
  open: {color: COLORS.COLOR_GREY_18},
  chips: {marginTop: 8},
})
