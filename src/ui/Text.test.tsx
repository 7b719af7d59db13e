import {render, screen} from '@testing-library/react-native'
import {AccessibilityInfo} from 'react-native'
import {CustomText, Heading1, Heading2, Text} from './Text'
import {FONTS, THEME_COLORS} from './theme'

const shown = (text: string) => screen.getByText(text)

test('texts ignore the font size of the device', () => {
  render(
    <>
      <Text>plain</Text>
      <CustomText>custom</CustomText>
      <Heading1 text="heading" />
    </>,
  )
  for (const text of ['plain', 'custom', 'heading']) expect(shown(text)).toHaveProp('allowFontScaling', false)
})

test('styles override single props, and later styles override earlier ones', () => {
  render(
    <>
      <CustomText>defaults</CustomText>
      <CustomText
        fontSize={16}
        color="#050505"
        style={[{fontSize: 13}, null, {fontSize: 14, textAlign: 'center'}]}
      >
        styled
      </CustomText>
      <Heading2 text="tinted" textStyle={{color: 'red'}} />
    </>,
  )
  expect(shown('defaults')).toHaveStyle({
    fontFamily: FONTS.POPPINS_REGULAR,
    fontSize: 12,
    lineHeight: 18,
    color: THEME_COLORS.BLACK_5,
    textAlign: 'left',
  })
  expect(shown('styled')).toHaveStyle({fontSize: 14, color: '#050505', textAlign: 'center'})
  expect(shown('tinted')).toHaveStyle({color: 'red', fontSize: 18, fontFamily: FONTS.POPPINS_SEMI_BOLD})
})

test('children that aren’t texts are left out', () => {
  const missing = {} as never
  render(
    <>
      <Text>{missing}</Text>
      <CustomText>
        {missing} of <Text>{5}</Text>
      </CustomText>
    </>,
  )
  expect(shown(' of 5')).toBeTruthy()
})

test('on phones, screen readers announce an alert when it appears and when it changes', () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockImplementation(() => {})
  const page = (count: number) => (
    <>
      <CustomText>Your name</CustomText>
      <CustomText role="alert">
        <CustomText>{count} letters</CustomText> are missing
      </CustomText>
    </>
  )
  render(page(2))
  screen.rerender(page(2))
  screen.rerender(page(1))
  expect(announce.mock.calls.flat()).toEqual(['2 letters are missing', '1 letters are missing'])
})
