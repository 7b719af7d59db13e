import type {ReactNode} from 'react'
import {clearShortlistData} from '#/store/exam'
import {useAppDispatch} from '#/store/hooks'
import {THEME_COLORS} from '#/ui/theme'
import {Notice} from './Notice'

interface BottomBrochureModalProps {
  message?: string
  icon?: ReactNode
  brochurePopUp: boolean
  setBrochurePopUp: (visible: boolean) => void
}

/** Says that something was done. */
export function BottomBrochureModal({
  message,
  icon,
  brochurePopUp,
  setBrochurePopUp,
}: BottomBrochureModalProps) {
  const dispatch = useAppDispatch()

  const hide = () => {
    setBrochurePopUp(false)
    // An exam's answer has then been told; a screen that opens later must not tell it again.
    dispatch(clearShortlistData())
  }

  return (
    <Notice
      visible={brochurePopUp}
      text={message || 'Brochure downloaded successfully'}
      icon={icon}
      onHide={hide}
      lasts={3000}
      style={{backgroundColor: THEME_COLORS.GREEN_3}}
    />
  )
}
