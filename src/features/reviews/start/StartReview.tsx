import {StyleSheet, View} from 'react-native'
import {useVisitor} from '#/core/useVisitor'
import {HeaderNavigation} from '#/navigation/HeaderNavigation'
import type {ScreenProps} from '#/navigation/routes'
import {FormFrame} from '#/ui/form/FormFrame'
import {useSubmission} from '#/ui/form/useSubmission'
import {COLORS, THEME_COLORS} from '#/ui/theme'
import {guidelinesData} from '../reviewData'
import {BannerContent} from './BannerContent'
import {InfoSlider} from './InfoSlider'
import {StartReviewInputs} from './StartReviewInputs'

const PAGE = 'write_review_choose_college'

/** Asks what the review is about. */
export function StartReview({route}: ScreenProps<'StartReview'>) {
  const {college_id, course_id} = route.params
  const submission = useSubmission(undefined, {form: 'start of a review'})
  useVisitor(PAGE)

  return (
    <FormFrame
      statusBgColor={THEME_COLORS.PURPLE_6}
      barStyle="light-content"
      style={styles.page}
      contentStyle={styles.content}
      header={<HeaderNavigation color={COLORS.WHITE_COLOR} searchIcon page_source={PAGE} />}
      isBusy={submission.isBusy}
    >
      <BannerContent />
      <View style={styles.panel}>
        {/* A link that comes while the page is open begins it anew. */}
        <StartReviewInputs key={`${college_id} ${course_id}`} start={route.params} submission={submission} />
        <View style={styles.rule} />
        <InfoSlider
          data={guidelinesData}
          heading="Do’s & don’ts guidelines to consider while writing a review"
        />
      </View>
    </FormFrame>
  )
}

const CORNER = 16

const styles = StyleSheet.create({
  page: {backgroundColor: THEME_COLORS.PURPLE_6},
  content: {padding: 0},
  panel: {
    flexGrow: 1,
    // Its corners lie on the banner.
    marginTop: -CORNER,
    gap: 24,
    padding: 24,
    borderTopLeftRadius: CORNER,
    borderTopRightRadius: CORNER,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
  },
  rule: {height: 1, backgroundColor: THEME_COLORS.PURPLE_2},
})
