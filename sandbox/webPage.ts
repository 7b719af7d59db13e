const STYLE = `
  body {margin: 0; font: 16px/1.6 system-ui, sans-serif; color: #2d2a4a}
  a {color: #3772e5}
  .main-container {max-width: 640px; margin: 0 auto; padding: 16px 20px 32px}
  .header, .footer {padding: 14px 20px; background: #2d2a4a; color: #fff}
  .header a, .footer a {margin-right: 16px; color: #fff}
  .breadCrumb {font-size: 13px; color: #6b6890}
  h1 {font-size: 24px; line-height: 1.3; margin: 12px 0}
  h2 {font-size: 18px; margin: 28px 0 4px}
  img {width: 100%; border-radius: 12px; display: block}
  table {width: 100%; border-collapse: collapse; font-size: 14px}
  td {padding: 10px 0; border-bottom: 1px solid #e6e4f2; vertical-align: top}
  td:last-child {text-align: right; padding-left: 12px}
  button {font: inherit; padding: 10px 20px; border: 0; border-radius: 8px; background: #fc7d47; color: #fff}
  .facts {color: #6b6890}`

/** A page without anything around it. */
export const plainPage = (title: string, content: string) => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<meta name="csrf-token" content="sandbox">
<title>${title}</title>
<style>${STYLE}</style>
</head>
<body>
${content}
</body>
</html>`

/** A page in the web site's dress. Within the app its header, its crumbs and its footer go. */
export const webPage = (title: string, content: string) =>
  plainPage(
    title,
    `<header class="header"><a href="/www.quillora.com/">Quillora</a><a href="/www.quillora.com/colleges">Colleges</a></header>
<div class="main-container">
<div class="breadCrumb article_breadcrumb">Home › ${title}</div>
<h1>${title}</h1>
${content}
</div>
<footer class="footer commonFooter"><a href="/www.quillora.com/about-us">About us</a><a href="/www.quillora.com/contact-us">Contact</a></footer>`,
  )

export const table = (rows: [string, string][]) =>
  `<table>${rows.map(([name, value]) => `<tr><td>${name}</td><td>${value}</td></tr>`).join('')}</table>`
