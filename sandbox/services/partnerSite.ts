import {orderedProduct} from '../data/products'
import {publicRoute, service} from '../service'
import {card, plainPage, rupees, script} from '../webPage'

/** A calculator for the monthly rate of a loan, for seven years at 8.5 %. */
const LOANS = `<p>From 8.5 % a year, and nothing to pay back before the first job.</p>
<form><label>How much do you need, in lakh rupees?<input type="number" min="1" max="75" value="8"></label></form>
${card('<h3></h3><p>a month for seven years, beginning half a year after your degree.</p>', 'tinted')}
${script(`const field = document.querySelector('input')
  const rate = 0.085 / 12
  field.oninput = () => {
    const month = Math.round(field.value * 100000 * rate / (1 - (1 + rate) ** -84))
    document.querySelector('.tinted h3').textContent = '₹' + month.toLocaleString('en-IN')
  }
  field.oninput()`)}
<h2>What the bank asks for</h2>
<ul><li>The college’s letter of admission</li><li>Your mark sheets</li><li>A parent who signs with you</li></ul>`

const page = (title: string, content: string) =>
  plainPage(title, `<div class="main-container"><h1>${title}</h1>${content}</div>`)

/** A fake video player with a progress bar. */
const VIDEO = `<!doctype html><meta charset="utf-8"><title>Video</title>
<style>
  body {margin: 0; height: 100vh; background: #2d2a4a; color: #fff; font: 600 20px Poppins, sans-serif; display: grid; place-items: center}
  button {font: inherit; padding: 14px 28px; border: 0; border-radius: 40px; background: #fc7d47; color: #fff}
  i {position: fixed; left: 0; bottom: 0; height: 8px; width: 0; background: #fc7d47; transition: width 60s linear}
  .on button {opacity: 0} .on i {width: 100%}
</style>
<button onclick="document.body.className = 'on'; document.title = 'Playing'">Play the lesson</button><i></i>`

/** External pages that the product's pages link to. */
export const partnerSite = service('partner', app => {
  app.get('/loans', publicRoute, (_, reply) => reply.type('text/html').send(page('Student loans', LOANS)))
  app.get('/embed/lesson', publicRoute, (_, reply) => reply.type('text/html').send(VIDEO))
  app.post<{Body: {order: string}}>('/paytm', publicRoute, ({body}, reply) => {
    const order = Number(body.order)
    const {display_name, price} = orderedProduct(order)
    return reply
      .type('text/html')
      .send(
        page(
          `Payment of order ${order}`,
          `<p>${display_name}</p><a class="button" href="/www.quillora.com/payment-success?order=${order}">Pay ${rupees(price)}</a>`,
        ),
      )
  })
})
