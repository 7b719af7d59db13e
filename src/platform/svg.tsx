import type {ComponentType, PropsWithChildren} from 'react'
import {Defs as PhoneDefs} from 'react-native-svg'

export {Circle, G, LinearGradient, Path, RadialGradient, Rect, Stop, Svg} from 'react-native-svg'
/** Its own type refuses the children that it is for. */
export const Defs = PhoneDefs as unknown as ComponentType<PropsWithChildren>
