import {open, service} from '../service'
import {plainPage} from '../webPage'

const CHAT = `<div class="main-container"><h1>Ask me anything</h1><p></p><table></table></div>
<script>
  const names = ['name', 'mobile_number', 'profile_picture', 'auth_id', 'authToken']
  const kept = Object.fromEntries(names.map(name => [name, JSON.parse(localStorage[name] ?? '{}').value ?? '']))
  document.querySelector('p').textContent = kept.authToken ? 'Hello ' + kept.name : 'Nobody is signed in.'
  for (const name of names) {
    const row = document.querySelector('table').insertRow()
    row.insertCell().textContent = name
    row.insertCell().textContent = kept[name]
  }
</script>`

/** The AI chat. It finds its login in the browser's storage, and shows it here. */
export const aiChat = service('ai', app => {
  app.get('/chat', open, (_, reply) => reply.type('text/html').send(plainPage('AI chat', CHAT)))
})
