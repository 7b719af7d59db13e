/** What a browser's tab says. Phones have none. */
export const showPageTitle = (_title: string) => {}
