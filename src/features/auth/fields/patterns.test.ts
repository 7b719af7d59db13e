import {
  EMAIL_VALIDATE_REGEXT,
  MOBILE_VALIDATE_REGEX,
  maskEmail,
  maskMobile,
  USER_FULL_NAME_REGEX,
  validateEmailText,
  validateMobileText,
} from './patterns'

test.each([
  ['mobile', MOBILE_VALIDATE_REGEX, ['9876543210', '6000000000'], ['5876543210', '987654321', '98765432101']],
  [
    'e-mail',
    EMAIL_VALIDATE_REGEXT,
    ['a.b+c%d@mail.co.in', 'a@b.c|'],
    ['a@b.c', 'a@b', 'a b@mail.in', '@mail.in'],
  ],
  [
    'full name',
    USER_FULL_NAME_REGEX,
    ['Asha', 'Anne-Marie R. K', 'A '],
    ['A', 'Asha R.', 'a'.repeat(61), 'Asha2'],
  ],
])('%s pattern', (_, pattern, accepted, refused) => {
  for (const text of accepted) expect(text).toMatch(pattern)
  for (const text of refused) expect(text).not.toMatch(pattern)
})

test('invalid characters are removed from numbers and addresses', () => {
  expect(validateMobileText('+91 98765-43210')).toBe('919876543210')
  expect(validateEmailText('asha+exams%1@mail.in ')).toBe('asha+exams%1@mail.in')
  expect(validateEmailText('as ha!@mail.in')).toBe('asha@mail.in')
  for (const text of [' asha', '.asha', 'asha@@', 'a@b@c', 'a..b'])
    expect(validateEmailText(text)).toBeUndefined()
})

test('masks hide all but the end of a number and the domain of an address', () => {
  expect(maskMobile('9876543210')).toBe('*******210')
  expect(maskMobile('98')).toBe('98')
  expect(maskEmail('asha@mail.in')).toBe('****@mail.in')
})
