import {ActivityIndicator, StyleSheet, View} from 'react-native'
import {LocationIcon, NavBackArrowSVG} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {Heading2} from '#/ui/Text'
import {TryAgain} from '#/ui/TryAgain'
import {THEME_COLORS} from '#/ui/theme'
import {ChoiceList} from './ChoiceList'
import {ChoiceRow, GroupTitle, NothingFound} from './ChoiceRow'
import type {OptionSheetProps} from './optionSheet'
import {SearchField} from './SearchField'
import {useCities} from './useCities'

/** All cities of the country, which the server knows page by page. */
export function SingleSelectCitySheet({
  field,
  selectedFields,
  prefilledData,
  onItemSelect,
  onBackPress,
}: OptionSheetProps) {
  const {text, setText, nearby, groups, foundText, loadingPage, lost, retry, loadMore} =
    useCities(prefilledData)
  const answer = selectedFields?.find(given => given.field === field.name)
  const tryAgain = lost && <TryAgain message={lost.message} onPress={retry} style={styles.lost} />
  const spinner = <ActivityIndicator accessibilityLabel="Loading" color={THEME_COLORS.PRIMARY} />

  return (
    <View style={styles.sheet}>
      <View style={styles.header}>
        <PressableFade onPress={onBackPress} accessibilityLabel="Back" hitSlop={12}>
          <NavBackArrowSVG />
        </PressableFade>
        <Heading2 text={field.placeholder} style={styles.title} />
      </View>
      <SearchField value={text} onChangeText={setText} />
      {lost?.page === 1 && tryAgain}

      <ChoiceList
        // Other cities are read from the top.
        key={foundText}
        groups={groups ?? []}
        text={city => city.city_name}
        isChosen={city => city.id === answer?.id}
        onPress={onItemSelect}
        onEndReached={loadMore}
        style={[styles.list, loadingPage === 1 && styles.outdated]}
        contentContainerStyle={styles.end}
        ListHeaderComponent={
          nearby?.length ? (
            <View style={styles.nearby}>
              <View style={styles.nearbyTitle}>
                <View style={styles.pin}>
                  <LocationIcon size={24} color={THEME_COLORS.PURPLE_6} />
                </View>
                <GroupTitle text="My current location" />
              </View>
              {nearby.map(city => (
                <ChoiceRow
                  key={city.id}
                  text={city.city_name}
                  isChosen={city.id === answer?.id}
                  onPress={() => onItemSelect(city)}
                />
              ))}
            </View>
          ) : null
        }
        ListEmptyComponent={loadingPage ? spinner : lost ? null : <NothingFound text="No Result Found" />}
        ListFooterComponent={
          loadingPage && loadingPage > 1 ? spinner : lost && lost.page > 1 ? tryAgain : null
        }
      />
    </View>
  )
}

const styles = StyleSheet.create({
  sheet: {flex: 1, paddingHorizontal: 24},
  header: {flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 12},
  title: {flex: 1},
  lost: {marginTop: 12},
  list: {flex: 1, marginTop: 8},
  outdated: {opacity: 0.5},
  end: {paddingBottom: 40},
  nearby: {borderBottomWidth: 1, borderColor: THEME_COLORS.DARK_MAIN, paddingBottom: 8, marginBottom: 4},
  nearbyTitle: {flexDirection: 'row', alignItems: 'center', gap: 10},
  // Level with the title, which keeps more room above than below.
  pin: {marginTop: 8},
})
