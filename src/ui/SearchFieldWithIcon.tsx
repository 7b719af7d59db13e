import type {ComponentType} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {type DrawingProps, SearchIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {TextInput} from '#/ui/TextInput'
import {COLORS, THEME_COLORS} from '#/ui/theme'

interface SearchFieldWithIconProps {
  /** Completes the placeholder: "Search …". */
  placeholder?: string
  onTextChange?: (text: string) => void
  /** If false, the field is a button that looks like a field. */
  isActive?: boolean
  onClick?: () => void
  /** Replaces the magnifier. */
  Icon?: ComponentType<DrawingProps>
  onIconClick?: () => void
  iconLabel?: string
  containerStyle?: StyleProp<ViewStyle>
}

export function SearchFieldWithIcon({
  placeholder,
  onTextChange,
  isActive = true,
  onClick,
  Icon,
  onIconClick,
  iconLabel = 'Back',
  containerStyle,
}: SearchFieldWithIconProps) {
  const hint = placeholder ? `Search ${placeholder}..` : 'Search..'
  const icon = Icon ? <Icon /> : <SearchIcon size={18} />

  if (!isActive)
    return (
      <PressableFade
        onPress={() => onClick?.()}
        accessibilityLabel={hint}
        style={[styles.field, containerStyle]}
      >
        {icon}
        <CustomText style={styles.hint} numberOfLines={1}>
          {hint}
        </CustomText>
      </PressableFade>
    )

  return (
    <View style={[styles.field, containerStyle]}>
      {onIconClick ? (
        <PressableFade onPress={onIconClick} accessibilityLabel={iconLabel} hitSlop={14}>
          {icon}
        </PressableFade>
      ) : (
        icon
      )}
      <TextInput
        placeholder={hint}
        placeholderTextColor={THEME_COLORS.DARK_4}
        accessibilityLabel={hint}
        onChangeText={onTextChange}
        onPress={onClick}
        autoCorrect={false}
        returnKeyType="search"
        style={styles.input}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  field: {
    height: 42,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: THEME_COLORS.PURPLE_2,
    backgroundColor: COLORS.WHITE_COLOR,
  },
  hint: {flex: 1, fontSize: 14, lineHeight: 20, color: THEME_COLORS.DARK_4},
  input: {flex: 1, height: '100%'},
})
