/** Phones carry the fonts in the app. */
export const fetchUsualFonts = () => {}
