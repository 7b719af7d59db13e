import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {failed} from '#/core/backend'
import {withTimeout} from '#/core/timing'
import {primaryStream} from '#/core/userParams'
import {handleExamQuestionCard} from '#/services/cta/handleCollegeCTA'
import {
  type QuestionCard,
  type QuestionCardBody,
  type QuestionCardOption,
  DiscoverCommonService as service,
} from '#/services/DiscoverCommonService'
import {ActionButton} from '#/ui/ActionButton'
import {useSubmission} from '#/ui/form/useSubmission'
import {showProblemUnless} from '#/ui/notices'
import {PressableFade} from '#/ui/PressableFade'
import {actuatedNormalizeHorizontal} from '#/ui/scaling'
import {CustomText, Heading2} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {QuestionCardSkeleton} from '../kit/skeletons'
import {useBlock, useDiscover, useDiscoverPage} from '../useDiscover'
import {AllOptionsSheet} from './AllOptionsSheet'
import {QuestionCardLoader} from './QuestionCardLoader'

/** The sections of the page with a question, and their names in the backend. */
const SECTIONS = {
  indian_college: {block: 'indianQuestionCard', interests: 'indian_colleges', interest_type: '5'},
  abroad_college: {block: 'abroadQuestionCard', interests: 'study_abroad', interest_type: '3'},
} as const
type Section = keyof typeof SECTIONS

/** The loader blocks the page until the next question has loaded, or until this timeout. */
const TIMEOUT_MS = 10_000

/** A question about the student's interests. Each answer changes the recommendations, so the page reloads. */
export function DashboardQuestionCard({type}: {type: Section}) {
  const {requestApiData} = useDiscoverPage()
  const {block, interests, interest_type} = SECTIONS[type]
  const {status, content: card} = useBlock(block)
  const user = useDiscover(page => page.user)
  const {run, isBusy} = useSubmission()
  const [isSaved, setSaved] = useState(false)
  const [answered, setAnswered] = useState(0)

  const submit = (answer: QuestionCardOption[]) =>
    run(async () => {
      setSaved(false)
      const value = answer.map(({id}) => id).join()
      if (card?.label === 'exams') await withTimeout(handleExamQuestionCard(user ?? null, value))
      const body: QuestionCardBody = {
        user_id: user?.id,
        section: type,
        card_name: card?.label,
        current_level: user?.education_level?.id,
        interest_type,
        stream: primaryStream(user, interests),
        // For locations, the server expects the whole records, with this flag.
        ...(card?.label === 'indian_location'
          ? {value: ' ', selected_locations: answer.map(place => ({...place, selected: false}))}
          : {value}),
      }
      const isDone = !failed(await service.postQuestionCardRepo(body))
      showProblemUnless(isDone, 'Your answer could not be saved. Please try again.')
      if (!isDone) return
      setSaved(true)
      setAnswered(count => count + 1)
      await withTimeout(requestApiData(), TIMEOUT_MS)
    })

  const question =
    status === 'loading' ? (
      <QuestionCardSkeleton />
    ) : (
      !!card?.options?.length && <Question key={`${answered} ${card.label}`} card={card} onSubmit={submit} />
    )
  return (
    <>
      {question && <View>{question}</View>}
      {isBusy && <QuestionCardLoader isSaved={isSaved} />}
    </>
  )
}

/** Questions with a single answer, which a tap submits. */
const SINGLE_CHOICES = ['stream', 'mode', 'fee']
/** The maximum number of options on the card. The sheet has all of them. */
const MAX_CHIPS = 8

interface QuestionProps {
  card: QuestionCard
  onSubmit: (answer: QuestionCardOption[]) => void
}

function Question({card: {label = '', title, options: all}, onSubmit}: QuestionProps) {
  const options = all ?? []
  const [ids, setIds] = useState<QuestionCardOption['id'][]>([])
  const [isOpen, setOpen] = useState(false)
  // In the order of the taps. Options that a reload has removed are left out.
  const chosen = ids.flatMap(id => options.find(option => option.id === id) ?? [])
  const isSingle = SINGLE_CHOICES.includes(label)

  const submit = (answer = chosen) => {
    if (answer.length === 0) return
    setOpen(false)
    onSubmit(answer)
  }
  const choose = (option: QuestionCardOption) => {
    if (isSingle) {
      setIds([option.id])
      return submit([option])
    }
    setIds(ids.includes(option.id) ? ids.filter(id => id !== option.id) : [...ids, option.id])
  }

  return (
    <View style={styles.panel}>
      <Heading2 text={title} textStyle={styles.title} />
      <View style={styles.chips}>
        {options.slice(0, MAX_CHIPS).map(option => (
          <Chip
            key={option.id}
            text={option.value}
            isChosen={chosen.includes(option)}
            onPress={() => choose(option)}
          />
        ))}
        {options.length > MAX_CHIPS && (
          <Chip text={`+${options.length - MAX_CHIPS} more`} onPress={() => setOpen(true)} />
        )}
      </View>
      {!isSingle && (
        <ActionButton label="Submit" isActive={chosen.length > 0} onClick={submit} style={styles.submit} />
      )}
      <AllOptionsSheet
        isOpen={isOpen}
        onClose={() => setOpen(false)}
        title={title}
        options={options}
        chosen={chosen}
        onChoose={choose}
        onSubmit={submit}
      />
    </View>
  )
}

interface ChipProps {
  text: string
  /** Undefined for "more", which isn't an option. */
  isChosen?: boolean
  onPress: () => void
}
const Chip = ({text, isChosen, onPress}: ChipProps) => (
  <PressableFade
    onPress={onPress}
    accessibilityRole={isChosen === undefined ? 'button' : 'checkbox'}
    aria-checked={isChosen}
    hitSlop={5}
    style={[styles.chip, isChosen && styles.chosen]}
  >
    <CustomText fontFamily={FONTS.POPPINS_MEDIUM} color={THEME_COLORS.DARK_5}>
      {text}
    </CustomText>
  </PressableFade>
)

const styles = StyleSheet.create({
  panel: {
    gap: 14,
    paddingVertical: 16,
    paddingHorizontal: actuatedNormalizeHorizontal(16),
    backgroundColor: COLORS.WHITE_COLOR,
  },
  title: {fontSize: 16, lineHeight: 22, textAlign: 'center'},
  chips: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 10},
  chip: {
    minHeight: 34,
    maxWidth: '100%',
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 17,
    borderWidth: 1,
    borderColor: THEME_COLORS.SECONDARY_BUTTON_BORDER_70,
    backgroundColor: COLORS.WHITE_COLOR,
  },
  chosen: {backgroundColor: THEME_COLORS.SECONDARY_BUTTON_BORDER_70},
  submit: {minHeight: 44},
})
