import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {TextInput, type TextInputProps} from '#/ui/TextInput'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {Field, type FieldProps} from './Field'
import {fieldBox} from './fieldBox'
import {useFocusRing} from './useFocusRing'

export interface TextFieldProps extends FieldProps, Omit<TextInputProps, 'style'> {
  label: string
  /** For values that students can't change. Use `editable` to lock a field temporarily. */
  readOnly?: boolean
  /** Shows before the text, 20 points wide. */
  icon?: ReactNode
}

/** A field for a line of text. */
export function TextField({label, error, style, readOnly = false, icon, ...input}: TextFieldProps) {
  const ring = useFocusRing(input)
  return (
    <Field label={label} error={error} style={style}>
      <View>
        <TextInput
          accessibilityLabel={label}
          error={error}
          {...input}
          {...ring.listeners}
          readOnly={readOnly || input.editable === false}
          style={[styles.input, ring.style, readOnly && styles.readOnly, !!icon && styles.afterIcon]}
        />
        {!!icon && (
          <View pointerEvents="none" style={styles.icon}>
            {icon}
          </View>
        )}
      </View>
    </Field>
  )
}

const styles = StyleSheet.create({
  input: {
    ...fieldBox,
    minHeight: 52,
    marginTop: 8,
    paddingVertical: 13,
    paddingHorizontal: 14,
    color: THEME_COLORS.DARK_MAIN,
    fontFamily: FONTS.POPPINS_MEDIUM,
    fontSize: 16,
  },
  icon: {position: 'absolute', top: 8, bottom: 0, start: 14, justifyContent: 'center'},
  afterIcon: {paddingStart: 44},
  readOnly: {backgroundColor: THEME_COLORS.DARK_1, color: THEME_COLORS.DARK_4},
})
