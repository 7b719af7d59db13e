/** Phones fill their lists without help: see scrolling.web.ts. */
export {}
