/** Does nothing on phones, where the fonts are part of the app. */
export const preloadFonts = () => {}
