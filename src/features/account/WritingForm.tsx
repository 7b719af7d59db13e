import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {BottomButtons} from '#/ui/BottomButtons'
import {FormFrame} from '#/ui/form/FormFrame'
import {TextArea} from '#/ui/form/TextArea'
import type {useSubmission} from '#/ui/form/useSubmission'
import {CustomText, Heading2} from '#/ui/Text'
import {TopBar} from '#/ui/TopBar'
import {TryAgain} from '#/ui/TryAgain'

const MOST = 500

interface WritingFormProps {
  title?: string
  heading: string
  note?: string
  label: string
  placeholder: string
  text: string
  setText: (text: string) => void
  /** So many characters make a text. */
  least: number
  /** For a page that wants a reason: it says so before anything was typed, and has room for more. */
  asksAtOnce?: boolean
  button: string
  onSubmit: () => void
  submission: Pick<ReturnType<typeof useSubmission>, 'isBusy' | 'problem'>
  /** Sends a text again that was lost on the way. */
  onRetry: () => void
  children?: ReactNode
}

/** A page that takes a few sentences of the student. They stay until they have arrived. */
export function WritingForm({
  title,
  heading,
  note,
  label,
  placeholder,
  text,
  setText,
  least,
  asksAtOnce = false,
  button,
  onSubmit,
  submission: {isBusy, problem},
  onRetry,
  children,
}: WritingFormProps) {
  const isShort = text.length < least
  const isRight = !isShort && text.length <= MOST
  return (
    <FormFrame
      header={<TopBar title={title} />}
      isBusy={isBusy}
      footer={
        <>
          {problem && isRight && <TryAgain message={problem} onPress={onRetry} style={styles.lost} />}
          <BottomButtons
            submitButtonText={button}
            onSubmit={onSubmit}
            isDisabled={!isRight}
            look="purple"
            inFrame
          />
        </>
      }
    >
      <Heading2 text={heading} />
      {note && (
        <CustomText fontSize={14} lineHeight={22} style={styles.note}>
          {note}
        </CustomText>
      )}
      <TextArea
        label={label}
        placeholder={placeholder}
        limit={MOST}
        numberOfLines={asksAtOnce ? 8 : 5}
        hasRedFrame={!asksAtOnce && text !== '' && !isRight}
        contextMenuHidden
        value={text}
        onChangeText={setText}
        error={isShort && (asksAtOnce || text !== '') && `Minimum ${least} characters required*`}
      />
      {children}
    </FormFrame>
  )
}

const styles = StyleSheet.create({
  lost: {marginBottom: 12},
  note: {marginTop: 8, marginBottom: 20},
})
