import {useNavigation} from '@react-navigation/native'
import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {BREVANT_BASE_URL} from '#/core/serviceUrls'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import {InfoIcon, ShareIcon} from '#/ui/icons'
import {PopUp} from '#/ui/PopUp'
import {PressableFade} from '#/ui/PressableFade'
import {shareLink} from '#/ui/shareLink'
import {CustomText} from '#/ui/Text'
import {COLORS, FONTS} from '#/ui/theme'

/** What sharing an answer needs to know of its question. */
export interface ShownQuestion {
  question_url?: string
  question_title?: string
  status?: string
}

function shareQuestion({question_url, question_title}: ShownQuestion) {
  const url = question_url ?? ''
  const title = question_title ?? ''
  const text = `🎉 Exciting news! ${title} solution revealed. Dive in & share! 🚀 ${url} Boost knowledge! 🌐 Explore Quillora: ${BREVANT_BASE_URL}/`
  void shareLink({title, message: text})
}

/** The menu of an answer: shares its question, or reports the answer. */
export function AnswerOptions({answerId, ...question}: ShownQuestion & {answerId: number}) {
  const navigation = useNavigation()
  const report = () =>
    navToScreen(navigation, APP_SCREENS.MY_QNA_REPORT, NAV_ACTION.NAVIGATE, {answer_id: answerId})

  return (
    <PopUp label="More options" style={styles.end}>
      {leaveFor => (
        <>
          {question.status === 'published' && (
            <Option
              label="Share"
              icon={<ShareIcon size={16} color={COLORS.WHITE_COLOR} />}
              onPress={() => leaveFor(() => shareQuestion(question))}
            />
          )}
          <Option
            label="Report"
            icon={<InfoIcon size={16} color={COLORS.WHITE_COLOR} />}
            onPress={() => leaveFor(report)}
          />
        </>
      )}
    </PopUp>
  )
}

interface OptionProps {
  label: string
  icon: ReactNode
  onPress: () => void
}

const Option = ({label, icon, onPress}: OptionProps) => (
  <PressableFade onPress={onPress} style={styles.option}>
    {icon}
    <CustomText style={styles.label}>{label}</CustomText>
  </PressableFade>
)

const styles = StyleSheet.create({
  end: {marginLeft: 'auto'},
  option: {flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44, paddingHorizontal: 16},
  label: {fontSize: 14, lineHeight: 20, fontFamily: FONTS.POPPINS_MEDIUM, color: COLORS.WHITE_COLOR},
})
