import {act, screen, waitFor} from '@testing-library/react-native'
import type {Campaign} from '#/services/BaseCommonService'
import type {ServerAnswer} from '#/services/recordingServer'
import {cardBackend, later, press, show} from '#/shared/testCards'
import {FeaturedCollegeBlock} from './FeaturedCollegeBlock'
import {useFeaturedColleges} from './useFeaturedColleges'

const backend = cardBackend()
const Featured = () => <FeaturedCollegeBlock {...useFeaturedColleges('data', {uid: 7})} />

describe('featured colleges', () => {
  const campaign: Campaign = {
    campaign_id: 1,
    form_name: 'Kaveri',
    btn_text: 'Apply',
    stream_level: [{level: 1, target_year: 2027, stream: 14, form_id: 9}],
  }

  test('applications show as sent once the server has accepted them, and are never sent twice', async () => {
    const forAnybody = {campaign_id: 2, form_name: 'Ganga', btn_text: 'APPLY', stream_level: []}
    backend.answers['user-dashboard-featured-college'] = {body: {data: [campaign, forAnybody]}}
    const showNext = show(<Featured />)

    backend.answers['tallimo-leads'] = {status: 500}
    await screen.findByText('Kaveri')
    press('Apply: Kaveri')
    await screen.findByText('Your application could not be sent. Please try again.')

    const slow = later<ServerAnswer>()
    backend.answers['tallimo-leads'] = slow.promise
    press('Apply: Kaveri')
    press('APPLY: Ganga')
    await waitFor(() => expect(backend.sent('tallimo-leads')).toHaveLength(3))
    expect(screen.queryByText('Applied')).toBeNull()
    await slow.end({status: 201})
    await waitFor(() => expect(screen.getAllByText('Applied')).toHaveLength(2))

    // Cards unmount and mount again while a list scrolls.
    showNext(null)
    showNext(<Featured />)
    await screen.findByText('Kaveri')
    press('Applied: Kaveri')
    press('Applied: Ganga')
    await act(() => backend.server.settled())
    expect(backend.sent('tallimo-leads')).toHaveLength(3)
  })

  test.each([
    [
      'other students',
      [{level: 1, target_year: 2027, stream: 3, form_id: 9}],
      'This college is looking for students of other streams.',
    ],
    ['no students', undefined, "This college isn't taking applications right now."],
  ])('a college that looks for %s says so, and gets no lead', async (_, stream_level, text) => {
    show(<FeaturedCollegeBlock campaigns={[{...campaign, stream_level}]} />)
    press('Apply: Kaveri')
    await screen.findByText(text)
    expect(backend.server.requests).toEqual([])
  })

  test.each([
    ['https://kaveri.example.com/apply', 1],
    ['javascript:alert(1)', 0],
    ['intent://scan', 0],
  ])('an outside page at %s opens %s times', (url, times) => {
    const open = jest.spyOn(globalThis, 'open').mockReturnValue(null)
    show(<FeaturedCollegeBlock campaigns={[{...campaign, external: true, url}]} />)
    press('Apply: Kaveri')
    expect(open).toHaveBeenCalledTimes(times)
    expect(screen.queryAllByText(/isn't taking applications/)).toHaveLength(1 - times)
    expect(backend.server.requests).toEqual([])
    open.mockRestore()
  })
})
