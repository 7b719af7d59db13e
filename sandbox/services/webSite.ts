import {pdf} from '../pdf'
import {open, service} from '../service'
import {webPage} from '../webPage'

const ABOUT_US = `
<p>We help students in India find the college, course and exam that suit them. <a href="#team">Who we are</a></p>
<h2>Begin here</h2>
<ul>
  <li><a href="/www.quillora.com/colleges">All colleges</a></li>
  <li><a href="/www.quillora.com/terms-of-use">What we expect of you</a></li>
  <li><a href="/www.quillora.com/order-summary/12">Your last order</a></li>
  <li><a href="/www.quillora.com/guides/choosing.pdf" target="_blank">How to choose a college (PDF)</a></li>
</ul>
<h2>Elsewhere</h2>
<ul>
  <li><a href="/partner.com/loans">Loans from our partner</a></li>
  <li><a href="mailto:help@example.com">Write to us</a></li>
  <li><a href="https://ad.doubleclick.net/click">Advertisement</a></li>
</ul>
<p><button onclick="ReactNativeWebView.postMessage(JSON.stringify({event: 'Apply Now', properties: {source: 'about_us'}}))">Apply now</button></p>
<h2 id="team" style="margin-top: 600px">Our team</h2>
<p>Forty people in Delhi, most of whom chose the wrong course at first.</p>`

const text = (words: string) => `<p>${words}</p>`

const PAGES: Record<string, [title: string, content: string]> = {
  'about-us': ['About us', ABOUT_US],
  'contact-us': ['Contact us', text('Write to help@example.com. We answer within two working days.')],
  'privacy-policy': [
    'Privacy policy',
    text('What you tell us stays between you and the colleges that you choose.'),
  ],
  'terms-of-use': [
    'Terms of use',
    text('Use the app for yourself, and be kind in reviews and answers.') +
      text('See also our <a href="/www.quillora.com/privacy-policy">privacy policy</a>.'),
  ],
  'grievance-redressal': [
    'Grievance redressal',
    text('Write to grievance@example.com. An officer answers within fifteen days.'),
  ],
  'payment-success': ['Payment received', text('Thank you. The receipt is in your mail.')],
}

const ORDER = `<p>Mock tests for three months, ₹499.</p>
<form method="post" action="/partner.com/paytm"><input type="hidden" name="order" value="12"><button>Pay now</button></form>
<p><a href="/www.quillora.com/about-us">Who sells this?</a></p>`

const GUIDE = [
  ['Begin with what you like to do.', 'The rest can be learnt, and changed later.'],
  ['Ask three people who study it now', 'what they would do again.'],
  ['Then look at the fees, at the place,', 'and at the way home.'],
]

/** The product's web site, as far as the app shows its pages. */
export const webSite = service('www', app => {
  for (const [name, [title, content]] of Object.entries(PAGES))
    app.get(`/${name}`, open, (_, reply) => reply.type('text/html').send(webPage(title, content)))
  app.get('/order-summary/:id', open, (_, reply) =>
    reply.type('text/html').send(webPage('Your order', ORDER)),
  )
  app.get('/guides/choosing.pdf', open, (_, reply) =>
    reply.type('application/pdf').send(pdf('How to choose a college', GUIDE)),
  )
})
