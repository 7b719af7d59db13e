import {userOfCookie} from '../accounts'
import {settings} from '../controls'
import {colleges} from '../data/colleges'
import {collegesAbroad} from '../data/collegesAbroad'
import {orderedProduct} from '../data/products'
import {pdf} from '../pdf'
import {publicRoute, type Query, service} from '../service'
import {card, links, rupees, table, webPage} from '../webPage'

const ABOUT_US = `
<p>We help students in India find the college, course and exam that suit them. <a href="#team">Who we are</a></p>
<h2>Begin here</h2>
${links([
  ['/www.quillora.com/colleges', 'All colleges'],
  ['/www.quillora.com/compare-colleges', 'Two colleges side by side'],
  ['/www.quillora.com/terms-of-use', 'What we expect of you'],
  ['/www.quillora.com/order-summary/12', 'Your last order'],
])}
<p><a href="/www.quillora.com/guides/choosing.pdf" target="_blank">How to choose a college (PDF)</a></p>
<h2>Elsewhere</h2>
${links([
  ['/partner.com/loans', 'Loans from our partner'],
  ['mailto:help@example.com', 'Write to us'],
  ['https://ad.doubleclick.net/click', 'Advertisement'],
])}
<p><button onclick="this.textContent = 'Thank you, we will call you'; window.ReactNativeWebView?.postMessage(JSON.stringify({event: 'Apply Now', properties: {source: 'about_us'}}))">Apply now</button></p>
<h2>What we do</h2>
<p>Every autumn we ask colleges for their fees, their seats and the jobs of their graduates, and compare the answers with what their students tell us. What doesn’t fit together is asked again.</p>
<p>Colleges can pay for a place at the top of a list. Such places are marked, and no money changes a rating or a ranking.</p>
${card(`<h3>${colleges.length} colleges in India, ${collegesAbroad.length} abroad</h3><p>With the exams that lead to them, and the books to prepare for those.</p>`, 'tinted')}
<h2 id="team">Our team</h2>
<p>Forty people in Delhi, most of whom chose the wrong course at first.</p>
${table([
  ['Nandini Iyer', 'Editor, studied law, then literature'],
  ['Arjun Mehta', 'Exams, left engineering for mathematics'],
  ['Farah Siddiqui', 'Colleges, has seen 212 of them'],
  ['Joseph Mathew', 'The app, learnt it in his hostel room'],
])}`

const sections = (...parts: [title: string, text: string][]) =>
  parts.map(([title, text]) => `<h2>${title}</h2><p>${text}</p>`).join('')

const PAGES: Record<string, [title: string, content: string]> = {
  'about-us': ['About us', ABOUT_US],
  'contact-us': [
    'Contact us',
    `<p>Write to <a href="mailto:help@example.com">help@example.com</a>. We answer within two working days.</p>
    ${card('<h3>Before you write</h3><p>Questions about colleges are answered faster in the app, where other students read them too.</p>')}
    ${links([
      ['/www.quillora.com/questions/ask', 'Ask a question'],
      ['/www.quillora.com/grievance-redressal', 'Complain about something'],
    ])}`,
  ],
  'privacy-policy': [
    'Privacy policy',
    `<p>What you tell us stays between you and the colleges that you choose.</p>${sections(
      [
        'What we keep',
        'Your name, your mobile number, your city and what you study, and what you save in the app.',
      ],
      [
        'What colleges get',
        'Nothing, until you apply to one or ask for its brochure. Then it gets your name and how to reach you.',
      ],
      [
        'How to leave',
        'Delete your account in the app, under Profile. After thirty days nothing of it is left with us.',
      ],
    )}`,
  ],
  'terms-of-use': [
    'Terms of use',
    `<p>Use the app for yourself, and be kind in reviews and answers.</p>${sections(
      [
        'Reviews',
        'Write about what you have seen yourself. We ask for a proof that you study there, and show it to nobody.',
      ],
      [
        'Questions',
        'Three a week are free. Answers come from students and counsellors: check dates and fees with the college.',
      ],
      ['Orders', 'What you buy can be given back within a week, unless you have opened it.'],
    )}<p>See also our <a href="/www.quillora.com/privacy-policy">privacy policy</a>.</p>`,
  ],
  'grievance-redressal': [
    'Grievance redressal',
    `<p>Write to grievance@example.com. An officer answers within fifteen days.</p>${sections(
      ['What to tell', 'Your mobile number, what happened and when. A picture of the screen helps.'],
      [
        'If your number is blocked',
        'That happens after too many codes or a report by others. The officer can lift it on the same day.',
      ],
    )}`,
  ],
}

function orderPage({id = ''}: Query) {
  const {display_name, price} = orderedProduct(id)
  return webPage(
    'Your order',
    `${card(table([[display_name, rupees(price)]]))}
    <form method="post" action="/partner.com/paytm"><input type="hidden" name="order" value="${Number(id)}"><button>Pay now</button></form>
    <p><a href="/www.quillora.com/about-us">Who sells this?</a></p>`,
  )
}

/** Returns the store's page for an update of the app. */
const storePage = () => `<p>Colleges, exams, books and answers for students in India.</p>
${card(`<h3>Version ${settings.appVersion.latest_version}</h3><p>Opens faster, and keeps what you type.</p>`, 'tinted')}
<a class="button" href="/">Open</a>
<h2>What students say</h2>
${card('<p>“I found my exam’s last date here, two days before it.”</p><p class="note">Kabir, Pune</p>')}
${card('<p>“The filters are quick, and the fees were right.”</p><p class="note">Meera, Kochi</p>')}`

const GUIDE = [
  [
    '1. Begin with what you like to do',
    '',
    'Not with what you are good at, and not with what pays best this year. The rest can be learnt, and changed later.',
    '',
    'Take a sheet of paper and write down three afternoons on which you forgot the time. What did you do on them? There is a field of study for each.',
  ],
  [
    '2. Ask three people who study it now',
    '',
    'Ask what they would do again, what they would leave out, and what nobody had told them before.',
    '',
    'You find them in the app, under the reviews and the questions. Most students like to answer: somebody once did so for them.',
  ],
  [
    '3. Then look at the fees, at the place, and at the way home',
    '',
    'Count the whole year: tuition, hostel, food and four journeys. Ask which scholarships go by marks, and which by income.',
    '',
    'Visit the campus on an ordinary day, not on the open day. Sit in the canteen for an hour. Would you like to sit there for four years?',
  ],
]

/** The pages of the product's web site that the app shows. */
export const webSite = service('www', app => {
  for (const [name, [title, content]] of Object.entries(PAGES))
    app.get(`/${name}`, publicRoute, (_, reply) => reply.type('text/html').send(webPage(title, content)))
  app.get('/app', publicRoute, (_, reply) =>
    reply.type('text/html').send(webPage('The Quillora app', storePage())),
  )
  app.get<{Params: Query}>('/order-summary/:id', publicRoute, ({params}, reply) =>
    reply.type('text/html').send(orderPage(params)),
  )
  app.get<{Querystring: Query}>('/payment-success', publicRoute, (request, reply) => {
    const reader = userOfCookie(request)
    if (reader) reader.products = [...new Set([...(reader.products ?? []), Number(request.query.order)])]
    const content = '<p>Thank you. The receipt is in your mail, and what you bought is under Products.</p>'
    return reply.type('text/html').send(webPage('Payment received', content))
  })
  app.get('/guides/choosing.pdf', publicRoute, (_, reply) =>
    reply.type('application/pdf').send(pdf('How to choose a college', GUIDE)),
  )
})
