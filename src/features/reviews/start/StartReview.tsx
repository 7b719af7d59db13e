import {StyleSheet, View} from 'react-native'
import {useVisitor} from '#/core/useVisitor'
import {HeaderNavigation} from '#/navigation/HeaderNavigation'
import {perParams} from '#/navigation/perParams'
import type {ScreenProps} from '#/navigation/routes'
import {FormFrame} from '#/ui/form/FormFrame'
import {useSubmission} from '#/ui/form/useSubmission'
import {COLORS, THEME_COLORS} from '#/ui/theme'
import {guidelinesData} from '../reviewData'
import {BannerContent} from './BannerContent'
import {InfoSlider} from './InfoSlider'
import {StartReviewInputs} from './StartReviewInputs'

const PAGE = 'write_review_choose_college'

/** Takes the college, the course and the year that the review is about. */
function ReviewStart({route}: ScreenProps<'StartReview'>) {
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
        <StartReviewInputs start={route.params} submission={submission} />
        <View style={styles.rule} />
        <InfoSlider
          data={guidelinesData}
          heading="Do’s & don’ts guidelines to consider while writing a review"
        />
      </View>
    </FormFrame>
  )
}
export const StartReview = perParams(ReviewStart)

const CORNER = 16

const styles = StyleSheet.create({
  page: {backgroundColor: THEME_COLORS.PURPLE_6},
  content: {padding: 0},
  panel: {
    flexGrow: 1,
    // Overlaps the banner, which then shows behind the rounded corners.
    marginTop: -CORNER,
    gap: 24,
    padding: 24,
    borderTopLeftRadius: CORNER,
    borderTopRightRadius: CORNER,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
  },
  rule: {height: 1, backgroundColor: THEME_COLORS.PURPLE_2},
})
