import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {Fields} from '#/ui/form/Field'
import {HDotIndicator} from '#/ui/HDotIndicator'
import {Heading1} from '#/ui/Text'
import {TryAgain} from '#/ui/TryAgain'
import {AuthPage} from '../AuthPage'
import {LoginErrorBS} from '../LoginErrorBS'
import {SignUpCta} from '../SignUpCta'
import type {Submission} from './useSignUpSubmission'

interface Props {
  submission: Submission
  onBack?: () => void
  /** The position of this page in the sign-up. The index starts at 0. */
  step?: {index: number; count: number}
  heading: string
  children: ReactNode
  /** Shown right above the button. */
  consent?: ReactNode
  button: string
  isComplete: boolean
  onSubmit: () => void
  /** Retries a failed request, if that isn't the same as `onSubmit`. The form needn't be complete for it. */
  onRetry?: () => void
}

/** The layout of all forms of the sign-up. */
export function FormPage({
  submission: {isBusy, problem, error, startOver},
  onBack,
  step,
  heading,
  children,
  consent,
  button,
  isComplete,
  onSubmit,
  onRetry = isComplete ? onSubmit : undefined,
}: Props) {
  return (
    <AuthPage
      onBack={onBack}
      isBusy={isBusy}
      footer={
        <>
          {problem && onRetry && <TryAgain message={problem} onPress={onRetry} style={styles.problem} />}
          {consent}
          <SignUpCta label={button} isActive={isComplete && !isBusy} onClick={onSubmit} />
        </>
      }
    >
      {step && <HDotIndicator {...step} style={styles.steps} />}
      <Heading1 text={heading} style={styles.heading} />
      <Fields style={styles.questions}>{children}</Fields>
      <LoginErrorBS error={error} onClick={startOver} />
    </AuthPage>
  )
}

const styles = StyleSheet.create({
  steps: {marginTop: 16},
  heading: {marginTop: 16},
  questions: {marginTop: 24},
  problem: {marginBottom: 12},
})
