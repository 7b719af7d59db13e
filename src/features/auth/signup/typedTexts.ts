import type {TextInputProps} from 'react-native'
import {
  EMAIL_VALIDATE_REGEXT,
  MOBILE_VALIDATE_REGEX,
  mobileDigits,
  USER_FULL_NAME_REGEX,
  validateEmailText,
} from '../fields/patterns'

interface TypedText {
  /** Returns the cleaned text after a change. An invalid change is undone. */
  clean: (text: string, before: string) => string
  isValid: (text: string) => boolean
  error: string
  input: TextInputProps
}

/** The rules for the text fields of a profile, keyed by the field's name. */
const TYPED_TEXTS: Partial<Record<string, TypedText>> = {
  name: {
    clean: (text, before) =>
      text.length > 60
        ? before
        : text
            .replace(/[^A-Za-z ]/g, '')
            .replace(/ {2,}/g, ' ')
            .trimStart(),
    // The pattern accepts a letter with a space, which is still a single letter.
    isValid: text => USER_FULL_NAME_REGEX.test(text) && !/^. $/.test(text),
    error: 'Invalid name',
    input: {autoComplete: 'name', textContentType: 'name', autoCapitalize: 'words', autoCorrect: false},
  },
  email: {
    clean: (text, before) => text && (validateEmailText(text) ?? before),
    isValid: text => EMAIL_VALIDATE_REGEXT.test(text),
    error: 'Invalid email',
    input: {autoComplete: 'email', keyboardType: 'email-address', autoCapitalize: 'none', autoCorrect: false},
  },
  mobile: {
    clean: (text, before) => {
      const digits = mobileDigits(text)
      return digits.length > 10 ? before : digits
    },
    isValid: text => MOBILE_VALIDATE_REGEX.test(text),
    error: 'Invalid mobile number',
    input: {autoComplete: 'tel', keyboardType: 'phone-pad'},
  },
}

export const typedText = (field: string) => TYPED_TEXTS[field]
export const isValidText = (field: string, text: string) => typedText(field)?.isValid(text) ?? true
