import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {Sheet} from '#/ui/Sheet'
import {isLowScreen} from '#/ui/scaling'
import {THEME_COLORS} from '#/ui/theme'
import {ChoiceList, ChoiceRows} from './ChoiceList'
import {GroupTitle, NothingFound} from './ChoiceRow'
import type {OptionProps} from './options'
import type {useOptionSheet} from './useOptionSheet'
import {OptionsLoading, OptionsLost, WithOptions} from './WithOptions'

/** The common props of `Picker` and `ManyPicker`. */
export interface OptionSheetProps<Option> extends OptionProps<Option> {
  label: string
  group?: (option: Option) => string | null | undefined
  /** Listed first. On low phones, a search hides them. */
  suggested?: {title: string; icon?: ReactNode; options: readonly Option[]}
  nothingFound?: string
  searchPlaceholder?: string
}

interface Props<Option> extends OptionSheetProps<Option> {
  sheet: ReturnType<typeof useOptionSheet<Option>>
  /** Shows between the search and the options. */
  above?: ReactNode
  footer?: ReactNode
  isChosen: (option: Option) => boolean
  onPress: (option: Option) => void
  isOneOfMany?: boolean
}

/** More options than that get a virtual list: a slow phone would take too long to render them all. */
const MANY = 40

/** The sheet of a picker. With a search or many options, its height is fixed. */
export function OptionSheet<Option>({
  sheet: {isOpen, close, search, list},
  label,
  suggested,
  nothingFound,
  searchPlaceholder,
  above,
  footer,
  ...choices
}: Props<Option>) {
  const {status, rows, retry, more, paging, lostSearch, result} = list
  const isTall = !!search || !!more || rows.length > MANY
  const showsOnlyResults = isLowScreen && !!search && search.value !== ''

  return (
    <Sheet
      visible={isOpen}
      onClose={close}
      // Removes the "*" of a mandatory field.
      title={label.replace(/\*$/, '').trim()}
      search={search && {...search, placeholder: searchPlaceholder}}
      height={isTall ? '92%' : undefined}
      footer={footer}
      backdropOpacity={0.2}
    >
      <View style={[styles.body, isTall && styles.tall]}>
        {!showsOnlyResults && above}
        {lostSearch && <OptionsLost onRetry={lostSearch} />}
        {isTall ? (
          <ChoiceList
            // What a search finds starts at its top.
            key={result}
            {...choices}
            options={status === 'ready' ? rows : []}
            style={styles.tall}
            contentContainerStyle={styles.end}
            ListHeaderComponent={
              suggested?.options.length && !showsOnlyResults ? (
                <View style={styles.suggested}>
                  <GroupTitle icon={suggested.icon} text={suggested.title} />
                  <ChoiceRows {...choices} options={suggested.options} group={undefined} />
                </View>
              ) : null
            }
            ListEmptyComponent={
              status === 'loading' ? (
                <OptionsLoading />
              ) : status === 'failed' ? (
                <OptionsLost onRetry={retry} />
              ) : (
                <NothingFound text={nothingFound} />
              )
            }
            onEndReached={more}
            ListFooterComponent={
              paging === 'loading' ? <OptionsLoading /> : paging && <OptionsLost onRetry={retry} />
            }
          />
        ) : (
          <WithOptions options={list}>
            {found =>
              found.length ? (
                <ChoiceRows {...choices} options={found} />
              ) : (
                <NothingFound text={nothingFound} />
              )
            }
          </WithOptions>
        )}
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  body: {paddingHorizontal: 24, paddingBottom: 24, gap: 12},
  tall: {flex: 1, paddingBottom: 0},
  end: {paddingBottom: 40},
  suggested: {borderBottomWidth: 1, borderColor: THEME_COLORS.DARK_MAIN, paddingBottom: 8, marginBottom: 4},
})
