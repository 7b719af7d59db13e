export function showPageTitle(title: string) {
  // Unit tests have no page.
  const {document: page} = globalThis as {document?: Document}
  if (page) page.title = title
}
