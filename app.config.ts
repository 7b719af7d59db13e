import fs from 'node:fs'
import path from 'node:path'
import type {ExpoConfig} from 'expo/config'
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withAppBuildGradle,
  withInfoPlist,
  withPodfile,
} from 'expo/config-plugins'
import {require as load} from 'tsx/cjs/api'

// Expo reads this file alone; what it imports needs a loader.
const {readPhoneSettings, readSettings}: typeof import('./src/platform/settings') = load(
  './src/platform/settings.ts',
  __filename,
)
type Plugins = NonNullable<ExpoConfig['plugins']>

function stop(line: string): never {
  console.error(line)
  process.exit(1)
}

function settingsOfThisBuild() {
  try {
    return {settings: readSettings(process.env), phone: readPhoneSettings(process.env)}
  } catch (error) {
    return stop((error as Error).message)
  }
}

// Gradle and Xcode read this file again while they build, some of their steps without the settings' own file.
const settingsFile = path.join(__dirname, '.env.local')
if (!process.env.EXPO_NO_DOTENV && fs.existsSync(settingsFile)) process.loadEnvFile(settingsFile)

const {settings, phone} = settingsOfThisBuild()

/** The sandbox's addresses lie on its own server, wherever that is. */
const isForSandbox = settings.BREVANT_BASE_URL.startsWith('/')

// An app for the stores must not turn into one for the sandbox because a terminal has forgotten its settings.
if (isForSandbox && !process.env.SANDBOX_URL)
  stop('Build settings are missing: write them into .env.local. For the sandbox, SANDBOX_URL is enough.')

// Prebuild opens these files only after it has thrown away the old native projects.
for (const name of ['GOOGLE_SERVICES_JSON', 'GOOGLE_SERVICES_PLIST', 'UPDATES_CERTIFICATE'] as const) {
  const file = phone[name]
  if (file && !fs.statSync(path.resolve(__dirname, file), {throwIfNoEntry: false})?.isFile())
    stop(`Build setting ${name} is wrong: there is no file ${file}.`)
}

/** Behind the app's icon, and behind the splash from the first moment. */
const PURPLE = '#5a5695'

const WEIGHTS = {
  Thin: 100,
  ExtraLight: 200,
  Light: 300,
  Regular: 400,
  Medium: 500,
  SemiBold: 600,
  Bold: 700,
  ExtraBold: 800,
  Black: 900,
}

/** Each face is a family of its own, under the name that it has in the theme: "Poppins-SemiBoldItalic". */
const fonts = (family: 'Poppins' | 'Lora', weights: (keyof typeof WEIGHTS)[]) =>
  weights.flatMap(name =>
    (['normal', 'italic'] as const).map(style => {
      const weight = WEIGHTS[name]
      const file = `${weight}${name}${style === 'italic' ? '_Italic' : ''}`
      const face = style === 'normal' ? name : name === 'Regular' ? 'Italic' : `${name}Italic`
      return {
        fontFamily: `${family}-${face}`,
        fontDefinitions: [
          {
            path: `./node_modules/@expo-google-fonts/${family.toLowerCase()}/${file}/${family}_${file}.ttf`,
            weight,
            style,
          },
        ],
      }
    }),
  )
const faces = [
  ...fonts('Poppins', Object.keys(WEIGHTS) as (keyof typeof WEIGHTS)[]),
  ...fonts('Lora', ['Regular', 'Medium', 'SemiBold', 'Bold']),
]

/** Links to these sites open the app, as soon as the sites say that it is theirs. */
const linkHosts = isForSandbox
  ? []
  : [settings.BREVANT_BASE_URL, settings.STUDY_ABROAD_BASE_URL].map(
      site => new URL(site + settings.URL_DOMAIN_EXTENSION).host,
    )
const universalLinkHosts = [...linkHosts, phone.APPFLYER_LINK_HOST].filter(Boolean)

const hasFirebaseFiles = Boolean(phone.GOOGLE_SERVICES_JSON && phone.GOOGLE_SERVICES_PLIST)
const firebase: Plugins = [
  '@react-native-firebase/app',
  '@react-native-firebase/perf',
  '@react-native-firebase/crashlytics',
  // Finds the way back to the app in the same files.
  '@react-native-google-signin/google-signin',
]
/** Needs the package fs-extra, which it doesn’t ask for itself. */
const cleverTap: Plugins = [
  [
    '@clevertap/clevertap-expo-plugin',
    {
      accountId: phone.CLEVERTAP_ACCOUNT_ID,
      accountToken: phone.CLEVERTAP_TOKEN,
      accountRegion: phone.CLEVERTAP_REGION,
      android: {
        features: {enablePush: true, enableInApp: true, enableInbox: true},
        notificationIcon: './assets/notification-icon.png',
      },
      ios: {
        mode: 'production',
        // The package opens the links of its inbox and of its windows, 1 and 2. Those of pushes, 0, the app opens itself:
        // a browser would open beside it.
        enableURLDelegateChannels: [1, 2],
      },
    },
  ],
]

/** Firebase's pods link as the others do only if CocoaPods fetches them. */
const withFirebasePods: ConfigPlugin = config =>
  withPodfile(config, ({modResults, ...rest}) => ({
    ...rest,
    modResults: {...modResults, contents: `$RNFirebaseDisableSPM = true\n${modResults.contents}`},
  }))

/** CleverTap reports a push that wakes the app in the background as tapped, and nothing here needs to be woken. */
const withoutBackgroundPushes: ConfigPlugin = config =>
  withInfoPlist(config, changed => {
    delete changed.modResults.UIBackgroundModes
    return changed
  })

/** Up to Android 9, a web view can't save a file without it. Packages ask for it on newer phones, too. */
const withDownloads: ConfigPlugin = config =>
  withAndroidManifest(config, changed => {
    const permission = {
      'android:name': 'android.permission.WRITE_EXTERNAL_STORAGE',
      'android:maxSdkVersion': '28',
      'tools:node': 'replace',
    }
    const {manifest} = changed.modResults
    const others = manifest['uses-permission']?.filter(
      ({$}) => $['android:name'] !== permission['android:name'],
    )
    manifest['uses-permission'] = [...(others ?? []), {$: permission}]
    return changed
  })

/** AppsFlyer brings rules for backups, too. Two sets of them would end the build; the login's stay out of backups. */
const withOwnBackupRules: ConfigPlugin = config =>
  withAndroidManifest(config, changed => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(changed.modResults)
    application.$['tools:replace'] = 'android:fullBackupContent,android:dataExtractionRules'
    return changed
  })

/** Otherwise a release is signed with the key for trying things out, which Google Play refuses. */
const withReleaseKey: ConfigPlugin = config => {
  if (isForSandbox) return config
  return withAppBuildGradle(config, changed => {
    const quote = (text: string) => `'${text.replace(/[\\']/g, '\\$&')}'`
    const password = quote(phone.ANDROID_KEYSTORE_PASSWORD)
    const key = `
        release {
            storeFile file(${quote(path.resolve(__dirname, phone.ANDROID_KEYSTORE))})
            storePassword ${password}
            keyAlias ${quote(phone.ANDROID_KEY_ALIAS)}
            keyPassword ${password}
        }`
    const {modResults} = changed
    modResults.contents = modResults.contents
      .replace(/(release \{[^}]*signingConfigs\.)debug/, '$1release')
      .replace('signingConfigs {', start => start + key)
    return changed
  })
}

const config: ExpoConfig = {
  name: settings.APP_NAME,
  slug: 'quillora',
  version: '1.0.0',
  scheme: 'qlr',
  platforms: ['android', 'ios', 'web'],
  orientation: 'portrait',
  icon: './assets/icon.png',
  android: {
    package: settings.APP_ID,
    versionCode: Number(phone.BUILD_NUMBER),
    permissions: ['android.permission.POST_NOTIFICATIONS'],
    // Packages ask for these on behalf of apps that need them. Here the system's own windows hand over a photo, and
    // documents stay in the app's own folder.
    blockedPermissions: [
      'android.permission.CAMERA',
      'android.permission.RECORD_AUDIO',
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.DOWNLOAD_WITHOUT_NOTIFICATION',
      'android.permission.SYSTEM_ALERT_WINDOW',
    ],
    intentFilters: linkHosts.map(host => ({
      action: 'VIEW',
      autoVerify: true,
      data: {scheme: 'https', host},
      category: ['BROWSABLE', 'DEFAULT'],
    })),
    adaptiveIcon: {
      foregroundImage: './assets/adaptive-icon.png',
      monochromeImage: './assets/adaptive-icon-monochrome.png',
      backgroundColor: PURPLE,
    },
    googleServicesFile: phone.GOOGLE_SERVICES_JSON || undefined,
  },
  ios: {
    bundleIdentifier: settings.APP_ID,
    buildNumber: phone.BUILD_NUMBER,
    appleTeamId: phone.APPLE_TEAM_ID || undefined,
    // Apple asks at every upload. The app only speaks HTTPS, which is exempt.
    config: {usesNonExemptEncryption: false},
    // Held down, a picture in a page can be saved.
    infoPlist: {NSPhotoLibraryAddUsageDescription: 'You can save a picture that you see in a page.'},
    // Apple lets only paying developers use this, and the sandbox is for everybody.
    associatedDomains: isForSandbox ? undefined : universalLinkHosts.map(host => `applinks:${host}`),
    googleServicesFile: phone.GOOGLE_SERVICES_PLIST || undefined,
  },
  web: {bundler: 'metro', output: 'single', favicon: './assets/favicon.png'},
  runtimeVersion: {policy: 'appVersion'},
  updates: phone.UPDATES_URL
    ? {
        url: phone.UPDATES_URL,
        // The app itself asks for updates when it starts. One that can't start leaves it to the package.
        checkAutomatically: 'ON_ERROR_RECOVERY',
        codeSigningCertificate: phone.UPDATES_CERTIFICATE,
        codeSigningMetadata: {keyid: 'main', alg: 'rsa-v1_5-sha256'},
      }
    : {enabled: false},
  plugins: [
    ['expo-font', {android: {fonts: faces}, ios: {fonts: faces.map(face => face.fontDefinitions[0]?.path)}}],
    ['expo-splash-screen', {image: './assets/splash.png', imageWidth: 180, backgroundColor: PURPLE}],
    ['expo-secure-store', {faceIDPermission: false}],
    [
      'expo-image-picker',
      {
        photosPermission: 'You can choose a photo for your profile, or for a page that asks you for one.',
        // An iPhone offers the camera wherever a page in the app asks for a file, and ends an app that can't say why.
        cameraPermission: 'You can take a photo for a page that asks you for one.',
        microphonePermission: 'You can record a video for a page that asks you for a file.',
      },
    ],
    // The sandbox speaks plain HTTP.
    [
      'expo-build-properties',
      {
        android: {usesCleartextTraffic: isForSandbox},
        // Built with Xcode 27, an app without scenes ends at its start.
        ios: {useFrameworks: 'static', enableSceneSupport: true},
      },
    ],
    'react-native-appsflyer',
    ...(phone.CLEVERTAP_ACCOUNT_ID ? cleverTap : []),
    ...(hasFirebaseFiles ? firebase : []),
  ],
  experiments: {reactCompiler: true},
  extra: {settings, linkHosts},
}

export default withReleaseKey(
  withDownloads(withOwnBackupRules(withoutBackgroundPushes(withFirebasePods(config)))),
)
