/** The service addresses of a build with this domain extension. */
function buildFor(extension: string): typeof import('./serviceUrls') {
  const hosts = new Proxy(
    {URL_DOMAIN_EXTENSION: extension, AI_VERIFY_OTP: 'https://chat.ai/otp'} as Record<string, string>,
    {get: (given, name: string) => given[name] ?? `https://${name}`},
  )
  jest.resetModules()
  jest.doMock('#/app/BaseConfig', () => ({BaseConfig: hosts}))
  return require('./serviceUrls')
}

test.each([
  ['.com', 'https://BREVANT_BACKEND_SERVICE.com'],
  ['.net', 'https://BREVANT_BACKEND_SERVICE.net'],
  ['.in', 'https://BREVANT_BACKEND_SERVICE_STAGING.in'],
])('a %s build finds each service, and the public API at %s', (extension, publicApi) => {
  const urls = buildFor(extension)
  expect(urls).toMatchObject({
    BREVANT_BASE_URL: `https://BREVANT_BASE_URL${extension}`,
    BASE_URL: `https://BREVANT_BASE_URL${extension}`,
    BASE_URL_AUTH: `https://URL_USER_AUTH${extension}`,
    BASE_URL_COLLEGE_SERVICE: `https://URL_COLLEGE_SERVICE${extension}`,
    BASE_URL_LISTING: `https://URL_LISTING_SERVICE${extension}`,
    BASE_URL_EBOOKS: `https://EBOOK_BASE_URL${extension}`,
    IDP_BASE_URL: `https://IDP_BASE_URL${extension}`,
    CAREER_QNA_BASE_URL: `https://CAREER_QNA_BASE_URL${extension}`,
    BASE_URL_SEARCH: `https://URL_SEARCH_SERVICE${extension}`,
    BASE_URL_BACKEND_SERVICE: publicApi,
    BASE_URL_USER_DASHBOARD: `https://USER_DASHBOARD${extension}`,
    BASE_URL_LEARN: `https://LEARN_BACKEND_SERVICE${extension}`,
    NEWS_BASE_URL: `https://NEWS_BASE_URL${extension}`,
    STUDY_ABROAD_BASE_URL: `https://STUDY_ABROAD_BASE_URL${extension}`,
    WEBSTORIES_URL: `https://BREVANT_BACKEND_SERVICE_STAGING${extension}`,
    PRIVACY_POLICY_URL: `https://BREVANT_BASE_URL${extension}/privacy-policy`,
    AI_VERIFY_OTP: 'https://chat.ai/otp',
  })
})
