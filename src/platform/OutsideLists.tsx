import type {ReactNode} from 'react'

/** Needed only in browsers: phones render a modal outside the list that opened it anyway. */
export const OutsideLists = ({children}: {children?: ReactNode}) => children
