import {useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {isSet} from '#/core/records'
import {DiscoverCommonService as service} from '#/services/DiscoverCommonService'
import {useSubmission} from '#/ui/form/useSubmission'
import {HeartIcon, ThumbsUpIcon} from '#/ui/icons'
import {showNotice, showProblemUnless} from '#/ui/notices'
import {PressableFade} from '#/ui/PressableFade'
import {actuatedNormalizeHorizontal} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {useDiscover} from '../useDiscover'
import {FeedbackModal} from './FeedbackModal'

const THANKS = 'Thank you for your feedback'
const THANKS_MS = 3000

interface DashboardFeedbackBannerProps {
  /** The block's index in `block_feedback`. */
  index: number
}

/** Asks whether a block is relevant, as long as the server wants that. */
export function DashboardFeedbackBanner({index}: DashboardFeedbackBannerProps) {
  const user_id = useDiscover(({user}) => user?.id)
  const block = useDiscover(({user}) => user?.block_feedback?.[index])
  const [step, setStep] = useState<'question' | 'reasons' | 'thanks' | 'done'>('question')
  const {run, isBusy} = useSubmission()

  useEffect(() => {
    if (step !== 'thanks') return
    const timer = setTimeout(() => setStep('done'), THANKS_MS)
    return () => clearTimeout(timer)
  }, [step])

  if (step === 'thanks')
    return (
      <View style={[styles.banner, styles.thanks]}>
        <CustomText role="status" style={[styles.text, styles.thanksText]}>
          {THANKS}
        </CustomText>
        <HeartIcon size={28} color={COLORS.WHITE_COLOR} />
      </View>
    )
  if (step === 'done' || !block || !isSet(block.show_status)) return null

  const block_id = block.id
  const agree = () =>
    run(async () => {
      const {result} = await service.postDiscoverFeedbackRepo({user_id, block_id, feedback: 1})
      if (result === true) setStep('thanks')
      showProblemUnless(result === true, 'Your feedback could not be sent.')
    })

  return (
    <View style={styles.banner}>
      <View style={styles.question}>
        <CustomText style={styles.text}>Are these relevant for you?</CustomText>
        <View style={styles.answers}>
          <Answer text="Yes" onPress={agree} isBusy={isBusy} />
          <Answer text="No" onPress={() => setStep('reasons')} isBusy={isBusy} />
        </View>
      </View>
      <ThumbsUpIcon size={44} color={THEME_COLORS.PRIMARY} />
      {step === 'reasons' && (
        <FeedbackModal
          query={{user_id, block_id}}
          onClose={() => setStep('question')}
          onSent={() => {
            setStep('done')
            showNotice(THANKS)
          }}
        />
      )}
    </View>
  )
}

const Answer = ({text, onPress, isBusy}: {text: string; onPress: () => void; isBusy: boolean}) => (
  <PressableFade onPress={onPress} disabled={isBusy} hitSlop={6} style={styles.answer}>
    <CustomText fontFamily={FONTS.POPPINS_MEDIUM} color={THEME_COLORS.SECONDARY_BUTTON_TEXT}>
      {text}
    </CustomText>
  </PressableFade>
)

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: actuatedNormalizeHorizontal(16),
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: THEME_COLORS.SECONDARY_BUTTON_BORDER_70,
  },
  question: {flex: 1, gap: 10},
  text: {fontSize: 14, lineHeight: 20, fontFamily: FONTS.POPPINS_SEMI_BOLD, color: THEME_COLORS.DARK_MAIN},
  answers: {flexDirection: 'row', gap: 10},
  answer: {
    minWidth: 76,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    borderWidth: 1,
    borderColor: THEME_COLORS.SECONDARY_BUTTON_BORDER,
    backgroundColor: COLORS.WHITE_COLOR,
  },
  thanks: {backgroundColor: THEME_COLORS.GREEN_3_70},
  thanksText: {color: COLORS.WHITE_COLOR},
})
