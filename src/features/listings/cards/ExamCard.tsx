/*
 * Shows one exam as a card with its name, bookmark, facts and brochure button. A tap on the
 * bookmark or the brochure button dispatches a thunk from `examActions`, whose boolean answer
 * becomes a notice through `tell`. Whether the exam is saved comes from `useSaved`, which looks at
 * this card's own last change first, then at the module-wide `confirmed` map, then at the record.
 * Both are tied to the record object and not to its id, so a new object for the same exam starts
 * from its own `shortlisted`.
 */
import {useState} from 'react'
import {ActivityIndicator, Pressable, StyleSheet, View} from 'react-native'
import {ShortlistNotice} from '#/features/listings/ShortlistNotice'
import type {FilterItem} from '#/services/ListingServices'
import {useAppDispatch} from '#/store/hooks'
import {Picture} from '#/ui/Picture'
import {PressableFade} from '#/ui/PressableFade'
import {Text} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import {BROCHURE_SENT} from './CollegeBrochure'
import {DownloadBrochureCta} from './DownloadBrochureCta'
import {DefaultExamSVGIcon, SavedSVGIcon, UnsaveSVGIcon} from './drawings'
import {mailExamGuide, saveExam} from './examActions'
import {factsOf} from './examFacts'
import type {ExamTuple} from './records'
import {TitleText} from './TitleText'
import {textStyles} from './textStyles'

export interface ExamCardProps {
  exams: ExamTuple
  /** The chosen sort order. */
  sorting?: FilterItem
  goToExams: (url?: string) => void
  /** After each tap on the bookmark. */
  hitShortlistingCallback?: (exam: ExamTuple) => unknown
}

export function ExamCard({exams: exam, sorting, goToExams, hitShortlistingCallback}: ExamCardProps) {
  const dispatch = useAppDispatch()
  const [isSaved, setSaved] = useSaved(exam)
  const [isSaving, setSaving] = useState(false)
  const [isSending, setSending] = useState(false)
  // Undefined until the first result. Hiding turns off `isShown` but keeps the message, so
  // ShortlistNotice stays mounted with its text.
  const [notice, setNotice] = useState<{message: string; isGood: boolean; isShown: boolean}>()
  const {exam_name, short_name} = exam
  // A missing or empty short name leaves the full name alone; "JEE" and "Joint Entrance
  // Examination" give "JEE - Joint Entrance Examination".
  const name = short_name ? `${short_name} - ${exam_name}` : exam_name
  const facts = factsOf(exam, sorting)

  // A failure replaces the given message, so callers can pass their success text without checking
  // the result first.
  const tell = (isGood: boolean, message: string) =>
    setNotice({message: isGood ? message : 'Something went wrong', isGood, isShown: true})

  const save = async () => {
    // Disables the bookmark until the answer is in, so a second tap can't start a competing save.
    setSaving(true)
    // The argument is the state that is wanted, not the present one: for a saved exam it is false.
    const isDone = await dispatch(saveExam(exam, !isSaved))
    setSaving(false)
    // The icon turns only after a yes. After a failure `isSaved` is unchanged, and the next tap
    // asks for the same thing again.
    if (isDone) setSaved(!isSaved)
    // `isSaved` is still the value from the render that was tapped, even after `setSaved`, so true
    // here means that the exam has just been taken out.
    tell(isDone, isSaved ? 'Exam removed from shortlist' : 'Exam Shortlisted! Find it in My Activity')
  }
  const toggle = () => {
    // With `myActivity` set nothing is posted from here. The callback runs in both cases, and
    // doesn't wait for the save to end.
    if (!exam.myActivity) void save()
    hitShortlistingCallback?.(exam)
  }
  const sendBrochure = async () => {
    setSending(true)
    const isDone = await dispatch(mailExamGuide(exam))
    setSending(false)
    tell(isDone, BROCHURE_SENT)
  }

  // The upper part opens the exam wherever it is tapped, but `accessible={false}` keeps it from
  // swallowing the title and bookmark as one element for screen readers. The brochure button
  // stands outside it, so its press doesn't open the exam.
  return (
    <View style={styles.card}>
      <Pressable accessible={false} tabIndex={-1} onPress={() => goToExams(exam.url)} style={styles.page}>
        <View style={styles.header}>
          <Picture uri={exam.logo} style={styles.logo} fallback={<DefaultExamSVGIcon />} />
          <TitleText text={name} textStyle={styles.name} onPress={() => goToExams(exam.url)} />
          <PressableFade
            onPress={toggle}
            disabled={isSaving}
            accessibilityLabel={isSaved ? `Remove ${name} from shortlist` : `Shortlist ${name}`}
            hitSlop={12}
            style={styles.bookmark}
          >
            {isSaving ? (
              <ActivityIndicator size="small" color={THEME_COLORS.PURPLE_MAIN} />
            ) : isSaved ? (
              <SavedSVGIcon />
            ) : (
              <UnsaveSVGIcon />
            )}
          </PressableFade>
        </View>

        {facts.length > 0 && (
          <View style={styles.facts}>
            {facts.map(({label, value}) => (
              <View key={label} style={styles.fact}>
                <Text style={textStyles.label}>{label}</Text>
                <Text style={textStyles.fact} numberOfLines={3}>
                  {value}
                </Text>
              </View>
            ))}
          </View>
        )}
      </Pressable>

      <DownloadBrochureCta
        onClick={sendBrochure}
        isActive
        isBusy={isSending}
        containerStyle={styles.brochure}
      />
      {notice && (
        <ShortlistNotice notice={notice} hideNotice={() => setNotice({...notice, isShown: false})} />
      )}
    </View>
  )
}

/**
 * What the server has confirmed since a record was read. A row that scrolls far away and comes back starts from here,
 * a list that was read anew from its fresh records.
 */
const confirmed = new WeakMap<ExamTuple, boolean>()

function useSaved(exam: ExamTuple) {
  // The change carries the record it was made for. If the same mounted card is given another exam,
  // the comparison below fails and the old answer is ignored.
  const [change, setChange] = useState<{exam: ExamTuple; isSaved: boolean}>()
  // `??` passes over null and undefined but not false, so a confirmed removal wins over a record
  // that still says `shortlisted: true`.
  const isSaved = change?.exam === exam ? change.isSaved : (confirmed.get(exam) ?? exam.shortlisted ?? false)
  const setSaved = (isSaved: boolean) => {
    // The map outlives the card but redraws nothing, so the state has to change as well.
    confirmed.set(exam, isSaved)
    setChange({exam, isSaved})
  }
  return [isSaved, setSaved] as const
}

/**
 * Each fact takes half the width, so five of them fill three rows.
 */
const styles = StyleSheet.create({
  card: {
    paddingVertical: 12,
    paddingHorizontal: 12,
    gap: 12,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: THEME_COLORS.PURPLE_2_70,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
    shadowColor: THEME_COLORS.CONTAINER_SHADOW_COLOR_PRIMARY,
    shadowOpacity: 0.5,
    shadowRadius: 8,
    shadowOffset: {width: 0, height: 2},
    elevation: 5,
  },
  page: {gap: 12},
  header: {flexDirection: 'row', alignItems: 'flex-start', gap: 10},
  logo: {width: 42, height: 42, borderRadius: 6},
  // Beside the middle of the logo, or from its top down if it's longer.
  name: {flex: 1, alignSelf: 'center'},
  bookmark: {width: 24, minHeight: 24, alignItems: 'center'},
  facts: {flexDirection: 'row', flexWrap: 'wrap', rowGap: 10},
  fact: {width: '50%', paddingEnd: 8},
  brochure: {marginHorizontal: 0, marginVertical: 0},
})
