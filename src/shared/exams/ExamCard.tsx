import {StyleSheet, View} from 'react-native'
import type {Exam} from '#/services/Exam'
import type {FilterItem} from '#/services/ListingServices'
import {Bookmark} from '#/shared/bookmarks/Bookmark'
import {useAppDispatch} from '#/store/hooks'
import {cardBox} from '#/ui/cardBox'
import {cardTexts} from '#/ui/cardTexts'
import {BROCHURE_SENT, DownloadBrochureCta} from '#/ui/DownloadBrochureCta'
import {useSubmission} from '#/ui/form/useSubmission'
import {showNotice, showProblem} from '#/ui/notices'
import {Picture} from '#/ui/Picture'
import {TapArea} from '#/ui/TapArea'
import {Text} from '#/ui/Text'
import {TitleText} from '#/ui/TitleText'
import {DefaultExamSVGIcon} from './DefaultExamSVGIcon'
import {examFacts} from './examFacts'
import {mailExamGuide} from './mailExamGuide'

interface ExamCardProps {
  exam: Exam
  /** The chosen sort order. */
  sorting?: FilterItem
  isSaved: boolean
  onSave: (exam: Exam) => void
  onOpen: (url?: string) => void
}

export function ExamCard({exam, sorting, isSaved, onSave, onOpen}: ExamCardProps) {
  const dispatch = useAppDispatch()
  const brochure = useSubmission(undefined, {form: `brochure of exam ${exam.exam_id}`})
  const {exam_name, short_name} = exam
  const name = [short_name, exam_name].filter(Boolean).join(' - ') || 'Exam'
  const facts = examFacts(exam, sorting)

  const sendBrochure = () =>
    brochure.run(async () => {
      if (await dispatch(mailExamGuide(exam))) showNotice(BROCHURE_SENT)
      else showProblem('The brochure could not be sent to you. Please try again.')
    })

  return (
    <View style={styles.card}>
      <TapArea onPress={() => onOpen(exam.url)} style={styles.page}>
        <View style={styles.header}>
          <Picture uri={exam.logo} style={styles.logo} fallback={<DefaultExamSVGIcon />} />
          <TitleText text={name} style={styles.name} onPress={() => onOpen(exam.url)} />
          <Bookmark name={name} isSaved={isSaved} onPress={() => onSave(exam)} style={styles.bookmark} />
        </View>

        {facts.length > 0 && (
          <View style={styles.facts}>
            {facts.map(({label, value}) => (
              <View key={label} style={styles.fact}>
                <Text style={cardTexts.label}>{label}</Text>
                <Text style={cardTexts.fact} numberOfLines={3}>
                  {value}
                </Text>
              </View>
            ))}
          </View>
        )}
      </TapArea>

      <DownloadBrochureCta
        of={name}
        onClick={sendBrochure}
        isActive
        isBusy={brochure.isBusy}
        containerStyle={styles.brochure}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  card: {...cardBox, padding: 12, gap: 12},
  page: {gap: 12},
  header: {flexDirection: 'row', alignItems: 'flex-start', gap: 10},
  logo: {width: 42, height: 42, borderRadius: 6},
  // Centred beside the logo. A name that is higher than the logo starts at its top.
  name: {flex: 1, alignSelf: 'center'},
  // Aligns the icon with the card's other contents, in spite of the button's padding.
  bookmark: {margin: -10, marginStart: -20},
  facts: {flexDirection: 'row', flexWrap: 'wrap', rowGap: 10},
  fact: {width: '50%', paddingEnd: 8},
  brochure: {marginHorizontal: 0, marginVertical: 0},
})
