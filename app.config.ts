import fs from 'node:fs'
import path from 'node:path'
import type {ExpoConfig} from 'expo/config'
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withAndroidStyles,
  withAppBuildGradle,
  withInfoPlist,
  withMainActivity,
  withPodfile,
} from 'expo/config-plugins'
import {require as load} from 'tsx/cjs/api'

// Expo compiles only this file, so an import of another TypeScript file needs a loader.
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

// Gradle and Xcode read this file again during a build, and some of their steps don't load .env.local.
const settingsFile = path.join(__dirname, '.env.local')
if (!process.env.EXPO_NO_DOTENV && fs.existsSync(settingsFile)) process.loadEnvFile(settingsFile)

const {settings, phone} = settingsOfThisBuild()

/** The sandbox's addresses are paths on its own server. */
const isForSandbox = settings.BREVANT_BASE_URL.startsWith('/')

// Prevents that an app for the stores is built for the sandbox by mistake, because its settings are missing.
if (isForSandbox && !process.env.SANDBOX_URL)
  stop('Build settings are missing: write them into .env.local. For the sandbox, SANDBOX_URL is enough.')

const pathOf = (file: string) => path.resolve(__dirname, file)
const isFile = (file: string) => fs.statSync(pathOf(file), {throwIfNoEntry: false})?.isFile() ?? false
const stopWithout = (name: string, file: string) =>
  stop(`Build setting ${name} is wrong: there is no file ${file}.`)
/** What each file contains. */
const FILES = {
  GOOGLE_SERVICES_JSON: /^\s*{/,
  GOOGLE_SERVICES_PLIST: /<plist/,
  UPDATES_CERTIFICATE: /BEGIN CERTIFICATE/,
}
// Checked here, since prebuild opens these files only after it has deleted the old native projects.
for (const [name, content] of Object.entries(FILES)) {
  const file = phone[name as keyof typeof FILES]
  if (!file) continue
  if (!isFile(file)) stopWithout(name, file)
  if (!content.test(fs.readFileSync(pathOf(file), 'utf8')))
    stop(`Build setting ${name} is wrong: ${file} is a file of another kind.`)
}
// Without an OAuth client, an iPhone app crashes when the student connects their Google Calendar.
const plist = phone.GOOGLE_SERVICES_PLIST
if (plist && !fs.readFileSync(pathOf(plist), 'utf8').includes('<key>REVERSED_CLIENT_ID</key>'))
  stop(
    `Build setting GOOGLE_SERVICES_PLIST is wrong: ${plist} has no REVERSED_CLIENT_ID. Turn on Google sign-in in Firebase, under Authentication, and download the file again.`,
  )

/** The background of the app's icon and of the system's splash screen. */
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

/**
 * Declares each face as a font family of its own, with the name that the theme uses, such as "Poppins-SemiBoldItalic".
 */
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

/** Links to these sites open the app, provided that the sites publish a file that confirms it. */
const linkHosts = isForSandbox
  ? []
  : [settings.BREVANT_BASE_URL, settings.STUDY_ABROAD_BASE_URL].map(
      site => new URL(site + settings.URL_DOMAIN_EXTENSION).host,
    )
const universalLinkHosts = [...linkHosts, settings.APPFLYER_LINK_HOST].filter(Boolean)

const hasFirebaseFiles = Boolean(phone.GOOGLE_SERVICES_JSON && phone.GOOGLE_SERVICES_PLIST)
const firebase: Plugins = [
  '@react-native-firebase/app',
  '@react-native-firebase/perf',
  '@react-native-firebase/crashlytics',
  // Reads the URL for the redirect to the app from the same files.
  '@react-native-google-signin/google-signin',
]
/** The plugin needs the package fs-extra, which isn't among its dependencies. */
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
        // The package opens links of its inbox (1) and of in-app messages (2). The app opens those of push
        // notifications (0) itself, since the package would also open a browser.
        enableURLDelegateChannels: [1, 2],
      },
    },
  ],
]

/** Installs Firebase with CocoaPods instead of Swift Package Manager, so that it is linked like all other pods. */
const withFirebasePods: ConfigPlugin = config =>
  withPodfile(config, ({modResults, ...rest}) => ({
    ...rest,
    modResults: {...modResults, contents: `$RNFirebaseDisableSPM = true\n${modResults.contents}`},
  }))

/** Expo's "portrait" lets an iPhone with a home button turn the app upside down, too. */
const withoutUpsideDown: ConfigPlugin = config =>
  withInfoPlist(config, changed => {
    changed.modResults.UISupportedInterfaceOrientations = ['UIInterfaceOrientationPortrait']
    return changed
  })

/**
 * Removes the background mode for push notifications: CleverTap would report each push that wakes the app as tapped.
 */
const withoutBackgroundPushes: ConfigPlugin = config =>
  withInfoPlist(config, changed => {
    delete changed.modResults.UIBackgroundModes
    return changed
  })

/** Up to Android 9, web views need this permission to save a file. Packages request it for newer versions, too. */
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

/** AppsFlyer has backup rules, too, and two sets fail the build. Keeps those that exclude the login from backups. */
const withOwnBackupRules: ConfigPlugin = config =>
  withAndroidManifest(config, changed => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(changed.modResults)
    application.$['tools:replace'] = 'android:fullBackupContent,android:dataExtractionRules'
    return changed
  })

/**
 * Opens each link and each notification once. When Android has ended the app in the background, it starts it again with
 * the intent of its first start, and passes a new one only to `onNewIntent`, before JavaScript can listen. Expo doesn't
 * pass it on that early, so CleverTap gets it here to count the tap. A second report of the same tap is ignored.
 */
const withCurrentIntent: ConfigPlugin = config =>
  withMainActivity(config, changed => {
    const {modResults} = changed
    modResults.contents = modResults.contents
      .replace(
        'import android.os.Build\n',
        'import android.content.Intent\n$&import com.clevertap.android.sdk.CleverTapAPI\n',
      )
      .replace(
        '    super.onCreate(null)\n  }\n',
        `    dropWebExtras(intent)
    val isFromHistory = intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromHistory) intent = Intent(Intent.ACTION_MAIN)
$&
  // CleverTap trusts an intent's extras, and could show any page over the app. Links in web pages can have extras, too.
  private fun dropWebExtras(intent: Intent) {
    if (intent.hasCategory(Intent.CATEGORY_BROWSABLE)) intent.replaceExtras(Bundle())
  }

  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    dropWebExtras(intent)
    super.onNewIntent(intent)
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.S)
      CleverTapAPI.getDefaultInstance(this)?.pushNotificationClickedEvent(intent.extras)
  }
`,
      )
    return changed
  })

/** Works around faults of Android and of packages. */
const withActivityFixes: ConfigPlugin = config =>
  withMainActivity(config, changed => {
    const {modResults} = changed
    modResults.contents = modResults.contents
      .replace('import android.os.Bundle\n', '$&import android.view.MotionEvent\n')
      .replace(
        '    super.onCreate(null)\n',
        `    // The animated splash screen would stay for good if the app leaves the screen before its first frame.
    if (Build.VERSION.SDK_INT in Build.VERSION_CODES.S..Build.VERSION_CODES.TIRAMISU)
      splashScreen.clearOnExitAnimationListener()
$&`,
      )
      // "Back" never ends the activity: in a second one, Expo's photo picker doesn't open.
      .replace('Build.VERSION.SDK_INT <= Build.VERSION_CODES.R', 'isTaskRoot')
      .replace(
        /\}\s*$/,
        `
  // Android's scroll views can throw this when a second finger leaves the screen.
  override fun dispatchTouchEvent(event: MotionEvent): Boolean =
    try {
      super.dispatchTouchEvent(event)
    } catch (error: IllegalArgumentException) {
      true
    }
}
`,
      )
    return changed
  })

/** Keeps Android from changing the app's texts and colours. */
const withOwnLook: ConfigPlugin = config =>
  withAndroidStyles(config, changed => {
    const {assignStylesValue, getAppThemeGroup} = AndroidConfig.Styles
    for (const name of [
      // From Android 15 on, a text would break into other lines than React Native has measured, and lose its last word.
      'android:useBoundsForWidth',
      // In dark mode, Xiaomi's phones would recolour the app.
      'android:forceDarkAllowed',
    ])
      changed.modResults = assignStylesValue(changed.modResults, {
        add: true,
        parent: getAppThemeGroup(),
        name,
        value: 'false',
      })
    return changed
  })

/** Signs releases with the key store of the settings. The default is the debug key, which Google Play refuses. */
const withReleaseKey: ConfigPlugin = config => {
  if (isForSandbox) return config
  return withAppBuildGradle(config, changed => {
    // Not checked before, since a build for iPhones doesn't need it.
    if (!isFile(phone.ANDROID_KEYSTORE)) stopWithout('ANDROID_KEYSTORE', phone.ANDROID_KEYSTORE)
    const quote = (text: string) => `'${text.replace(/[\\']/g, '\\$&')}'`
    const password = quote(phone.ANDROID_KEYSTORE_PASSWORD)
    const key = `
        release {
            storeFile file(${quote(pathOf(phone.ANDROID_KEYSTORE))})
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
    // Packages request these, but the app doesn't need them: photos come from the system's picker, and documents stay
    // in the app's own folder.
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
    // Answers a question that Apple asks at every upload. HTTPS, the only encryption used, is exempt.
    config: {usesNonExemptEncryption: false},
    // For the menu of a long press on a picture in a web page.
    infoPlist: {NSPhotoLibraryAddUsageDescription: 'You can save a picture that you see in a page.'},
    // Not for the sandbox, since this needs a paid developer account.
    associatedDomains: isForSandbox ? undefined : universalLinkHosts.map(host => `applinks:${host}`),
    googleServicesFile: phone.GOOGLE_SERVICES_PLIST || undefined,
  },
  web: {bundler: 'metro', output: 'single', favicon: './assets/favicon.png'},
  runtimeVersion: {policy: 'appVersion'},
  updates: phone.UPDATES_URL
    ? {
        url: phone.UPDATES_URL,
        // The app checks for updates itself when it starts. If it crashes at the start, the package does.
        checkAutomatically: 'ON_ERROR_RECOVERY',
        // Prebuild can't find an absolute path.
        codeSigningCertificate: path.relative(__dirname, pathOf(phone.UPDATES_CERTIFICATE)),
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
        // iPhones offer the camera wherever a web page asks for a file, and crash an app without these texts.
        cameraPermission: 'You can take a photo for a page that asks you for one.',
        microphonePermission: 'You can record a video for a page that asks you for a file.',
      },
    ],
    // The sandbox uses plain HTTP.
    [
      'expo-build-properties',
      {
        android: {usesCleartextTraffic: isForSandbox},
        // An app that was built with Xcode 27 crashes at the start without scene support.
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

const plugins = [
  withFirebasePods,
  withoutUpsideDown,
  withoutBackgroundPushes,
  withOwnBackupRules,
  withDownloads,
  withCurrentIntent,
  withActivityFixes,
  withOwnLook,
  withReleaseKey,
]
export default plugins.reduce((changed, plugin) => plugin(changed), config)
