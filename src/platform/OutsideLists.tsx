import type {ReactNode} from 'react'

/** Around what is no part of the list that it was opened from. Phones know that of every window. */
export const OutsideLists = ({children}: {children?: ReactNode}) => children
