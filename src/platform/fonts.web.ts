/**
 * Phones carry the fonts in the app (see app.config.ts); a browser fetches each one when a text first needs it, under
 * the name that phones know it by. Like a phone, it shows "Poppins-Regular" in the family's heavier file where a style
 * also asks for a heavier weight.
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

// Until a file has come, its texts stand in a font that every device has, stretched to Poppins' measures, so that
// hardly anything moves when it is replaced. Both rules of a pair must give the same weights to count as one font.
const MEANWHILE = `src:local("Roboto"),local("Arial"),local("Liberation Sans");
  size-adjust:108%;ascent-override:97%;descent-override:32%;line-gap-override:9%`

const rules = Object.entries(FAMILIES).flatMap(([family, faces]) =>
  faces.flatMap(([own, name]) =>
    faces
      .filter(([weight]) => weight >= own)
      .flatMap(([weight, , file]) => {
        const weights = weight === own ? `1 ${own}` : weight
        const face = `font-family:"${family.split(' ')[0]}-${name}";font-weight:${weights}`
        return [
          `@font-face{${face};${MEANWHILE}}`,
          `@font-face{${face};src:url("${file}") format("woff2");font-display:swap}`,
        ]
      }),
  ),
)
document.head.append(Object.assign(document.createElement('style'), {textContent: rules.join('\n')}))

export {}
