import type {ReactNode} from 'react'

/**
 * Whether a modal that is `wanted` may open now. Only iPhones need the queue (see modalQueue.ios.tsx). Pass "animated"
 * for a modal that the system closes with an animation.
 */
export const useModalQueue = (wanted: boolean, _closing?: 'animated') => wanted

/** Wraps the content of a modal, so that it can open a modal of its own. */
export const ModalContent = ({children}: {children?: ReactNode}) => children
