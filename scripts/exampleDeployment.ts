import {PHONE_SETTINGS, SETTINGS, type Setting} from '../src/platform/settings'

const EXAMPLES: Record<Setting['form'], string> = {
  host: 'https://service.example',
  address: 'https://service.example.org/some/path/',
  media: 'https://service.example.org/media/',
  localAddress: 'http://192.168.1.7:8080',
  extension: '.com',
  key43: 'k'.repeat(43),
  key44: 'k'.repeat(44),
  firebaseKey: 'k'.repeat(39),
  digits: '1234567890',
  build: 'release',
  appId: 'org.example.students',
  text: 'example',
}

/** An environment with valid values for all build settings. */
export const exampleDeployment: Record<string, string> = Object.fromEntries(
  Object.entries({...SETTINGS, ...PHONE_SETTINGS}).map(([name, {form}]) => [name, EXAMPLES[form]]),
)
