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

/** Milliseconds. A report without the device's address is better than none. */
const IP_LIMIT = 1000

/** What a tap on a row does. The search service is told what was typed and taken, and learns from it. */
export function useOpenRow(text: string, page_source?: string) {
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const user = useStudent()
  const opening = useRef<SearchRow>(undefined)

  async function report({url, type, ranking, class: kind}: SearchRow) {
    if (!text) return
    const ip = await BaseCommonService.getIPAddress(IP_LIMIT)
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
      // Who taps it again only waits for its page.
      const {title, url} = opening.current ?? {}
      if (title !== row.title || url !== row.url) void report(row)
      opening.current = row
      await DeepLinkHandler.HandleInitialUrl(row.url, navigation)
      if (opening.current === row) opening.current = undefined
    },
    ask(row: SearchRow) {
      // The second tap of two comes while the question's page is moving in.
      if (!navigation.isFocused()) return
      void report(row)
      navToScreen(navigation, APP_SCREENS.MY_QNA_START, NAV_ACTION.NAVIGATE, {
        screen: APP_SCREENS.MY_QNA_ASK,
        params: {questionText: text},
      })
    },
  }
}
