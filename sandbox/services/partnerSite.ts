import {open, service} from '../service'
import {plainPage} from '../webPage'

const LOANS = '<p>From 8.5 % a year, and nothing to pay back before the first job.</p>'
const PAYMENT = '<p><a href="/www.quillora.com/payment-success">Pay ₹499</a></p>'

const page = (title: string, content: string) =>
  plainPage(title, `<div class="main-container"><h1>${title}</h1>${content}</div>`)

/** Other people's pages, to which the product's pages lead. */
export const partnerSite = service('partner', app => {
  app.get('/loans', open, (_, reply) => reply.type('text/html').send(page('Student loans', LOANS)))
  app.post<{Body: {order: string}}>('/paytm', open, ({body}, reply) =>
    reply.type('text/html').send(page(`Payment of order ${Number(body.order)}`, PAYMENT)),
  )
})
