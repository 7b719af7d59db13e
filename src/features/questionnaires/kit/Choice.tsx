import {memo, type ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {textOf} from '#/core/records'
import type {IdpOption} from '#/services/IdpService'
import {PressableFade} from '#/ui/PressableFade'

export type Label = 'name' | 'short_name' | 'exam_short_name' | 'value'

/** Returns the first of these fields that an option has. */
export const labelOf = (option: IdpOption, ...names: Label[]) =>
  names.map(name => textOf(option[name])).find(Boolean) ?? ''

/** Shows a list of options. A tap renders only those that change, since a slow phone would freeze with hundreds. */
export const Each = ({
  options,
  children,
}: {
  options: IdpOption[]
  children: (option: IdpOption) => ReactNode
}) => options.map(option => <One key={option.id} option={option} show={children} />)

const One = memo(function One({option, show}: {option: IdpOption; show: (option: IdpOption) => ReactNode}) {
  return show(option)
})

interface ChoiceProps {
  option: IdpOption
  label: string
  onPress: (option: IdpOption) => void
  isSingle?: boolean
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** The pressable part of every option, with its accessibility role and state. */
export const Choice = ({option, label, onPress, isSingle, style, children}: ChoiceProps) => (
  <PressableFade
    accessibilityRole={isSingle ? 'radio' : 'checkbox'}
    accessibilityLabel={label}
    accessibilityState={{checked: !!option.selected}}
    activeOpacity={0.8}
    hitSlop={4}
    onPress={() => onPress(option)}
    style={style}
  >
    {children}
  </PressableFade>
)
