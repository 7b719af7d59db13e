import {useEffect, useRef} from 'react'
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native'
import {List, type ListRef} from './List'
import {PressableFade} from './PressableFade'
import {actuatedNormalizeHorizontal, actuatedNormalizeVertical} from './scaling'
import {CustomText} from './Text'
import {FONTS, THEME_COLORS} from './theme'

interface ActivityTabsProps {
  /** What each tab holds, by its label. A tab with nothing in it has no chip. */
  tabs: Record<string, {length: number}>
  selectedTab?: string
  setSelectedTab: (label: string) => void
  style?: StyleProp<ViewStyle>
  contentContainer?: StyleProp<ViewStyle>
  /** For a warm ground, where the chips stand close together. */
  isWarm?: true
}

/** A strip of tabs over lists. The chosen one stands in its middle, where there is room. */
export function ActivityTabs({
  tabs,
  selectedTab,
  setSelectedTab,
  style,
  contentContainer,
  isWarm,
}: ActivityTabsProps) {
  const list = useRef<ListRef<string>>(null)
  const labels = Object.keys(tabs).filter(label => (tabs[label]?.length ?? 0) > 0)
  const chosen = Math.max(0, labels.indexOf(selectedTab ?? ''))

  // Also when other tabs have come: the chosen one may stand elsewhere now.
  useEffect(() => {
    if (labels.length > chosen)
      list.current?.scrollToIndex({index: chosen, viewPosition: 0.5, animated: true})
  }, [chosen, labels.length])

  return (
    <View style={[styles.strip, isWarm && styles.warm, style]} role="tablist">
      <List
        ref={list}
        horizontal
        style={styles.list}
        data={labels}
        initialNumToRender={labels.length}
        keyExtractor={label => label}
        showsHorizontalScrollIndicator={false}
        ItemSeparatorComponent={isWarm ? undefined : Gap}
        contentContainerStyle={[contentContainer, !isWarm && styles.content]}
        onScrollToIndexFailed={() => {}}
        extraData={selectedTab}
        renderItem={({item: label}) => (
          <TabCard
            label={label}
            isChosen={label === selectedTab}
            onPress={() => setSelectedTab(label)}
            isWarm={isWarm}
          />
        )}
      />
    </View>
  )
}

interface TabCardProps {
  label: string
  isChosen: boolean
  onPress: () => void
  isWarm?: true
  labelStyle?: StyleProp<TextStyle>
}

/** For a row of few tabs that needn't scroll. */
export const TabCard = ({label, isChosen, onPress, isWarm, labelStyle}: TabCardProps) => (
  <PressableFade
    activeOpacity={0.8}
    onPress={onPress}
    accessibilityRole="tab"
    aria-selected={isChosen}
    hitSlop={{top: 8, bottom: 8}}
    style={[styles.card, isWarm && styles.warmCard, isChosen && (isWarm ? styles.warmChosen : styles.chosen)]}
  >
    <CustomText fontFamily={isChosen ? FONTS.POPPINS_SEMI_BOLD : FONTS.POPPINS_REGULAR} style={labelStyle}>
      {label}
    </CustomText>
  </PressableFade>
)

const Gap = () => <View style={styles.gap} />

const styles = StyleSheet.create({
  strip: {
    width: '100%',
    marginTop: 16,
    justifyContent: 'center',
    alignItems: 'flex-start',
    backgroundColor: THEME_COLORS.WHITE_COLOR,
  },
  // Else a browser makes it wider than the screen.
  list: {maxWidth: '100%'},
  content: {paddingLeft: 5},
  gap: {width: 8, height: 10},
  card: {
    paddingHorizontal: actuatedNormalizeHorizontal(12),
    paddingVertical: actuatedNormalizeVertical(4),
    borderWidth: 1,
    borderRadius: actuatedNormalizeVertical(8),
    borderColor: THEME_COLORS.WHITE_COLOR,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
  },
  warm: {marginTop: 0, backgroundColor: 'transparent'},
  warmCard: {borderColor: 'transparent', backgroundColor: 'transparent'},
  warmChosen: {
    borderColor: THEME_COLORS.SECONDARY_BUTTON_BORDER,
    backgroundColor: THEME_COLORS.SECONDARY_BUTTON_BACKGROUND,
    boxShadow: '0 1px 4px rgba(47, 45, 78, 0.12)',
  },
  chosen: {borderColor: THEME_COLORS.PURPLE_2, backgroundColor: THEME_COLORS.PURPLE_1},
})
