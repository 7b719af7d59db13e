import {UserAuthService} from '#/core/loginStore'
import {recordingServer} from '#/services/recordingServer'
import {createAppStore} from '../appStore'
import {getElibraryFilterData, getElibraryListingData} from '../elibrary'
import {aboutStudent} from './aboutStudent'

const server = recordingServer()
const listing = aboutStudent(getElibraryListingData)
const filters = aboutStudent(getElibraryFilterData)
const sent = (part: string) => server.requests.filter(({address}) => address.includes(part))

test('a listing that opens before the home page loads the shortlist once, and works without it after a failure', async () => {
  await UserAuthService.saveUserDetails({id: 7})
  let record = {status: 500, body: {}}
  server.answer = ({address}) => (address.includes('/entity/shortlist') ? record : {})
  const {dispatch} = createAppStore()
  await dispatch(listing({limit: 15}))
  expect(sent('ebooks/listing')[0]?.address).not.toContain('shortlisted')

  record = {status: 200, body: {data: {response_json: {indian_college: [3, 4]}}}}
  await Promise.all([dispatch(listing({limit: 15})), dispatch(filters({limit: 15}))])
  await dispatch(listing({limit: 15, page: 2}))
  expect(sent('/entity/shortlist')).toHaveLength(2)
  for (const {address} of [...sent('ebooks/listing').slice(1), ...sent('ebook-filter')])
    expect(address).toContain('shortlisted_indian_colleges=3%2C4')
  expect(sent('ebook')).toHaveLength(4)
})
