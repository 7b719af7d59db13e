import * as services from './serviceUrls'

/** Only a web page has one here: a script can name any host, too. */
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

/** Some fields of study have sites of their own below the main one. */
const BELOW_MAIN_SITE = `.${hostOf(services.BREVANT_BASE_URL)}`

/** Whether a page lies on one of the product's own sites. Any other address may carry the same words. */
export function isOwnPage(address: string) {
  const host = hostOf(address)
  return !!host && (HOSTS.includes(host) || host.endsWith(BELOW_MAIN_SITE))
}
