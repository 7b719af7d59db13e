import {getFees, getLocation, getMode} from './preferences'

const place = (id: number) => ({city_id: id, state_id: id + 1, country_id: 1})
const preferences = {
  mode: {indian_mode: {stream_14: 2, stream_5: 1}, abroad_mode: {stream_5: 3}},
  fees: {indian_fees: {stream_140: 100000, stream_14: 300000}, abroad_fees: {stream_1: '0-5'}},
  location: {indian_location: {stream_140: [place(7)], stream_14: [place(10), place(20)]}},
}

test('preferences are read by stream', () => {
  expect(getMode('indian', preferences, 5, 14)).toBe(2)
  expect(getMode('abroad', preferences, 5, 14)).toBe(3)
  expect(getFees('indian', preferences, 5, 14)).toBe(300000)
  expect(getFees('abroad', preferences)).toBe('0-5')
  expect(getLocation('indian', preferences, 5, 14)).toEqual({city: '10,20', state: '11,21', country: '1,1'})
})

test('missing preferences are undefined or empty', () => {
  expect(getMode('indian', null, 5, 14)).toBeUndefined()
  expect(getFees('indian', {}, 5, 14)).toBeUndefined()
  expect(getLocation('abroad', preferences, 5, 14)).toEqual({city: '', state: '', country: ''})
})
