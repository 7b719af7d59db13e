/** An Indian mobile number without its "+91". */
export const MOBILE_VALIDATE_REGEX = /^[6-9]\d{9}$/
export const EMAIL_VALIDATE_REGEXT = /^[A-Za-z0-9._%+-]+@[A-Za-z0-9.-]+\.[A-Z|a-z]{2,}$/
export const USER_FULL_NAME_REGEX =
  /^(?!.*\.$)(?=.{1,60}$)[a-zA-Z\- .]{2,}(?: [a-zA-Z\- .]{2,})?(?: [a-zA-Z\- .]{2,})?$/

/** The target domains that the sign-up has questions for. A student with another domain has to choose again. */
export const APP_DOMAINS: readonly number[] = [15, 16, 18]

export const validateMobileText = (text: string) => text.replace(/[^0-9]/g, '')

/** Returns the digits of a number that was typed, or suggested with its country code or a zero before it. */
export const mobileDigits = (text: string) => validateMobileText(text).replace(/^(91|0)(?=\d{10}$)/, '')

/** Removes invalid characters. Returns nothing if the text can't become an address any more. */
export function validateEmailText(text: string) {
  const canBecomeAddress = /^[A-Za-z0-9]/.test(text) && !/@.*@/s.test(text) && !text.includes('..')
  return canBecomeAddress ? text.replace(/[^A-Za-z0-9@._%+-]/g, '') : undefined
}

export function maskEmail(email: string) {
  const at = email.indexOf('@')
  return '*'.repeat(Math.max(at, 0)) + email.slice(Math.max(at, 0))
}

export const maskMobile = (mobile: string) => mobile.replace(/.(?=.{3})/g, '*')
