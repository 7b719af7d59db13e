import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {Heading4} from '#/ui/Text'
import {ERROR_ROOM, FieldError} from './FieldError'

/** The common props of all fields. */
export interface FieldProps {
  label?: string
  /** The error message. The form decides when to show it. */
  error?: string | false | null
  style?: StyleProp<ViewStyle>
}

/** Wraps a control with its label above and its error below. */
export const Field = ({label, error, style, children}: FieldProps & {children: ReactNode}) => (
  <View style={[styles.field, style]}>
    {!!label && <Heading4 text={label} />}
    {children}
    <FieldError message={error} />
  </View>
)

/**
 * Stacks the fields of a form. Error messages fit into the gaps between them:
 *
 *   <Fields>
 *     <TextField label="Your first name*" value={name} onChangeText={setName} error={nameError} />
 *     <DateField label="When is your birthday?" value={birthday} onChange={setBirthday} latest={today()} />
 *     <OneChoice label="Gender" options={GENDERS} text={({name}) => name} value={gender} onChange={setGender} />
 *     <YesOrNo label="Do you have a passport?" value={hasPassport} onChange={setPassport} />
 *     <Picker label="Designation" options={designations} text={({name}) => name} value={designation} onChange={choose} />
 *     <ManyPicker label="Countries" options={countries} text={({name}) => name} most={2} value={chosen} onChange={choose} />
 *   </Fields>
 *
 * All fields are controlled: the form holds the values.
 */
export const Fields = ({style, children}: Pick<FieldProps, 'style'> & {children: ReactNode}) => (
  <View style={[styles.fields, style]}>{children}</View>
)

const styles = StyleSheet.create({
  field: {marginBottom: -ERROR_ROOM},
  fields: {gap: 26},
})
