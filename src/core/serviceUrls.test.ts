/** Returns the service addresses of a build with this domain extension. */
function buildFor(extension: string): typeof import('./serviceUrls') {
  const hosts = new Proxy(
    {URL_DOMAIN_EXTENSION: extension, AI_VERIFY_OTP: 'https://chat.ai/otp'} as Record<string, string>,
    {get: (given, name: string) => given[name] ?? `https://${name}`},
  )
  jest.resetModules()
  jest.doMock('#/platform/BaseConfig', () => ({BaseConfig: hosts}))
  return require('./serviceUrls')
}

test.each([
  ['.com', 'https://BREVANT_BACKEND_SERVICE.com'],
  ['.net', 'https://BREVANT_BACKEND_SERVICE.net'],
  ['.in', 'https://BREVANT_BACKEND_SERVICE_STAGING.in'],
])('a %s build uses the public API at %s, and stories from the staging backend', (extension, publicApi) => {
  expect(buildFor(extension)).toMatchObject({
    BASE_URL_BACKEND_SERVICE: publicApi,
    WEBSTORIES_URL: `https://BREVANT_BACKEND_SERVICE_STAGING${extension}`,
    PRIVACY_POLICY_URL: `https://BREVANT_BASE_URL${extension}/privacy-policy`,
    // Third-party addresses are complete already.
    AI_VERIFY_OTP: 'https://chat.ai/otp',
  })
})
