import {open, service} from '../service'

const PAGES = {
  'about-us': ['About us', 'We help students in India find the college, course and exam that suit them.'],
  'contact-us': ['Contact us', 'Write to help@example.com. We answer within two working days.'],
  'privacy-policy': [
    'Privacy policy',
    'What you tell us stays between you and the colleges that you choose.',
  ],
  'terms-of-use': ['Terms of use', 'Use the app for yourself, and be kind in reviews and answers.'],
} as const

/** The product's web site, as far as the app shows its pages. */
export const webSite = service('www', app => {
  for (const [name, [title, text]] of Object.entries(PAGES))
    app.get(`/${name}`, open, (_, reply) => reply.type('text/html').send(page(title, `<p>${text}</p>`)))
})

/** A plain page in the site's dress. */
export const page = (title: string, content: string) => `<!doctype html>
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
