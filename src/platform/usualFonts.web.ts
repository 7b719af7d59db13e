import {quietly} from './quietly'

/** Nearly every page has texts in these, and a browser doesn't look for the fonts of a page that is out of sight. */
export function fetchUsualFonts() {
  for (const face of ['Regular', 'Medium', 'Bold', 'ExtraBold'])
    void quietly(() => document.fonts.load(`1em Poppins-${face}`))
}
