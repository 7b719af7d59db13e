import {open, service} from '../service'
import {webPage} from '../webPage'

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
    app.get(`/${name}`, open, (_, reply) => reply.type('text/html').send(webPage(title, `<p>${text}</p>`)))
})
