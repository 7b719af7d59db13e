/** On phones the fonts are part of the app: see app.config.ts. */
export {}
