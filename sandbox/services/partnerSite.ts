import {open, service} from '../service'
import {plainPage} from '../webPage'

const LOANS = '<p>From 8.5 % a year, and nothing to pay back before the first job.</p>'
const PAYMENT = '<p><a href="/www.quillora.com/payment-success">Pay ₹499</a></p>'

const page = (title: string, content: string) =>
  plainPage(title, `<div class="main-container"><h1>${title}</h1>${content}</div>`)

/** A lesson that plays when it is tapped: a drawing whose time runs. */
const VIDEO = `<!doctype html><meta charset="utf-8"><title>Video</title>
<style>
  body {margin: 0; height: 100vh; background: #2d2a4a; color: #fff; font: 600 20px system-ui; display: grid; place-items: center}
  button {font: inherit; padding: 14px 28px; border: 0; border-radius: 40px; background: #fc7d47; color: #fff}
  i {position: fixed; left: 0; bottom: 0; height: 8px; width: 0; background: #fc7d47; transition: width 60s linear}
  .on button {opacity: 0} .on i {width: 100%}
</style>
<button onclick="document.body.className = 'on'; document.title = 'Playing'">Play the lesson</button><i></i>`

/** Other people's pages, to which the product's pages lead. */
export const partnerSite = service('partner', app => {
  app.get('/loans', open, (_, reply) => reply.type('text/html').send(page('Student loans', LOANS)))
  app.get('/embed/lesson', open, (_, reply) => reply.type('text/html').send(VIDEO))
  app.post<{Body: {order: string}}>('/paytm', open, ({body}, reply) =>
    reply.type('text/html').send(page(`Payment of order ${Number(body.order)}`, PAYMENT)),
  )
})
