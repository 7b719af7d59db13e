import type {FieldProps} from './Field'
import {OneChoice} from './OneChoice'

interface Props extends FieldProps {
  /** Absent until there is an answer. */
  value?: boolean | null
  onChange: (isYes: boolean) => void
}

export const YesOrNo = (props: Props) => (
  <OneChoice {...props} options={[true, false]} text={isYes => (isYes ? 'Yes' : 'No')} look="line" />
)
