import type {ComponentType, PropsWithChildren} from 'react'
import {Defs as PhoneDefs} from 'react-native-svg'

export {Circle, G, LinearGradient, Path, RadialGradient, Rect, Stop, Svg} from 'react-native-svg'
/** The package's type lacks `children`. */
export const Defs = PhoneDefs as unknown as ComponentType<PropsWithChildren>
