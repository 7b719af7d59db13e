import {useFocusEffect, useNavigation} from '@react-navigation/native'
import {useCallback, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {useVisitor} from '#/core/useVisitor'
import {HeaderNavigation} from '#/navigation/HeaderNavigation'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import {useBackButton} from '#/navigation/useBackButton'
import {BottomButtons} from '#/ui/BottomButtons'
import {FormFrame} from '#/ui/form/FormFrame'
import {useSubmission} from '#/ui/form/useSubmission'
import {Loaded} from '#/ui/Loaded'
import {CustomText} from '#/ui/Text'
import {COLORS, THEME_COLORS} from '#/ui/theme'
import {ReviewStep} from '../ReviewStep'
import {LEAST, problemIn} from './screenData'
import {SECTIONS} from './sections'
import {useReviewDraft} from './useReviewDraft'
import {WriteReviewBody} from './WriteReviewBody'
import {WriteReviewSkeleton} from './WriteReviewSkeleton'

/** Takes a review, one section after the other. */
export function WriteReview({route}: ScreenProps<'WriteReview'>) {
  const {review_id, screen} = route.params
  return <ReviewStep reviewId={review_id}>{id => <ReviewEditor reviewId={id} screen={screen} />}</ReviewStep>
}

interface ReviewEditorProps {
  reviewId: number | string
  screen?: string
}

function ReviewEditor({reviewId, screen}: ReviewEditorProps) {
  const navigation = useNavigation()
  const currentScreen = Math.max(
    0,
    SECTIONS.findIndex(({key}) => key === screen),
  )
  const section = SECTIONS[currentScreen] ?? SECTIONS[0]
  const isLast = currentScreen === SECTIONS.length - 1
  const {request, screenData, change, save, isSaveLost, drop} = useReviewDraft(reviewId)
  const {run, isHere, isBusy} = useSubmission()
  const [errorMessage, setErrorMessage] = useState('')
  /** The section whose text was changed since it was opened: only that one counts its letters. */
  const [edited, setEdited] = useState<string>()
  useVisitor(section.page_name)
  useSwipeOff()

  const show = (position: number) => {
    setEdited(undefined)
    navToScreen(navigation, APP_SCREENS.WRITE_REVIEW, NAV_ACTION.NAVIGATE, {
      screen: SECTIONS[position]?.key,
      review_id: reviewId,
    })
  }
  const back = () => {
    // While the last save runs, the page can't be touched either.
    if (isBusy) return
    if (currentScreen > 0) show(currentScreen - 1)
    else navigation.goBack()
  }
  useBackButton(back)

  const next = () => {
    if (!screenData) return
    const problem = problemIn(section, screenData)
    setErrorMessage(problem ?? '')
    if (problem) return
    if (isLast) return run(finish)
    void save()
    show(currentScreen + 1)
  }
  /** What comes next hands the review in, so all of it has to be there. */
  const finish = async () => {
    if (!(await save())) return setErrorMessage('Something went wrong')
    if (isHere())
      navToScreen(navigation, APP_SCREENS.VERIFIED_REVIEW, NAV_ACTION.NAVIGATE, {review_id: reviewId})
  }

  const length = screenData?.[section.text].length ?? 0
  const isCounting = section.isDescribed && edited === section.key && length > 0 && length < LEAST

  return (
    <FormFrame
      page={section.key}
      isBusy={isBusy}
      contentStyle={styles.content}
      header={
        <HeaderNavigation
          color={COLORS.BLACK_COLOR}
          title={request.data?.collegeName}
          searchIcon
          page_source={section.page_name}
          onBackPress={back}
        />
      }
      footer={
        screenData && (
          <View style={styles.footer}>
            <View style={styles.line}>
              <CustomText role="status">{isSaveLost && 'Not saved yet'}</CustomText>
              {isCounting && <CustomText>{`Characters remaining: ${LEAST - length}`}</CustomText>}
            </View>
            {errorMessage !== '' && (
              <CustomText role="alert" style={styles.problem}>
                {errorMessage}
              </CustomText>
            )}
            <BottomButtons submitButtonText="Next" onSubmit={next} inFrame containerStyle={styles.button} />
          </View>
        )
      }
    >
      <Loaded request={request} loader={<WriteReviewSkeleton />}>
        {() =>
          screenData && (
            <WriteReviewBody
              section={section}
              position={currentScreen}
              screenData={screenData}
              onChange={change}
              onEdit={() => setEdited(section.key)}
              errorMessage={errorMessage}
              setErrorMessage={setErrorMessage}
              onDiscard={drop}
            />
          )
        }
      </Loaded>
    </FormFrame>
  )
}

/** An iPhone's swipe from the edge would leave the whole review where "Back" shows the section before. */
function useSwipeOff() {
  const navigation = useNavigation()
  useFocusEffect(
    useCallback(() => {
      const stacks = [navigation, navigation.getParent()]
      const allowSwipe = (gestureEnabled: boolean) => {
        for (const stack of stacks) stack?.setOptions({gestureEnabled})
      }
      allowSwipe(false)
      return () => allowSwipe(true)
    }, [navigation]),
  )
}

const styles = StyleSheet.create({
  content: {paddingTop: 4, paddingHorizontal: 20},
  // As wide as the section above it.
  footer: {marginHorizontal: -4},
  line: {flexDirection: 'row', justifyContent: 'space-between', minHeight: 18},
  problem: {fontSize: 14, lineHeight: 20, textAlign: 'center', color: COLORS.COLOR_RED_13},
  button: {marginTop: 6, backgroundColor: THEME_COLORS.WHITE_COLOR},
})
