import {type ReactNode, useEffect, useEffectEvent} from 'react'
import {Modal, StyleSheet, View} from 'react-native'
import {onBack} from '#/platform/back'
import {useInsets} from '#/ui/insets'

interface NoticeProps {
  visible: boolean
  onHide: () => void
  /** Milliseconds until it goes by itself. */
  lasts: number
  children: ReactNode
}

/** A short message at the foot of the screen, whatever part of the screen it belongs to. */
export function Notice({visible, onHide, lasts, children}: NoticeProps) {
  const insets = useInsets()

  const hide = useEffectEvent(() => {
    onHide()
    return true
  })
  useEffect(() => {
    if (!visible) return
    const timer = setTimeout(hide, lasts)
    const stopListening = onBack(hide)
    return () => {
      clearTimeout(timer)
      stopListening()
    }
  }, [visible, lasts])

  return (
    <Modal
      transparent
      visible={visible}
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onHide}
    >
      <View
        style={[styles.screen, {paddingBottom: insets.bottom + 16}]}
        onStartShouldSetResponder={() => true}
        onResponderRelease={onHide}
      >
        <View accessibilityRole="alert" accessibilityLiveRegion="polite">
          {children}
        </View>
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({screen: {flex: 1, justifyContent: 'flex-end', paddingHorizontal: 12}})
