/** Phones carry the fonts in the app: see app.config.ts. */
export {}
