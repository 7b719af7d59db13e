/*
 * Shows a product on a randomly coloured gradient and decides what a press does. Products flagged
 * with `learn_dashboard` first go through an enrolment request and then open in the learning web
 * view; the others open their page straight away. The enrolment runs through `useSubmission`,
 * whose busy state puts a spinner on the card.
 */
import {useNavigation} from '@react-navigation/native'
import {LinearGradient} from 'expo-linear-gradient'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {isSet} from '#/core/records'
import {useStudent} from '#/core/useStudent'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import {AppCommonServices} from '#/services/AppCommonServices'
import type {ProductRecord} from '#/services/Product'
import {useSubmission} from '#/ui/form/useSubmission'
import {endProblem, showProblem} from '#/ui/notices'
import {COLORS, THEME_COLORS} from '#/ui/theme'
import {pageAt} from '../MenuRow'
import {ProductCard} from './ProductCard'
import {reportTap} from './reportTap'

/**
 * Shared by the calls that show and end the notice, so that a successful attempt ends the message
 * left by a failed one.
 */
const NOT_OPENED = 'The course could not be opened. Please try again.'

const PRODUCT_CARD_BACKGROUNDS = [
  [COLORS.COLOR_YELLOW_4_40, COLORS.COLOR_YELLOW_4],
  [THEME_COLORS.PURPLE_12_40, THEME_COLORS.PURPLE_12],
  [COLORS.COLOR_LIGHT_RED_2_40, COLORS.COLOR_LIGHT_RED_2],
  [COLORS.COLOR_GREEN_12_40, COLORS.COLOR_GREEN_12],
  [COLORS.COLOR_BLUE_32_40, COLORS.COLOR_BLUE_32],
  [COLORS.COLOR_PINK_01_40, COLORS.COLOR_PINK_01],
] as const

/**
 * `Math.random()` stays below 1, so with six pairs the index runs from 0 to 5: 0.99 * 6 is 5.94,
 * which is floored to 5.
 */
const getRandomBackground = () =>
  PRODUCT_CARD_BACKGROUNDS[Math.floor(Math.random() * PRODUCT_CARD_BACKGROUNDS.length)] ??
  PRODUCT_CARD_BACKGROUNDS[0]

interface OtherProductsCardProps {
  item: ProductRecord
  product_type: 'recommended' | 'other_purchased'
  /** Called when the student has been enrolled in a course. */
  onRefresh?: () => void
}

/** The card of a product. Opening a course of the learning site also enrols the student in it. */
export function OtherProductsCard({item, product_type, onRefresh}: OtherProductsCardProps) {
  const navigation = useNavigation()
  const user = useStudent()
  // The function itself is passed, not its result, so React calls it only for the initial state.
  // The colours then stay the same through later renders.
  const [background] = useState(getRandomBackground)
  const enrolment = useSubmission(undefined, {form: `enrolment in ${item.mapped_entity_id}`})

  const enrol = () =>
    enrolment.run(async () => {
      if (!user) return
      try {
        await AppCommonServices.getLearnPurchaseProduct({
          spg_id: item.mapped_entity_id,
          user_email: user.email,
          user_name: user.name,
          user_phone_number: user.mobile_number,
        })
      } catch {
        // The request may end after the student has moved on, so the notice depends on `isHere`.
        // Returning from here skips the refresh and the navigation.
        if (enrolment.isHere()) showProblem(NOT_OPENED)
        return
      }
      endProblem(NOT_OPENED)
      // Not tied to `isHere`: the enrolment has gone through, so the lists are out of date
      // wherever the student is now. Only the navigation below would disturb them elsewhere.
      onRefresh?.()
      if (enrolment.isHere())
        navToScreen(navigation, APP_SCREENS.COMMON_WEBVIEW_STACK, NAV_ACTION.NAVIGATE, {
          screen: APP_SCREENS.LEARN_WEBVIEW,
          params: {url: item.next_url},
        })
    })

  function open() {
    reportTap(product_type, item.id)
    if (isSet(item.learn_dashboard)) return enrol()
    // `||` also skips empty strings, so a `cta_url` of '' falls back to `landing_url`.
    const [screen, params] = pageAt(item.cta_url || item.landing_url || '')
    navToScreen(navigation, screen, NAV_ACTION.NAVIGATE, params)
  }

  return (
    <LinearGradient colors={background} style={styles.ground}>
      <ProductCard
        heading={item.display_name ?? item.title}
        description={item.description}
        cta={item.custom_cta ?? item.cta_label ?? 'Explore'}
        ctaStyle={WHITE}
        onPress={open}
        isBusy={enrolment.isBusy}
      />
    </LinearGradient>
  )
}

/**
 * `ProductCard` uses `color` for the label and the spinner, and the other two for the pill.
 */
const WHITE = {
  backgroundColor: THEME_COLORS.WHITE_COLOR,
  borderColor: THEME_COLORS.WHITE_COLOR,
  color: THEME_COLORS.DARK_MAIN,
}

const styles = StyleSheet.create({ground: {borderRadius: 10}})
