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

const HOSTS = [
  services.BREVANT_BASE_URL,
  services.BASE_URL_BACKEND_SERVICE,
  services.WEBSTORIES_URL,
  services.STUDY_ABROAD_BASE_URL,
  services.NEWS_BASE_URL,
  services.BASE_URL_LEARN,
].map(hostOf)

/** Some fields of study have subdomains of the main site. */
const SUBDOMAIN = `.${hostOf(services.BREVANT_BASE_URL)}`

/** Whether a page is on one of the product's own sites. Compares hosts, since any address may contain their names. */
export function isOwnPage(address: string) {
  const host = hostOf(address)
  return !!host && (HOSTS.includes(host) || host.endsWith(SUBDOMAIN))
}
