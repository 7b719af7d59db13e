/** Sets the title of the browser's tab. */
export const showPageTitle = (_title: string) => {}
