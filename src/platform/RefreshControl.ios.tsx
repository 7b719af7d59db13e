import {useState} from 'react'
import {RefreshControl as Native, type RefreshControlProps} from 'react-native'

/** Shows its spinner only after a pull: iPhones move the whole page for it, also when the page reloads by itself. */
export function RefreshControl({refreshing, onRefresh, ...props}: RefreshControlProps) {
  const [isPulled, setPulled] = useState(false)
  if (isPulled && !refreshing) setPulled(false)
  return (
    <Native
      {...props}
      refreshing={refreshing && isPulled}
      onRefresh={() => {
        setPulled(true)
        onRefresh?.()
      }}
    />
  )
}
