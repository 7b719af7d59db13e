/** A plain page in the site's dress. */
export const webPage = (title: string, content: string) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>
  body {margin: 0 auto; max-width: 640px; padding: 24px 20px; font: 16px/1.6 system-ui, sans-serif; color: #2d2a4a}
  h1 {font-size: 24px; line-height: 1.3}
</style>
<h1>${title}</h1>
${content}
</html>`
