export const showAlert = (title: string, message?: string) =>
  alert([title, message].filter(Boolean).join('\n\n'))
