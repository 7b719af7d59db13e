/*
 * Builds the profile tab from two sources: the student record held by the app, and a fuller
 * overview that is requested on focus and takes precedence once it arrives. The chosen profile
 * feeds the card at the top and decides whether the review row is offered. Separately,
 * `useEachVisit` runs the work tied to coming to the front and hands back the one flag that the
 * screen draws, the update row. The rating sheet is opened either from its menu row or by a route
 * parameter.
 */
import {useIsFocused} from '@react-navigation/native'
import {useEffect, useEffectEvent, useState} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {ClevertapEvents, pushEvent, setCleverTapProfile} from '#/core/analytics'
import type {UserDetailsRecord} from '#/core/loginStore'
import {ABOUT_US_URL, CONTACT_US_URL} from '#/core/serviceUrls'
import {useStudent} from '#/core/useStudent'
import {APP_SCREENS as S, type ScreenProps} from '#/navigation/routes'
import {BaseConfig} from '#/platform/BaseConfig'
import {appVersion} from '#/platform/device'
import {fetchLatestVersion} from '#/services/latestVersion'
import {DashboardHeader} from '#/shared/header/DashboardHeader'
import {fetchProfileOverview} from '#/store/editProfile'
import {useRequest} from '#/store/useRequest'
import {AppBase} from '#/ui/AppBase'
import {GradientLineSeparator} from '#/ui/GradientLineSeparator'
import {
  ActivityIcon,
  CollegeIcon,
  EditIcon,
  FeedbackIcon,
  InfoIcon,
  PhoneIcon,
  QuestionsIcon,
  SettingsIcon,
  StarIcon,
  UpdateIcon,
} from '#/ui/icons'
import {CustomText} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import {AiChatBanner} from './AiChatBanner'
import {MenuRow, type MenuRowProps, pageAt} from './MenuRow'
import {openStore} from './openStore'
import {ProfileCard} from './ProfileCard'
import {RatingSheet} from './RatingSheet'

/** The education level of the first year of college, from which on students can write reviews. */
const FIRST_YEAR = 17

/** The profile tab, with a menu of everything that concerns the student's account. */
export function UserProfileScreen({route}: ScreenProps<'UserProfile'>) {
  // May be undefined, so the code below has to work without a student.
  const user = useStudent()
  const hasUpdate = useEachVisit(user)
  const overview = useRequest(fetchProfileOverview, user && {user_id: user.id}, {onFocus: true})
  const [isRating, setRating] = useState(false)
  // Until the overview has an answer, or if that answer holds no profile, the stored record is
  // shown instead of an empty card.
  const profile = overview.data?.data?.response_json ?? user
  // `Number` accepts the id as a string or a number: '17' gives true, 16 gives false. With no
  // profile or level it yields NaN, and comparing NaN is false, so the review row stays hidden.
  const isStudying = Number(profile?.education_level?.id) >= FIRST_YEAR

  // Depends on the params object and not on the flag inside it. When a later navigation passes the
  // flag again, the new object runs the effect and reopens a sheet that was closed; the flag alone
  // would still be true and trigger nothing.
  useEffect(() => {
    if (route.params.openRatingPopup) setRating(true)
  }, [route.params])

  // An entry may be false, which leaves its row out: the map below passes false through, and React
  // draws nothing for it. Labels double as React keys, so they have to be unique. An entry has
  // either a `to` for navigation or an `onPress`.
  const menu: (MenuRowProps | false)[] = [
    {icon: EditIcon, label: 'Edit profile', to: [S.EDIT_PROFILE_STACK]},
    {icon: QuestionsIcon, label: 'My QnA', to: [S.MY_QNA_START]},
    isStudying && {icon: CollegeIcon, label: 'Write a college review', to: [S.START_REVIEW_STACK]},
    {icon: ActivityIcon, label: 'My activity', to: [S.MY_ACTIVITY_STACK, {screen: S.MY_ACTIVITY_SCREEN}]},
    {icon: FeedbackIcon, label: 'Send feedback', to: [S.USER_PROFILE_STACK, {screen: S.USER_FEEDBACK}]},
    {icon: StarIcon, label: 'Rate Us', onPress: () => setRating(true)},
    {icon: InfoIcon, label: 'About Us', to: pageAt(ABOUT_US_URL)},
    {icon: PhoneIcon, label: 'Contact Us', to: pageAt(CONTACT_US_URL)},
    {icon: SettingsIcon, label: 'Settings', to: [S.USER_PROFILE_STACK, {screen: S.SETTING_SCREEN}]},
  ]

  return (
    <AppBase showTopStatusBar statusBgColor={THEME_COLORS.PURPLE_2_5} bgColor={THEME_COLORS.PURPLE_2_5}>
      <DashboardHeader page_source="profile_drawer" />
      <ScrollView contentContainerStyle={styles.page}>
        <ProfileCard profile={profile} />
        {hasUpdate && (
          <MenuRow icon={UpdateIcon} label="App update available!" note="Update now" onPress={openStore} />
        )}
        <AiChatBanner />
        <View style={styles.menu}>{menu.map(row => row && <MenuRow key={row.label} {...row} />)}</View>
        <GradientLineSeparator width={80} />
        <CustomText style={styles.version}>
          Version {appVersion} {EXTENSION}
        </CustomText>
      </ScrollView>
      <RatingSheet visible={isRating} onClose={() => setRating(false)} />
    </AppBase>
  )
}

/** Marks test builds, to tell them from the one in the stores. */
const EXTENSION = BaseConfig.URL_DOMAIN_EXTENSION === '.com' ? '' : BaseConfig.URL_DOMAIN_EXTENSION

/**
 * On each visit, reports the page view, updates the student's CleverTap profile, and checks for updates. Returns
 * whether there is a newer version of the app.
 */
function useEachVisit(user?: UserDetailsRecord) {
  // Only ever set to true, so a later check that finds nothing doesn't take the update row away.
  const [hasUpdate, setUpdate] = useState(false)
  const isInFront = useIsFocused()
  // As an effect event it reads the latest `user` without being a dependency of the effect below.
  // If `user` were a dependency, every change to the record while the screen is in front would
  // count as another visit.
  const visit = useEffectEvent(() => {
    pushEvent(ClevertapEvents.page_viewed, {
      page_name: 'profile_drawer',
      domain: user?.domain_details?.name,
    })
    // Without a student the page view is still reported, with an undefined domain, but there is no
    // profile to send.
    if (user) setCleverTapProfile(user)
    fetchLatestVersion().then(latest => {
      if (latest) setUpdate(true)
    })
  })

  // Also runs when the screen loses focus, hence the condition. Each return to the front flips the
  // value to true again and counts as one visit.
  useEffect(() => {
    if (isInFront) visit()
  }, [isInFront])
  return hasUpdate
}

const styles = StyleSheet.create({
  page: {padding: 16, paddingBottom: 24, gap: 12},
  menu: {
    paddingHorizontal: 16,
    paddingBottom: 8,
    borderRadius: 12,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
  },
  version: {textAlign: 'center', color: THEME_COLORS.DARK_4},
})
