import {useNavigation} from '@react-navigation/native'
import {useRef} from 'react'
import {PLATFORM} from '#/core/flags'
import {useStudent} from '#/core/useStudent'
import {DeepLinkHandler} from '#/navigation/DeepLinkHandler'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import {BaseCommonService, type SearchRow} from '#/services/BaseCommonService'
import {postSearchReport} from '#/store/baseCommon'
import {useAppDispatch} from '#/store/hooks'

/** After that, the report is sent without the device's IP address. */
const IP_TIMEOUT_MS = 1000

/** Opens the pressed row, and reports the text and the row to the search service, which learns from them. */
export function useOpenRow(text: string, page_source?: string) {
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const user = useStudent()
  const opening = useRef<SearchRow>(undefined)

  async function report({url, type, ranking, class: kind}: SearchRow) {
    if (!text) return
    const ip = await BaseCommonService.getIPAddress(IP_TIMEOUT_MS)
    await dispatch(
      postSearchReport({
        uid: user?.id,
        ip: ip ?? null,
        device: PLATFORM,
        add_question_status: kind === 'add-question' ? 1 : 0,
        query: text,
        destination_page: url || undefined,
        destination_type: type || undefined,
        ranking: ranking || undefined,
        source_page: page_source || undefined,
      }),
    )
  }

  return {
    async open(row: SearchRow) {
      // Ignores another tap on the row while its page is loading. Otherwise it would be reported again.
      const last = opening.current
      if (last && last.title === row.title && last.url === row.url) return
      opening.current = row
      void report(row)
      await DeepLinkHandler.HandleInitialUrl(row.url, navigation)
      if (opening.current === row) opening.current = undefined
    },
    ask(row: SearchRow) {
      // Ignores the second half of a double tap, which arrives during the transition to the question form.
      if (!navigation.isFocused()) return
      void report(row)
      navToScreen(navigation, APP_SCREENS.MY_QNA_START, NAV_ACTION.NAVIGATE, {
        screen: APP_SCREENS.MY_QNA_ASK,
        params: {questionText: text},
      })
    },
  }
}
