/**
 * The build settings, which a build reads from its environment. Without any of them, the app is built for the sandbox,
 * the backend on your own machine. With at least one host or key it is a deployment for real users, which needs all
 * required settings.
 *
 * This file imports nothing, since Node.js reads it during a build.
 */

export interface Setting {
  form: keyof typeof FORMS
  /** The explanation in the README and in error messages. */
  purpose: string
  /** The value for the sandbox. Addresses that begin with "/" are on the sandbox's own server. */
  sandbox: string
  /** The default value for a deployment. Without one, the setting is required. */
  fallback?: string
}

/** The valid formats, and their descriptions for error messages. */
const FORMS = {
  host: {
    pattern: /^https:\/\/[\w-]+(\.[\w-]+)*$/,
    description: 'https:// and a host name without its domain extension',
  },
  address: {pattern: /^https:\/\/[\w-]+(\.[\w-]+)+(:\d+)?(\/\S*)?$/, description: 'a full https:// address'},
  media: {
    pattern: /^https:\/\/[\w-]+(\.[\w-]+)+(:\d+)?\/(\S+\/)?media\/$/,
    description: 'an https:// address that ends with "/media/"',
  },
  localAddress: {
    pattern: /^https?:\/\/[\w.-]+(:\d+)?$/,
    description: 'an address such as http://192.168.1.7:8080',
  },
  extension: {pattern: /^(\.[a-z\d-]+)+$/, description: 'a domain extension such as ".com"'},
  key43: {pattern: /^[\w-]{43}$/, description: '43 letters, digits, "-" or "_"'},
  key44: {pattern: /^[\w-]{44}$/, description: '44 letters, digits, "-" or "_"'},
  firebaseKey: {pattern: /^[\w-]{39}$/, description: '39 letters, digits, "-" or "_"'},
  digits: {pattern: /^\d+$/, description: 'digits'},
  build: {pattern: /^(release|debug)$/, description: '"release" or "debug"'},
  appId: {pattern: /^[a-z]\w*(\.[a-z]\w*)+$/i, description: 'an id such as com.example.app'},
  text: {pattern: /\S/, description: 'text'},
} satisfies Record<string, {pattern: RegExp; description: string}>

const host = (sandbox: string, purpose: string) => ({form: 'host', sandbox, purpose}) as const
const address = (sandbox: string, purpose: string) => ({form: 'address', sandbox, purpose}) as const

/** The settings that the app can read, through `BaseConfig`. */
export const SETTINGS = {
  APP_NAME: {
    form: 'text',
    sandbox: 'Quillora',
    fallback: 'Quillora',
    purpose: 'The name under the app’s icon',
  },
  APP_ID: {
    form: 'appId',
    sandbox: 'com.example.quillora',
    purpose: 'The app’s id in Google Play and on iPhones',
  },
  APP_BUILD: {form: 'build', sandbox: 'release', fallback: 'release', purpose: '"release" or "debug"'},
  URL_DOMAIN_EXTENSION: {
    form: 'extension',
    sandbox: '.com',
    purpose:
      'Is appended to every host below: ".com" for live builds, ".net" for beta, any other for test builds',
  },
  URL_DOMAIN: {form: 'text', sandbox: 'localhost', fallback: '', purpose: 'The domain’s bare name'},

  // The app recognises the product's own pages by the name in their address, so the sandbox's addresses need it, too.
  BREVANT_BASE_URL: host('/www.quillora', 'Main web site'),
  URL_USER_AUTH: host('/auth', 'Accounts, OTP, sign-up'),
  URL_COLLEGE_SERVICE: host('/college', 'Reviews, brochures, media uploads'),
  URL_LISTING_SERVICE: host('/listing', 'Listings and filters'),
  STUDY_ABROAD_BASE_URL: host('/studyabroad.quillora', 'Study-abroad web site'),
  URL_SEARCH_SERVICE: host('/search', 'Search'),
  NEWS_BASE_URL: host('/news.quillora', 'News'),
  EBOOK_BASE_URL: host('/ebooks', 'E-library'),
  IDP_BASE_URL: host('/idp', 'Questionnaires'),
  USER_DASHBOARD: host('/dashboard', 'Profile, dashboard, shortlist, calendar, questions and answers'),
  BREVANT_BACKEND_SERVICE: host('/api', 'Public API'),
  BREVANT_BACKEND_SERVICE_STAGING: host('/staging.quillora', 'Staging backend; web stories'),
  APP_BACKEND_SERVICE: {...host('/app', 'App service; not used'), fallback: ''},
  LEARN_BACKEND_SERVICE: host('/learn.quillora', 'Learning site'),

  MEDIA_URL: {form: 'media', sandbox: '/media/', purpose: 'Pictures and other media; ends with "/media/"'},
  AI_VERIFY_OTP: address('/ai/api/otp/verify-otp/', 'AI chat: sign-in'),
  BREVANT_AI_URL: address('/ai/chat', 'AI chat: the page'),
  AI_CHAT_DOMAIN: {
    form: 'text',
    sandbox: '/ai/chat',
    purpose: 'AI chat: bare domain, by which the app recognises its pages',
  },
  IP_ECHO_URL: address('/ip/', 'Public service that returns the device’s IP address as {ip}'),
  IP_LOCATION_URL: address('/ip/json/', 'Public service that returns the location of an IP address'),

  GOOGLE_TOKEN_URL: {
    ...address('/google/token', 'Google Calendar: exchanges a sign-in code for tokens'),
    fallback: 'https://oauth2.googleapis.com/token',
  },
  GOOGLE_WEB_CLIENT_ID: {
    form: 'text',
    sandbox: 'sandbox-client',
    purpose: 'Google Calendar: OAuth client id of the backend’s web client',
  },
  GOOGLE_CLIENT_SECRET: {
    form: 'text',
    sandbox: 'sandbox-secret',
    purpose: 'Google Calendar: that client’s secret. It is built into the app, where anybody can read it',
  },

  WEB_API_KEY: {
    form: 'key43',
    sandbox: 'sandbox-web-api-key-0123456789-0123456789-0',
    purpose: 'API key for every request to the backend',
  },
  X_AUTH_KEY: {
    form: 'key44',
    sandbox: 'sandbox-x-auth-key-0123456789-0123456789-012',
    purpose: 'Second API key, for most requests to the backend',
  },

  // The sandbox has no Firebase project, and an invalid key would crash the app.
  FIREBASE_PROJECT_ID: {form: 'text', sandbox: '', purpose: 'Firebase: project id'},
  FIREBASE_PROJECT_NUMBER: {form: 'digits', sandbox: '', purpose: 'Firebase: project number'},
  FIREBASE_CLIENT_ID: {form: 'text', sandbox: '', purpose: 'Firebase: OAuth client id'},
  FIREBASE_APP_ID_ANDROID: {form: 'text', sandbox: '', purpose: 'Firebase: Android app id'},
  FIREBASE_APP_ID_IOS: {form: 'text', sandbox: '', purpose: 'Firebase: iOS app id'},
  FIREBASE_API_KEY_ANDROID: {form: 'firebaseKey', sandbox: '', purpose: 'Firebase: Android API key'},
  FIREBASE_API_KEY_IOS: {form: 'firebaseKey', sandbox: '', purpose: 'Firebase: iOS API key'},
  APPFLYER_DEV_KEY: {form: 'text', sandbox: 'sandbox', purpose: 'AppsFlyer: dev key'},
  APPFLYER_LINK_HOST: {
    form: 'text',
    sandbox: '',
    fallback: '',
    purpose: 'AppsFlyer: the host of its links, such as example.onelink.me',
  },
  APP_ID_IOS: {form: 'digits', sandbox: '0', purpose: 'The app’s id in the App Store'},
  UPDATES_KEY_ANDROID: {
    form: 'text',
    sandbox: '',
    fallback: '',
    purpose: 'Over-the-air updates: Android key',
  },
  UPDATES_KEY_IOS: {form: 'text', sandbox: '', fallback: '', purpose: 'Over-the-air updates: iOS key'},

  SANDBOX_URL: {
    form: 'localAddress',
    sandbox: 'http://localhost:8080',
    fallback: '',
    purpose: 'The sandbox’s address for phones. Browsers use the address of their page',
  },
} satisfies Record<string, Setting>

/** The settings that are only used while a phone app is built. */
export const PHONE_SETTINGS = {
  BUILD_NUMBER: {
    form: 'digits',
    sandbox: '1',
    purpose: 'The number of the upload. Both stores require a higher one each time',
  },
  ANDROID_KEYSTORE: {
    form: 'text',
    sandbox: '',
    purpose: 'Google Play: path of the key store that releases are signed with',
  },
  ANDROID_KEYSTORE_PASSWORD: {form: 'text', sandbox: '', purpose: 'Google Play: password of that key store'},
  ANDROID_KEY_ALIAS: {
    form: 'text',
    sandbox: '',
    fallback: 'upload',
    purpose: 'Google Play: name of the key in it',
  },
  APPLE_TEAM_ID: {
    form: 'text',
    sandbox: '',
    fallback: '',
    purpose: 'App Store: id of the team that signs the app',
  },
  CLEVERTAP_ACCOUNT_ID: {form: 'text', sandbox: '', purpose: 'CleverTap: account id'},
  CLEVERTAP_TOKEN: {form: 'text', sandbox: '', purpose: 'CleverTap: account token'},
  CLEVERTAP_REGION: {form: 'text', sandbox: '', purpose: 'CleverTap: region, such as in1'},
  GOOGLE_SERVICES_JSON: {form: 'text', sandbox: '', purpose: 'Path of Firebase’s google-services.json'},
  GOOGLE_SERVICES_PLIST: {form: 'text', sandbox: '', purpose: 'Path of Firebase’s GoogleService-Info.plist'},
  UPDATES_URL: {form: 'address', sandbox: '', fallback: '', purpose: 'Over-the-air updates: their address'},
  UPDATES_CERTIFICATE: {
    form: 'text',
    sandbox: '',
    fallback: '',
    purpose: 'Over-the-air updates: path of the certificate (PEM) that each one must be signed with',
  },
} satisfies Record<string, Setting>

export type SettingName = keyof typeof SETTINGS
export type Settings = Readonly<Record<SettingName, string>>

type Environment = Record<string, string | undefined>

/** Both return all settings, or throw an error that names the first one that is missing or malformed. */
export const readSettings = (environment: Environment): Settings => read(SETTINGS, environment)
export function readPhoneSettings(environment: Environment) {
  const settings = read(PHONE_SETTINGS, environment)
  if (settings.UPDATES_URL && !settings.UPDATES_CERTIFICATE)
    throw new Error(
      'Build setting UPDATES_CERTIFICATE is missing: without it, the app could not verify who made an update.',
    )
  return settings
}

const isKey = (form: Setting['form']) => form === 'key43' || form === 'key44'
/** Whether a given setting makes the build a deployment. */
const isForDeployment = (form: Setting['form']) => form === 'host' || isKey(form)

function read<Name extends string>(table: Record<Name, Setting>, environment: Environment) {
  const given = (name: string) => environment[name]?.trim() || undefined
  const isDeployment = Object.entries(SETTINGS).some(([name, {form}]) => isForDeployment(form) && given(name))
  const extension = given('URL_DOMAIN_EXTENSION')

  const rows: [string, Setting][] = Object.entries(table)
  for (const [name, {form, purpose, sandbox}] of rows) {
    const value = given(name)
    if (value && isKey(form) && value === sandbox)
      throw new Error(`Build setting ${name} is the sandbox’s, which is public (${purpose}).`)
    const isDoubled = form === 'host' && extension && value?.endsWith(extension)
    // The message doesn't contain the value, which may be a secret.
    if (value && (isDoubled || !FORMS[form].pattern.test(value)))
      throw new Error(
        `Build setting ${name} is malformed (${purpose}): it must be ${FORMS[form].description}.`,
      )
  }
  const values = rows.map(([name, {form, purpose, sandbox, fallback}]) => {
    const value = given(name) ?? (isDeployment ? fallback : sandbox)
    if (value === undefined)
      throw new Error(`Build setting ${name} is missing (${purpose}): ${FORMS[form].description}.`)
    return [name, value]
  })
  return Object.fromEntries(values) as Record<Name, string>
}
