import {escapeRegExp, pagesOn} from '#/core/ownSites'
import {BaseConfig} from '#/platform/BaseConfig'
import type {AiChatPage} from '#/services/AppApi'

const domain = BaseConfig.AI_CHAT_DOMAIN
/** In the sandbox, the chat is a folder instead of a domain. */
const CHAT = domain.includes('/') ? new RegExp(`^${escapeRegExp(domain)}(?=[/?#]|$)`) : pagesOn(domain)

export const isAiChat = (address: string) => CHAT.test(address)

/**
 * Returns the script that stores the login for the chat's page. It checks the address where it runs, since the web view
 * may still show the previous page, which must not get the login.
 */
export function saveAuthToLocalStorage({name, mobile, profile_picture, id, token}: Partial<AiChatPage>) {
  // Without a new login, the chat keeps the one that it has.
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

/** Escapes the two characters that end a line in a script, but not in JSON. */
const quoted = (value: unknown) =>
  JSON.stringify(value).replace(/[\u2028\u2029]/g, sign => `\\u${sign.charCodeAt(0).toString(16)}`)
