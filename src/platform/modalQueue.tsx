import type {ReactNode} from 'react'

/**
 * Whether a modal that is wanted may open now: any number of them can lie over each other. One that the system itself
 * animates away says so.
 */
export const useModalQueue = (wanted: boolean, _leaving?: 'animated') => wanted

/** Around the content of a modal. */
export const ModalContent = ({children}: {children?: ReactNode}) => children
