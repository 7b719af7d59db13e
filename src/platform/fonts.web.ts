/**
 * Declares the fonts under the names that phones use. A browser fetches each file when a text first needs it. Like on a
 * phone, "Poppins-Regular" with a heavier `fontWeight` uses the family's heavier file.
 */
type Face = [weight: number, name: string, file: string]

const FAMILIES: Record<string, Face[]> = {
  Poppins: [
    [100, 'Thin', require('../../assets/fonts/Poppins-Thin.woff2')],
    [200, 'ExtraLight', require('../../assets/fonts/Poppins-ExtraLight.woff2')],
    [300, 'Light', require('../../assets/fonts/Poppins-Light.woff2')],
    [400, 'Regular', require('../../assets/fonts/Poppins-Regular.woff2')],
    [500, 'Medium', require('../../assets/fonts/Poppins-Medium.woff2')],
    [600, 'SemiBold', require('../../assets/fonts/Poppins-SemiBold.woff2')],
    [700, 'Bold', require('../../assets/fonts/Poppins-Bold.woff2')],
    [800, 'ExtraBold', require('../../assets/fonts/Poppins-ExtraBold.woff2')],
    [900, 'Black', require('../../assets/fonts/Poppins-Black.woff2')],
  ],
  'Poppins italic': [
    [100, 'ThinItalic', require('../../assets/fonts/Poppins-ThinItalic.woff2')],
    [200, 'ExtraLightItalic', require('../../assets/fonts/Poppins-ExtraLightItalic.woff2')],
    [300, 'LightItalic', require('../../assets/fonts/Poppins-LightItalic.woff2')],
    [400, 'Italic', require('../../assets/fonts/Poppins-Italic.woff2')],
    [500, 'MediumItalic', require('../../assets/fonts/Poppins-MediumItalic.woff2')],
    [600, 'SemiBoldItalic', require('../../assets/fonts/Poppins-SemiBoldItalic.woff2')],
    [700, 'BoldItalic', require('../../assets/fonts/Poppins-BoldItalic.woff2')],
    [800, 'ExtraBoldItalic', require('../../assets/fonts/Poppins-ExtraBoldItalic.woff2')],
    [900, 'BlackItalic', require('../../assets/fonts/Poppins-BlackItalic.woff2')],
  ],
  Lora: [
    [400, 'Regular', require('../../assets/fonts/Lora-Regular.woff2')],
    [500, 'Medium', require('../../assets/fonts/Lora-Medium.woff2')],
    [600, 'SemiBold', require('../../assets/fonts/Lora-SemiBold.woff2')],
    [700, 'Bold', require('../../assets/fonts/Lora-Bold.woff2')],
  ],
  'Lora italic': [
    [400, 'Italic', require('../../assets/fonts/Lora-Italic.woff2')],
    [500, 'MediumItalic', require('../../assets/fonts/Lora-MediumItalic.woff2')],
    [600, 'SemiBoldItalic', require('../../assets/fonts/Lora-SemiBoldItalic.woff2')],
    [700, 'BoldItalic', require('../../assets/fonts/Lora-BoldItalic.woff2')],
  ],
}

// The fallback until a file has loaded: a system font, scaled to the metrics of Poppins, so that the layout hardly
// shifts when it is replaced. The two rules of a pair need the same weights to count as one font.
const FALLBACK = `src:local("Roboto"),local("Arial"),local("Liberation Sans");
  size-adjust:108%;ascent-override:97%;descent-override:32%;line-gap-override:9%`

const rules = Object.entries(FAMILIES).flatMap(([key, faces]) => {
  const [family, style = 'normal'] = key.split(' ')
  return faces.flatMap(([own, name]) =>
    faces
      .filter(([weight]) => weight >= own)
      .flatMap(([weight, , file]) => {
        const weights = weight === own ? `1 ${own}` : weight
        const face = `font-family:"${family}-${name}";font-style:${style};font-weight:${weights}`
        return [
          `@font-face{${face};${FALLBACK}}`,
          `@font-face{${face};src:url("${file}") format("woff2");font-display:swap}`,
        ]
      }),
  )
})
document.head.append(Object.assign(document.createElement('style'), {textContent: rules.join('\n')}))

export {}
