/*
 * Serves a chat page and the two endpoints behind it. The app first exchanges an id for the
 * student's details and a token; the page then greets the student by the name in local storage and
 * posts each question to the chat endpoint. The routes are public, since the page sends no API key
 * with its requests.
 */
import {THEME_COLORS as COLOR} from '../../src/ui/theme'
import {accounts} from '../accounts'
import {answerTo} from '../counsellor'
import {HttpError, publicRoute, service} from '../service'
import {plainPage} from '../webPage'

/**
 * The colours are filled in once, when this module loads. The script inside joins strings with a
 * plus sign, because a template placeholder there would be evaluated here too and not in the
 * browser. It writes names, questions and answers through textContent, so markup in them shows up
 * as text. The catch covers the whole exchange: an answer without a list of links also ends in the
 * apology, even if its text was already on display.
 */
const CHAT = `<style>
  body {display: flex; flex-direction: column; height: 100vh; height: 100dvh}
  #talk {flex: 1; overflow-y: auto; scroll-padding: 16px; padding: 16px; max-width: 640px; width: 100%; margin: 0 auto}
  .said {width: fit-content; max-width: 85%; padding: 10px 14px; margin-bottom: 12px; border-radius: 4px 16px 16px 16px; background: ${COLOR.PURPLE_1}}
  .mine {margin-left: auto; border-radius: 16px 4px 16px 16px; background: ${COLOR.PURPLE_MAIN}; color: #fff}
  form {display: flex; gap: 8px; padding: 12px 16px; max-width: 640px; width: 100%; margin: 0 auto; border-top: 1px solid ${COLOR.PURPLE_10}}
  form input:not([type=radio]) {flex: 1; min-width: 0; margin: 0}
  form button, .chips button {width: auto}
</style>
<div id="talk" role="log"></div>
<form><input aria-label="Your question" placeholder="Type your question" autocomplete="off" required><button>Send</button></form>
<script>
  const talk = document.querySelector('#talk')
  const form = document.querySelector('form')
  const add = (parent, tag, className, text = '') =>
    parent.appendChild(Object.assign(document.createElement(tag), {className, textContent: text}))
  const say = (text, className = '') => {
    const said = add(talk, 'div', 'said ' + className, text)
    said.scrollIntoView()
    return said
  }

  async function ask(question) {
    say(question, 'mine')
    const reply = say('…')
    try {
      const answer = await fetch('/ai/api/chat/', {
        method: 'POST',
        headers: {'Content-Type': 'application/json'},
        body: JSON.stringify({question}),
      })
      const {text, links} = await answer.json()
      reply.textContent = text
      const list = add(talk, 'ul', 'links')
      for (const {title, type, url} of links) {
        const link = add(add(list, 'li', ''), 'a', '')
        link.href = url
        add(add(link, 'span', '', title), 'div', 'note', type)
      }
      list.scrollIntoView({block: 'nearest'})
    } catch {
      reply.textContent = 'I didn’t get that. Please try again.'
    }
  }

  // The app stores the user's name here.
  const {value: name} = JSON.parse(localStorage.name ?? '{}')
  say('Hello' + (name ? ' ' + name : '') + '! What would you like to know?')
  const ideas = add(talk, 'div', 'chips')
  for (const idea of ['When is TEKNET?', 'What does an MBA cost?', 'Engineering colleges in Pune'])
    add(ideas, 'button', '', idea).onclick = () => ask(idea)
  form.onsubmit = event => {
    event.preventDefault()
    ask(form[0].value)
    form.reset()
  }
</script>`

/** The AI chat. The app signs students in, and stores their login in the page's local storage. */
export const aiChat = service('ai', app => {
  // The id is the account's own with a prefix: "ai-7" finds account 7, which gets the token
  // "chat-7". An unknown or absent id gives status 401.
  app.post<{Body: {auth_id?: string}}>('/api/otp/verify-otp/', publicRoute, async ({body: {auth_id}}) => {
    const account = Object.values(accounts).find(({id}) => `ai-${id}` === auth_id)
    if (!account) throw new HttpError(401, 'The chat doesn’t know you.')
    const {id, name, phone_number: mobile, profile_picture} = account
    return {id, name, mobile, profile_picture, token: `chat-${id}`}
  })

  app.get('/chat', publicRoute, (_, reply) => reply.type('text/html').send(plainPage('AI chat', CHAT)))

  // Sends the counsellor's result without the usual wrapper, because the page reads text and links
  // from the top level.
  app.post<{Body: {question?: string}}>('/api/chat/', publicRoute, async ({body}) =>
    answerTo(`${body.question}`),
  )
})
