/*
 * Lays out a form around a single text area, with a heading, an optional note and a submit button
 * in the footer. The text and the submission state belong to the caller; the form only derives
 * from them whether the length is acceptable. That one result controls the button, the retry
 * notice and the error styling.
 */
import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {BottomButtons} from '#/ui/BottomButtons'
import {FormFrame} from '#/ui/form/FormFrame'
import {TextArea} from '#/ui/form/TextArea'
import type {useSubmission} from '#/ui/form/useSubmission'
import {CustomText, Heading2} from '#/ui/Text'
import {TopBar} from '#/ui/TopBar'
import {TryAgain} from '#/ui/TryAgain'

const MAX_LENGTH = 500

interface WritingFormProps {
  title?: string
  heading: string
  note?: string
  label: string
  placeholder: string
  text: string
  setText: (text: string) => void
  /**
   * The lowest length accepted, inclusive. It has to be at most `MAX_LENGTH`, or no text could
   * ever be submitted.
   */
  minLength: number
  /** Shows the minimum length before anything is typed, and makes the field taller. */
  requiresReason?: boolean
  button: string
  onSubmit: () => void
  submission: Pick<ReturnType<typeof useSubmission>, 'isBusy' | 'problem'>
  children?: ReactNode
}

/** The layout of a form with one text field. */
export function WritingForm({
  title,
  heading,
  note,
  label,
  placeholder,
  text,
  setText,
  minLength,
  requiresReason = false,
  button,
  onSubmit,
  submission: {isBusy, problem},
  children,
}: WritingFormProps) {
  // Counts the raw string, so spaces and line breaks add to the length.
  const isShort = text.length < minLength
  // With a minimum of 20, lengths 20 to 500 are valid, while 19 and 501 are not. The retry notice
  // in the footer calls `onSubmit` directly, past the disabled button, so it too is shown only
  // while the text is valid.
  const isValid = !isShort && text.length <= MAX_LENGTH
  return (
    <FormFrame
      header={<TopBar title={title} />}
      isBusy={isBusy}
      footer={
        <>
          {problem && isValid && <TryAgain message={problem} onPress={onSubmit} style={styles.problem} />}
          <BottomButtons
            submitButtonText={button}
            onSubmit={onSubmit}
            isDisabled={!isValid}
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
        limit={MAX_LENGTH}
        numberOfLines={requiresReason ? 8 : 5}
        hasRedFrame={!requiresReason && text !== '' && !isValid}
        contextMenuHidden
        value={text}
        onChangeText={setText}
        error={isShort && (requiresReason || text !== '') && `Minimum ${minLength} characters required*`}
      />
      {children}
    </FormFrame>
  )
}

const styles = StyleSheet.create({
  problem: {marginBottom: 12},
  note: {marginTop: 8, marginBottom: 20},
})
