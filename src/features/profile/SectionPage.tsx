import type {ReactNode} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {AppBase} from '#/ui/AppBase'
import {framedBox} from '#/ui/cardBox'
import {Skeleton, Skeletons} from '#/ui/Skeleton'
import {TopBar} from '#/ui/TopBar'

/** The page of a section, with all its entries. */
export const SectionPage = ({title, children}: {title: string; children: ReactNode}) => (
  <AppBase showTopStatusBar showBottomStatusBar>
    <TopBar title={title} />
    <ScrollView contentContainerStyle={styles.content}>{children}</ScrollView>
  </AppBase>
)

/** The frame of an entry. */
export const EntryCard = ({children}: {children: ReactNode}) => <View style={styles.card}>{children}</View>

/** Placeholders while the entries load. */
export const EntryCardsLoading = ({count = 3}: {count?: number}) => (
  <Skeletons style={{minHeight: count * CARD_HEIGHT}}>
    {Array.from({length: count}, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they have no other
      <View key={index} style={styles.card}>
        <Skeleton width="90%" height={20} />
        <Skeleton width="70%" height={20} />
        <Skeleton width="70%" height={40} />
      </View>
    ))}
  </Skeletons>
)

const CARD_HEIGHT = 134

const styles = StyleSheet.create({
  content: {padding: 16, paddingBottom: 40},
  card: {
    ...framedBox,
    gap: 8,
    marginTop: 12,
    padding: 12,
  },
})
