import {quietly} from './quietly'

/** Loads the fonts of nearly every page early. The browser wouldn't load them for a page that isn't visible yet. */
export function preloadFonts() {
  for (const face of ['Regular', 'Medium', 'Bold', 'ExtraBold'])
    void quietly(() => document.fonts.load(`1em Poppins-${face}`))
}
