/** Only browsers need it: see scrolling.web.ts. */
export {}
