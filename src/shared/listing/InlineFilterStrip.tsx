import {LinearGradient} from 'expo-linear-gradient'
import {memo} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import type {FilterGroup, FilterItem} from '#/services/ListingServices'
import {CloseIcon, FilterIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

interface InlineFilterStripProps {
  group: FilterGroup
  onSelect: (item: FilterItem) => void
  onViewAll: () => void
}

const PER_LINE = 5

/** The options of one filter between the rows of a listing. A press applies one at once. */
export const InlineFilterStrip = memo(function InlineFilterStrip({
  group: {type, data},
  onSelect,
  onViewAll,
}: InlineFilterStripProps) {
  const lines = Array.from({length: Math.ceil(data.length / PER_LINE)}, (_, line) =>
    data.slice(line * PER_LINE, (line + 1) * PER_LINE),
  )

  return (
    <LinearGradient
      colors={['#EDF5D5', '#EDF5D5', '#D5F2F5']}
      locations={[0, 0.51, 1]}
      start={LEFT}
      end={RIGHT}
    >
      <View style={styles.header}>
        <FilterIcon size={16} />
        <CustomText fontSize={14} lineHeight={20} fontFamily={FONTS.POPPINS_MEDIUM} style={styles.title}>
          Filter by {type.replace('_', ' ')}
        </CustomText>
        <PressableFade
          onPress={onViewAll}
          hitSlop={14}
          accessibilityLabel={`View all: ${type.replace('_', ' ')}`}
        >
          <CustomText fontFamily={FONTS.POPPINS_MEDIUM} color={THEME_COLORS.PURPLE_MAIN}>
            View All
          </CustomText>
        </PressableFade>
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.options}>
        <View>
          {lines.map(line => (
            <View key={line[0]?.id} style={styles.line}>
              {line.map(item => (
                <Option key={item.id} item={item} onPress={() => onSelect(item)} />
              ))}
            </View>
          ))}
        </View>
      </ScrollView>
    </LinearGradient>
  )
})

function Option({item: {value, is_selected}, onPress}: {item: FilterItem; onPress: () => void}) {
  const name = value.charAt(0).toUpperCase() + value.slice(1)
  return (
    <PressableFade
      onPress={onPress}
      accessibilityState={{selected: is_selected}}
      accessibilityLabel={is_selected ? `Remove ${name}` : name}
      style={styles.target}
    >
      <View style={[styles.option, is_selected && styles.chosen]}>
        <CustomText color={is_selected ? THEME_COLORS.WHITE_COLOR : THEME_COLORS.BLACK_5}>{name}</CustomText>
        {is_selected && <CloseIcon size={12} strokeWidth={2.5} color={THEME_COLORS.WHITE_COLOR} />}
      </View>
    </PressableFade>
  )
}

const LEFT = {x: 0, y: 0.5}
const RIGHT = {x: 1, y: 0.5}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingTop: 15,
    paddingBottom: 4,
  },
  title: {flex: 1, color: THEME_COLORS.DARK_MAIN},
  options: {paddingHorizontal: 16, paddingBottom: 10},
  line: {flexDirection: 'row', gap: 10},
  // The touch target is higher than the option in it.
  target: {minWidth: 44, minHeight: 44, justifyContent: 'center'},
  option: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 10,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: THEME_COLORS.DARK_2,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
  },
  chosen: {borderColor: THEME_COLORS.PURPLE_MAIN, backgroundColor: THEME_COLORS.PURPLE_MAIN},
})
