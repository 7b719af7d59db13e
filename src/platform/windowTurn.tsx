import type {ReactNode} from 'react'

/** Whether a window that is wanted may open now: any number of them can lie over each other. */
export const useWindowTurn = (wanted: boolean) => wanted

/** Around the content of a window. */
export const WindowContent = ({children}: {children?: ReactNode}) => children
