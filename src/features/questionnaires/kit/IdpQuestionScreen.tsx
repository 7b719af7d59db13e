import {type ReactNode, useEffect, useRef} from 'react'
import {type ScrollView, StyleSheet, View} from 'react-native'
import {FormScroll} from '#/ui/form/FormScroll'
import {CustomText, Heading1, Heading3} from '#/ui/Text'
import {COLORS} from '#/ui/theme'

interface Props {
  heading: string
  subheading?: string
  /** What keeps the student from going on. */
  refusal?: string
  /** How often an option too many was tapped. */
  refusedTaps: number
  children: ReactNode
}

/** The page of a step. */
export function IdpQuestionScreen({heading, subheading, refusal, refusedTaps, children}: Props) {
  const page = useRef<ScrollView>(null)
  // The lines stand at the top, and what the student has pressed may be far below.
  useEffect(() => {
    if (refusal || refusedTaps) page.current?.scrollTo({y: 0, animated: true})
  }, [refusal, refusedTaps])

  return (
    <FormScroll ref={page} contentContainerStyle={styles.page}>
      <Heading1 text={heading} />
      {!!subheading && <Heading3 text={subheading} style={styles.subheading} />}
      {!!refusal && <ErrorLine text={refusal} />}
      {refusedTaps > 0 && <ErrorLine text="*Cannot select more options" />}
      {children}
    </FormScroll>
  )
}

export const ErrorLine = ({text}: {text: string}) => (
  <View style={styles.error}>
    <CustomText role="alert" style={styles.errorText}>
      {text}
    </CustomText>
  </View>
)

const styles = StyleSheet.create({
  // The last options can be scrolled clear of the button that floats over the page.
  page: {paddingHorizontal: 24, paddingBottom: 150},
  subheading: {marginVertical: 16},
  error: {
    alignSelf: 'flex-start',
    marginTop: 15,
    marginBottom: 20,
    padding: 4,
    borderRadius: 6,
    backgroundColor: 'rgba(236, 25, 25, 0.09)',
  },
  errorText: {fontSize: 12, lineHeight: 18, fontWeight: '700', color: COLORS.COLOR_RED_21},
})
