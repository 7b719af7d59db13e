import {BaseConfig} from '#/platform/BaseConfig'
import * as services from './serviceUrls'

/** Returns the host without "www.", but only of web pages: a "javascript:" address can contain any host. */
export function hostOf(address: string) {
  try {
    const {protocol, host} = new URL(address)
    return /^https?:$/.test(protocol) ? host.replace(/^www\./, '') : undefined
  } catch {
    return undefined
  }
}

export const escapeRegExp = (text: string) => text.replace(/[.*+?^${}()|[\]\\/]/g, '\\$&')

/** Matches the pages on these hosts and their subdomains. Page scripts use it, too. */
export const pagesOn = (...hosts: string[]) =>
  new RegExp(`^https?://([a-z\\d-]+\\.)*(${hosts.map(escapeRegExp).join('|')})(:\\d+)?(?=[/?#]|$)`, 'i')

/** Matches the pages on the product's own sites. Compares hosts, since any address may contain their names. */
export const OWN_PAGE = pagesOn(
  ...[
    services.BREVANT_BASE_URL,
    services.BASE_URL_BACKEND_SERVICE,
    services.WEBSTORIES_URL,
    services.STUDY_ABROAD_BASE_URL,
    services.NEWS_BASE_URL,
    services.BASE_URL_LEARN,
  ].flatMap(address => hostOf(address) ?? []),
  BaseConfig.AI_CHAT_DOMAIN,
)
export const isOwnPage = (address: string) => OWN_PAGE.test(address)
