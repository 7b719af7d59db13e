/**
 * The types that a module shares with its browser twin. They can't stand in the module: when the twins are checked,
 * the module's name means the twin.
 */
import type {ComponentType, ReactNode, Ref} from 'react'
import type {ImageStyle, StyleProp, TextStyle, ViewStyle} from 'react-native'
import type {WebViewProps} from 'react-native-webview'

/** A file on the device, as a picker names it. */
export interface PickedFile {
  uri: string
  name: string
  /** A MIME type. */
  type: string
  size?: number
}

export interface Shared {
  title: string
  message: string
  url: string
}

/** What a student has granted to the app at Google. */
export interface GoogleGrant {
  email?: string
  /** For the backend to reach the calendar with. Google may refuse it. */
  code?: string
}

export type Properties = Record<string, unknown>

export interface RemoteImageProps {
  uri: string
  /** What a screen reader says. A picture without one is only decoration. */
  label?: string
  /** Shows all of the picture, even if that doesn't fill its place. */
  isWhole?: boolean
  /** In line with the texts around it, where it doesn't fill its place. */
  isAtStart?: boolean
  onError?: () => void
  style?: StyleProp<ImageStyle>
}

/** A kind of notification that an Android user can switch on and off in the phone's settings. */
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

/** A message of the app's inbox. Whoever writes one may leave out anything. */
export interface InboxMessage {
  wzrk_id?: string
  /** What Android knows it by. */
  id?: string
  /** What an iPhone knows it by. */
  _id?: string
  isRead?: boolean
  /** In seconds. */
  date?: number | string
  /** The app shows the first. */
  msg?: {content?: InboxContent[] | null} | null
}
interface InboxContent {
  title?: {text?: string}
  message?: {text?: string}
  /** Beside the message, and within it. */
  icon?: {url?: string}
  media?: {url?: string}
  action?: {url?: InboxLink | null; links?: ({text?: string; url?: InboxLink | null} | null)[] | null} | null
}
type InboxLink = Partial<Record<'android' | 'ios', {text?: string} | null>>

/** A link that led the user to the app, perhaps by way of the store. */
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
  /** Reports the request with its answer's status and content type. One that is never stopped isn't reported. */
  stop: (status: number, contentType?: string) => void
}

/** Asks for a day. Days are texts: "2026-03-01". A browser may also hand over `NO_DAY`, or one beyond the limits. */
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
  /** For the browser's own text. */
  textStyle?: StyleProp<TextStyle>
  /** What the field looks like where the device brings only the picker. */
  children: ReactNode
  /** Holds the picker where the device doesn't open a window for it. */
  Window: ComponentType<DayWindowProps>
}
export interface DayWindowProps {
  title: string
  visible: boolean
  onClose: () => void
  onDone: () => void
  children: ReactNode
}

/** The site whose pages get a cookie. */
export interface CookieSite {
  address: string
  /** Begins with a dot, so that the site's neighbours get it too. Without one, only this very host does. */
  domain?: string
}

/** A page of the web within the app. */
export interface WebPageProps {
  address: string
  /** Scripts for every page that the view shows: before its content comes, and when it is there. */
  scriptAtStart?: string
  scriptAtEnd?: string
  /** Asked before a link, a form or a script leads elsewhere; `isFrame` if only a part of the page would go there. */
  mayOpen: (address: string, isFrame?: boolean) => boolean
  /** The page wants a window of its own for this address. Without a listener it opens in the view. */
  onNewWindow?: (address: string) => void
  /** A page has posted a text. The sender is its address, or at least its site's. */
  onMessage: (text: string, sender: string) => void
  onStage: (stage: LoadStage) => void
  settings?: WebPageSettings
  ref?: Ref<WebPageHandle>
}
/** A piece of somebody else's page, such as a video, within the app's own. */
export interface EmbeddedPageProps {
  address: string
  title?: string
  /** A link in it leads elsewhere. A browser leaves that to the piece itself. */
  onLeave: (address: string) => void
  /** Its size, and how much smaller it is drawn. */
  style: {width: number; height: number; transform: [{scale: number}]; transformOrigin: string}
}
/** asked: on its way. coming: its first part is there. failed: nothing will come any more. */
export type LoadStage = 'asked' | 'coming' | 'there' | 'failed'

export interface WebPageHandle {
  /** To the page before, and whether there was one. */
  goBack: () => boolean
}

/** What a phone's web view can be told. */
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

/** The part of app.config.ts that the app itself reads. */
export interface BuildConfig {
  version: string
  extra?: {settings?: Record<string, string>; linkHosts?: string[]}
}

/** A PDF to read, one page at a time. */
export interface PagedDocumentProps {
  address: string
  /** More of it has come. Not every server tells the whole length. */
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
