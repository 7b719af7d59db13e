import {type ComponentType, useState} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {ChevronDownIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {Sheet} from '#/ui/Sheet'
import {ScaleSize} from '#/ui/scaling'
import {CustomText, Heading4} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {getFieldLabel} from './fieldValues'
import {LocationSVGIcon} from './LocationSVGIcon'
import {MultiSelectOptionSheet} from './MultiSelectOptionSheet'
import {isSearched, type OptionSheetProps} from './optionSheet'
import type {KnownValues, ProfileFieldDef, SelectedField} from './profileFields'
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
  style?: StyleProp<ViewStyle>
}

/** A field that is answered by picking: it shows the answer, and opens a sheet with all there are. */
export function InputFieldBottomSheet({
  field,
  value,
  selectedFields,
  prefilledData,
  onSelectItem,
  disabled = false,
  style,
}: Props) {
  const [isOpen, setOpen] = useState(false)
  const close = () => setOpen(false)

  const heading = getFieldLabel(field, selectedFields, prefilledData)
  const answer = value?.find(given => given.field === field.name)
  const shown = (field.name === 'location' ? answer?.city_name : answer?.value) || 'Select'
  const Options = SHEETS[field.fieldType]

  return (
    <View style={style}>
      <Heading4 text={heading} />
      <PressableFade
        accessibilityLabel={`${heading}: ${shown}`}
        accessibilityState={{disabled, expanded: isOpen}}
        disabled={disabled}
        onPress={() => setOpen(true)}
        style={styles.box}
      >
        <CustomText numberOfLines={1} style={styles.answer}>
          {shown}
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
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 50,
    marginTop: 8,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: ScaleSize(8),
    borderColor: THEME_COLORS.PURPLE_2_70,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
    boxShadow: '1px 2px 5.9px rgba(242, 242, 248, 0.8)',
  },
  answer: {
    flex: 1,
    fontSize: 16,
    lineHeight: 24,
    fontFamily: FONTS.POPPINS_MEDIUM,
    color: THEME_COLORS.DARK_MAIN,
  },
  chips: {marginTop: 8},
})
