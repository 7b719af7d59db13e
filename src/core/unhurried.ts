/** On a slow phone every answer takes time from what the student looks at. What nobody waits for goes out later. */
export const unhurried = (work: () => unknown) => setTimeout(work, 1000)
