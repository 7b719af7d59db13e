import type {FieldProps} from './Field'
import {OneChoice} from './OneChoice'

interface Props extends FieldProps {
  /** Missing until it was answered. */
  value?: boolean | null
  onChange: (isYes: boolean) => void
}

export const YesOrNo = (props: Props) => (
  <OneChoice {...props} options={[true, false]} text={isYes => (isYes ? 'Yes' : 'No')} look="line" />
)
