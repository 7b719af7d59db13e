import {type ReactNode, useLayoutEffect, useState} from 'react'

/**
 * Whether a modal that is `wanted` may open now. Only iPhones need the queue (see modalQueue.ios.tsx). Pass "animated"
 * for a modal that the system closes with an animation.
 */
export function useModalQueue(wanted: boolean, _closing?: 'animated') {
  // It opens after the page or the modal around it, since "Back" closes the newest first.
  const [isOpen, setOpen] = useState(false)
  useLayoutEffect(() => setOpen(wanted), [wanted])
  return wanted && isOpen
}

/** Wraps the content of a modal, so that it can open a modal of its own. */
export const ModalContent = ({children}: {children?: ReactNode}) => children
