import {BaseConfig} from '#/platform/BaseConfig'
import type {AiChatPage} from '#/services/AppApi'

const literal = (text: string) => text.replace(/[.*+?^${}()|[\]\\/]/g, '\\$&')

/** The chat's host, and those below it. The sandbox has it in a folder. */
const chatPages = (domain: string) =>
  domain.includes('/')
    ? new RegExp(`^${literal(domain)}(?=[/?#]|$)`)
    : new RegExp(`^https?://([a-z\\d-]+\\.)*${literal(domain)}(:\\d+)?(?=[/?#]|$)`)
const CHAT = chatPages(BaseConfig.AI_CHAT_DOMAIN)

export const isAiChat = (address: string) => CHAT.test(address)

/**
 * The script that signs the chat in before its page asks who is there. It looks for itself where it runs: a phone may
 * still have the page before, which is none of the chat's.
 */
export function saveAuthToLocalStorage({name, mobile, profile_picture, id, token}: Partial<AiChatPage>) {
  // Whoever comes without a login stays who they were.
  if (!token) return
  const entries = {name, mobile_number: mobile, profile_picture, auth_id: id, authToken: token}
  const texts = Object.entries(entries).map(([key, value]) => [key, `${value ?? ''}`])
  return `try {
  if (${CHAT}.test(location.href)) {
    const entries = ${quoted(texts)}
    const timestamp = Date.now()
    entries.forEach(entry => localStorage.setItem(entry[0], JSON.stringify({value: entry[1], timestamp: timestamp})))
  }
} catch (error) {
  console.error('Failed saving auth:', error)
}`
}

/** Two signs end a line in a script, but not in JSON. */
const quoted = (value: unknown) =>
  JSON.stringify(value).replace(/[\u2028\u2029]/g, sign => `\\u${sign.charCodeAt(0).toString(16)}`)
