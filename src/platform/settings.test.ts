import {exampleDeployment} from '../../scripts/exampleDeployment'
import {readPhoneSettings, readSettings} from './settings'

test('a build without hosts and keys is for the sandbox, with any domain extension', () => {
  expect(readSettings({})).toMatchObject({URL_LISTING_SERVICE: '/listing', URL_DOMAIN_EXTENSION: '.com'})
  expect(readSettings({URL_DOMAIN_EXTENSION: '.in'})).toMatchObject({URL_DOMAIN_EXTENSION: '.in'})
})

test('a deployment never uses the sandbox’s values', () => {
  const {WEB_API_KEY: openKey} = readSettings({})
  expect(() => readSettings({...exampleDeployment, WEB_API_KEY: openKey})).toThrow('WEB_API_KEY')
  expect(() => readSettings({WEB_API_KEY: 'k'.repeat(43)})).toThrow(/ is missing /)
  expect({...readSettings(exampleDeployment), ...readPhoneSettings(exampleDeployment)}).toEqual(
    exampleDeployment,
  )
  const {WEB_API_KEY, ...rest} = exampleDeployment
  expect(() => readSettings(rest)).toThrow(/^Build setting WEB_API_KEY is missing .*$/)
  expect(() => readPhoneSettings({...exampleDeployment, CLEVERTAP_TOKEN: ' '})).toThrow('CLEVERTAP_TOKEN')
  // Unsigned updates could come from anyone.
  expect(() => readPhoneSettings({UPDATES_URL: 'https://updates.example'})).toThrow('UPDATES_CERTIFICATE')
})

test.each([
  ['URL_LISTING_SERVICE', 'listing.example'],
  ['URL_LISTING_SERVICE', 'http://listing.example'],
  ['URL_LISTING_SERVICE', 'https://listing.example/'],
  ['URL_LISTING_SERVICE', 'https://listing.example.com'],
  ['WEB_API_KEY', 'secret'],
  ['X_AUTH_KEY', `${'k'.repeat(43)}!`],
  ['URL_DOMAIN_EXTENSION', 'example'],
  ['MEDIA_URL', 'https://media.example.com/media'],
])('%s can’t be "%s", and the error doesn’t reveal the value', (name, value) => {
  const reading = () => readSettings({...exampleDeployment, [name]: value})
  expect(reading).toThrow(new RegExp(`^Build setting ${name} is malformed .*$`))
  expect(reading).not.toThrow(value)
})
