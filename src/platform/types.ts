/**
 * The types that a module shares with its browser version. They can't be in the module itself: when the browser
 * versions are type-checked, an import of the module resolves to its browser version.
 */
import type {ComponentType, ReactNode, Ref} from 'react'
import type {ImageStyle, StyleProp, TextStyle, ViewProps, ViewStyle} from 'react-native'
import type {WebViewProps} from 'react-native-webview'

/** A file on the device that the user has picked. */
export interface PickedFile {
  uri: string
  name: string
  /** A MIME type. */
  type: string
  size?: number
}

export interface Shared {
  title: string
  /** Contains the link. A link apart from it would be shared twice by iPhones and browsers. */
  message: string
}

/** The access that a student has granted to the app at Google. */
export interface GoogleGrant {
  email?: string
  /** The backend exchanges it for access to the calendar. Google may refuse it. */
  code?: string
}

export type Properties = Record<string, unknown>

export interface LazyBlockProps extends ViewProps {
  /** The row's place in its list. */
  index?: number
}

export interface RemoteImageProps {
  uri: string
  /** The label for screen readers. Without one, the picture is hidden from them as decoration. */
  label?: string
  /** Shows the whole picture, even if it doesn't fill its box. By default it is cropped. */
  isWhole?: boolean
  /** Aligns a picture that doesn't fill its box to the left, like the text around it. */
  isAtStart?: boolean
  onLoad?: () => void
  onError?: () => void
  style?: StyleProp<ImageStyle>
}

/** A kind of notification that an Android user can turn on and off in the phone's settings. */
export interface Channel {
  id: string
  name: string
  description: string
  importance: number
  showBadge: boolean
}
export interface PushClick {
  /** The link that the notification leads to. */
  wzrk_dl?: string
}

/** A message of the app's inbox. Any field may be missing. */
export interface InboxMessage {
  wzrk_id?: string
  /** The id on Android. */
  id?: string
  /** The id on iPhones. */
  _id?: string
  isRead?: boolean
  /** In seconds. */
  date?: number | string
  /** The app shows only the first. */
  msg?: {content?: InboxContent[] | null} | null
}
interface InboxContent {
  title?: {text?: string}
  message?: {text?: string}
  /** `icon` is shown beside the message, `media` within it. */
  icon?: {url?: string}
  media?: {url?: string}
  action?: {url?: InboxLink | null; links?: ({text?: string; url?: InboxLink | null} | null)[] | null} | null
}
type InboxLink = Partial<Record<'android' | 'ios', {text?: string} | null>>

/** The link that led the user to the app, possibly through the store. */
export interface AttributedLink {
  data?: {deep_link_value?: string}
}
export interface AttributionOptions {
  devKey: string
  appId: string
  isDebug: boolean
  onInstallConversionDataListener: boolean
  onDeepLinkListener: boolean
}

export interface FirebaseOptions {
  clientId: string
  appId: string
  apiKey: string
  databaseURL: string
  storageBucket: string
  messagingSenderId: string
  projectId: string
}

export interface RequestTiming {
  /** Reports the request with its answer's status and content type. Without this call, nothing is reported. */
  stop: (status: number, contentType?: string) => void
}

/**
 * Days are texts such as "2026-03-01". In a browser, `onChange` may also get `INVALID_DAY` or a day outside the limits.
 */
export interface DayInputProps {
  label: string
  value?: string | null
  onChange: (day: string) => void
  earliest?: string
  latest?: string
  disabled?: boolean
  style?: StyleProp<ViewStyle>
  /** The day in words, for screen readers. */
  words: string
  /** The text style of the browser's date field. */
  textStyle?: StyleProp<TextStyle>
  /** The look of the field on phones, which only provide the picker. */
  children: ReactNode
  /** The modal that holds the picker on iPhones. */
  Window: ComponentType<DayWindowProps>
}
export interface DayWindowProps {
  title: string
  visible: boolean
  onClose: () => void
  onDone: () => void
  children: ReactNode
}

/** The site that a cookie is for. */
export interface CookieSite {
  address: string
  /** Begins with a dot, so that subdomains get the cookie, too. Without a domain, only this host does. */
  domain?: string
}

/** A web page within the app. */
export interface WebPageProps {
  address: string
  /** Scripts that run in every page of the view: before its content loads, and after. */
  scriptAtStart?: string
  scriptAtEnd?: string
  /** Decides on each navigation by a link or a script. `isFrame` is set if only a frame would navigate. */
  mayOpen: (address: string, isFrame?: boolean) => boolean
  /** Called with the address of each page in the view. Not in browsers, which can't tell for other sites. */
  onPage?: (address: string) => void
  /** Decides whether the address of a new window opens in the view. Without it, all do. */
  onNewWindow?: (address: string) => boolean
  /** Called when a page posts a message. `sender` is the address of the page or of its site. */
  onMessage: (text: string, sender: string) => void
  onStage: (stage: LoadStage) => void
  /** Whether a server's own error page shows. Otherwise, it counts as failed. */
  showsErrorPage?: (address: string) => boolean
  settings?: WebPageSettings
  ref?: Ref<WebPageHandle>
}
/** Part of a third-party page, such as a video. */
export interface EmbeddedPageProps {
  address: string
  title?: string
  /** Called when a link in it is opened. Not in browsers, which open the link themselves. */
  onLeave: (address: string) => void
  /** Its size before scaling, and the scale. */
  style: {width: number; height: number; transform: [{scale: number}]; transformOrigin: string}
}
/** "loading" means that the first part has arrived. */
export type LoadStage = 'requested' | 'loading' | 'loaded' | 'failed'

export interface WebPageHandle {
  /** Goes to the previous page. Returns false if there is none. */
  goBack: () => boolean
}

/** Further settings for a phone's web view. */
export type WebPageSettings = Pick<
  WebViewProps,
  | 'allowsFullscreenVideo'
  | 'allowsInlineMediaPlayback'
  | 'allowsPictureInPictureMediaPlayback'
  | 'cacheEnabled'
  | 'cacheMode'
  | 'javaScriptCanOpenWindowsAutomatically'
  | 'textZoom'
  | 'webviewDebuggingEnabled'
>

/** The part of app.config.ts that the app reads. */
export interface BuildConfig {
  version: string
  extra?: {settings?: Record<string, string>; linkHosts?: string[]}
}

/** A PDF viewer that shows one page at a time. */
export interface PagedDocumentProps {
  address: string
  /** Reports the download's progress. Not every server sends the total `length`. */
  onProgress: (bytes: number, length: number) => void
  onCount: (pages: number) => void
  onPage: (page: number) => void
  onFail: () => void
}

export interface InertProps {
  when: boolean
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

export interface PagerProps {
  /** The index of the page that shows. */
  shown: number
  onShow: (page: number) => void
  children: ReactNode[]
}
