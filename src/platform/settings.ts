/**
 * The build settings: what a build takes from its environment, under which name, and in which form. Without any of
 * them the app is built for the sandbox, the backend on your own machine. As soon as one host or key is given, the
 * build is meant for real people, and everything it needs must be given too.
 *
 * This file is read while the app is built, by Node.js, so it imports nothing.
 */

export interface Setting {
  form: keyof typeof FORMS
  role: string
  /** What the sandbox takes. Addresses that begin with "/" lie on the sandbox's own server. */
  sandbox: string
  /** A deployment may leave it out; then this holds, or nothing. */
  otherwise?: string
}

/** How a value must look, and how to say so. */
const FORMS = {
  host: {
    looks: /^https:\/\/[\w-]+(\.[\w-]+)*$/,
    like: 'https:// and a host name without its domain extension',
  },
  address: {looks: /^https:\/\/[\w-]+(\.[\w-]+)+(:\d+)?(\/\S*)?$/, like: 'a full https:// address'},
  media: {
    looks: /^https:\/\/[\w-]+(\.[\w-]+)+(:\d+)?\/(\S+\/)?media\/$/,
    like: 'an https:// address that ends with "/media/"',
  },
  localAddress: {looks: /^https?:\/\/[\w.-]+(:\d+)?$/, like: 'an address such as http://192.168.1.7:8080'},
  extension: {looks: /^(\.[a-z\d-]+)+$/, like: 'a domain extension such as ".com"'},
  key43: {looks: /^[\w-]{43}$/, like: '43 letters, digits, "-" or "_"'},
  key44: {looks: /^[\w-]{44}$/, like: '44 letters, digits, "-" or "_"'},
  firebaseKey: {looks: /^[\w-]{39}$/, like: '39 letters, digits, "-" or "_"'},
  digits: {looks: /^\d+$/, like: 'digits'},
  build: {looks: /^(release|debug)$/, like: '"release" or "debug"'},
  appId: {looks: /^[a-z]\w*(\.[a-z]\w*)+$/i, like: 'an id such as com.example.app'},
  text: {looks: /\S/, like: 'text'},
} satisfies Record<string, {looks: RegExp; like: string}>

const host = (sandbox: string, role: string) => ({form: 'host', sandbox, role}) as const
const address = (sandbox: string, role: string) => ({form: 'address', sandbox, role}) as const

/** What the app itself knows: `BaseConfig` has them all. */
export const SETTINGS = {
  APP_NAME: {form: 'text', sandbox: 'Quillora', otherwise: 'Quillora', role: 'The name under the app’s icon'},
  APP_ID: {
    form: 'appId',
    sandbox: 'com.example.quillora',
    role: 'The app’s id in Google Play and on iPhones',
  },
  APP_BUILD: {form: 'build', sandbox: 'release', otherwise: 'release', role: '"release" or "debug"'},
  URL_DOMAIN_EXTENSION: {
    form: 'extension',
    sandbox: '.com',
    role: 'Ends every host below: ".com" live, ".net" beta, any other for trying things out',
  },
  URL_DOMAIN: {form: 'text', sandbox: 'localhost', otherwise: '', role: 'The domain’s bare name'},

  // The app tells the product's own pages by its name in their address, so the sandbox's sites have it too.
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
  APP_BACKEND_SERVICE: {...host('/app', 'App service; nothing asks it yet'), otherwise: ''},
  LEARN_BACKEND_SERVICE: host('/learn.quillora', 'Learning site'),

  MEDIA_URL: {form: 'media', sandbox: '/media/', role: 'Where pictures lie; ends with "/media/"'},
  AI_VERIFY_OTP: address('/ai/api/otp/verify-otp/', 'AI chat: sign-in'),
  BREVANT_AI_URL: address('/ai/chat', 'AI chat: the page'),
  AI_CHAT_DOMAIN: {
    form: 'text',
    sandbox: '/ai/chat',
    role: 'AI chat: bare domain, tells its pages from others',
  },
  IP_ECHO_URL: address('/ip/', 'Public service that answers {ip}'),
  IP_LOCATION_URL: address('/ip/json/', 'Public service that tells where an IP address is'),

  GOOGLE_TOKEN_URL: {
    ...address('/google/token', 'Google Calendar: where a code becomes tokens'),
    otherwise: 'https://oauth2.googleapis.com/token',
  },
  GOOGLE_WEB_CLIENT_ID: {
    form: 'text',
    sandbox: 'sandbox-client',
    role: 'Google Calendar: OAuth client id of the backend’s web client',
  },
  GOOGLE_CLIENT_SECRET: {
    form: 'text',
    sandbox: 'sandbox-secret',
    role: 'Google Calendar: that client’s secret',
  },

  WEB_API_KEY: {
    form: 'key43',
    sandbox: 'sandbox-web-api-key-0123456789-0123456789-0',
    role: 'Lets the app ask the backend at all',
  },
  X_AUTH_KEY: {
    form: 'key44',
    sandbox: 'sandbox-x-auth-key-0123456789-0123456789-012',
    role: 'The second such key',
  },

  // The sandbox has no Firebase project, and Firebase ends an app that gives it a made-up key.
  FIREBASE_PROJECT_ID: {form: 'text', sandbox: '', role: 'Firebase: project id'},
  FIREBASE_PROJECT_NUMBER: {form: 'digits', sandbox: '', role: 'Firebase: project number'},
  FIREBASE_CLIENT_ID: {form: 'text', sandbox: '', role: 'Firebase: OAuth client id'},
  FIREBASE_APP_ID_ANDROID: {form: 'text', sandbox: '', role: 'Firebase: Android app id'},
  FIREBASE_APP_ID_IOS: {form: 'text', sandbox: '', role: 'Firebase: iOS app id'},
  FIREBASE_API_KEY_ANDROID: {form: 'firebaseKey', sandbox: '', role: 'Firebase: Android API key'},
  FIREBASE_API_KEY_IOS: {form: 'firebaseKey', sandbox: '', role: 'Firebase: iOS API key'},
  APPFLYER_DEV_KEY: {form: 'text', sandbox: 'sandbox', role: 'AppsFlyer: dev key'},
  APP_ID_IOS: {form: 'digits', sandbox: '0', role: 'The app’s id in the App Store'},
  UPDATES_KEY_ANDROID: {form: 'text', sandbox: '', otherwise: '', role: 'Over-the-air updates: Android key'},
  UPDATES_KEY_IOS: {form: 'text', sandbox: '', otherwise: '', role: 'Over-the-air updates: iOS key'},

  SANDBOX_URL: {
    form: 'localAddress',
    sandbox: 'http://localhost:8080',
    otherwise: '',
    role: 'Where a phone finds the sandbox. A browser takes its page’s own address',
  },
} satisfies Record<string, Setting>

/** What only the build of a phone app needs to know. */
export const PHONE_SETTINGS = {
  BUILD_NUMBER: {
    form: 'digits',
    sandbox: '1',
    role: 'Tells one upload from the next: both stores want a higher one each time',
  },
  ANDROID_KEYSTORE: {
    form: 'text',
    sandbox: '',
    role: 'Google Play: path of the key store that releases are signed with',
  },
  ANDROID_KEYSTORE_PASSWORD: {form: 'text', sandbox: '', role: 'Google Play: password of that key store'},
  ANDROID_KEY_ALIAS: {
    form: 'text',
    sandbox: '',
    otherwise: 'upload',
    role: 'Google Play: name of the key in it',
  },
  APPLE_TEAM_ID: {
    form: 'text',
    sandbox: '',
    otherwise: '',
    role: 'App Store: id of the team that signs the app',
  },
  APPFLYER_LINK_HOST: {
    form: 'text',
    sandbox: '',
    otherwise: '',
    role: 'AppsFlyer: where its links lead, such as example.onelink.me',
  },
  CLEVERTAP_ACCOUNT_ID: {form: 'text', sandbox: '', role: 'CleverTap: account id'},
  CLEVERTAP_TOKEN: {form: 'text', sandbox: '', role: 'CleverTap: account token'},
  CLEVERTAP_REGION: {form: 'text', sandbox: '', role: 'CleverTap: region, such as in1'},
  GOOGLE_SERVICES_JSON: {form: 'text', sandbox: '', role: 'Path of Firebase’s google-services.json'},
  GOOGLE_SERVICES_PLIST: {form: 'text', sandbox: '', role: 'Path of Firebase’s GoogleService-Info.plist'},
  UPDATES_URL: {form: 'address', sandbox: '', otherwise: '', role: 'Over-the-air updates: where they are'},
  UPDATES_CERTIFICATE: {
    form: 'text',
    sandbox: '',
    otherwise: '',
    role: 'Over-the-air updates: path of the certificate (PEM) that each one must be signed with',
  },
} satisfies Record<string, Setting>

export type SettingName = keyof typeof SETTINGS
export type Settings = Readonly<Record<SettingName, string>>

type Environment = Record<string, string | undefined>

/** Both answer every setting, or throw an error whose message names the first that is missing or malformed. */
export const readSettings = (environment: Environment): Settings => read(SETTINGS, environment)
export function readPhoneSettings(environment: Environment) {
  const settings = read(PHONE_SETTINGS, environment)
  if (settings.UPDATES_URL && !settings.UPDATES_CERTIFICATE)
    throw new Error(
      'Build setting UPDATES_CERTIFICATE is missing: without it, nobody could tell whose the updates are.',
    )
  return settings
}

const isKey = (form: Setting['form']) => form === 'key43' || form === 'key44'
const isTelling = (form: Setting['form']) => form === 'host' || isKey(form)

function read<Name extends string>(table: Record<Name, Setting>, environment: Environment) {
  const given = (name: string) => environment[name]?.trim() || undefined
  const isDeployment = Object.entries(SETTINGS).some(([name, {form}]) => isTelling(form) && given(name))
  const extension = given('URL_DOMAIN_EXTENSION')

  const rows: [string, Setting][] = Object.entries(table)
  for (const [name, {form, role, sandbox}] of rows) {
    const value = given(name)
    if (value && isKey(form) && value === sandbox)
      throw new Error(`Build setting ${name} is the sandbox’s, which anybody can read (${role}).`)
    const isDoubled = form === 'host' && extension && value?.endsWith(extension)
    // The value may be a secret, so it isn't repeated.
    if (value && (isDoubled || !FORMS[form].looks.test(value)))
      throw new Error(`Build setting ${name} is malformed (${role}): it must be ${FORMS[form].like}.`)
  }
  const values = rows.map(([name, {form, role, sandbox, otherwise}]) => {
    const value = given(name) ?? (isDeployment ? otherwise : sandbox)
    if (value === undefined)
      throw new Error(`Build setting ${name} is missing (${role}): ${FORMS[form].like}.`)
    return [name, value]
  })
  return Object.fromEntries(values) as Record<Name, string>
}
