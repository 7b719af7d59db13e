import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {PressableFade} from '#/ui/PressableFade'
import {SavedSVGIcon, SaveIconSVGIcon} from './drawings'

export interface SaveCollegeBlockProps {
  status?: boolean
  /** While the promise it answers is open, the bookmark shows the new state; then it follows `status`. */
  onSelect: () => unknown
  /** What it saves, for screen readers. */
  name?: string
}

/** The bookmark in the corner of a card. */
export function SaveCollegeBlock({status = false, onSelect, name = 'college'}: SaveCollegeBlockProps) {
  const [expected, setExpected] = useState<boolean>()
  const isSaved = expected ?? status

  const toggle = () => {
    setExpected(!status)
    return Promise.resolve(onSelect()).finally(() => setExpected(undefined))
  }

  return (
    <PressableFade
      onPress={toggle}
      disabled={expected !== undefined}
      accessibilityLabel={isSaved ? `Remove ${name} from shortlist` : `Shortlist ${name}`}
      hitSlop={6}
      style={styles.corner}
    >
      {isSaved ? <SavedSVGIcon /> : <SaveIconSVGIcon />}
    </PressableFade>
  )
}

const styles = StyleSheet.create({corner: {position: 'absolute', top: 2, right: 2, padding: 8}})
