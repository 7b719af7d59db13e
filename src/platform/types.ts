/**
 * The types that a module shares with its browser twin. They can't stand in the module: when the twins are checked,
 * the module's name means the twin.
 */
import type {ComponentType, ReactNode} from 'react'
import type {ImageStyle, StyleProp, ViewStyle} from 'react-native'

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

export type Properties = Record<string, unknown>

export interface RemoteImageProps {
  uri: string
  /** What a screen reader says. A picture without one is only decoration. */
  label?: string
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

/** Asks for a day. Days are texts: "2026-03-01". */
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
