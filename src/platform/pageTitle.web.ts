export function showPageTitle(title: string) {
  // Undefined in unit tests.
  const {document: page} = globalThis as {document?: Document}
  if (page) page.title = title
}
