import {MEDIA_URL} from '#/core/serviceUrls'
import type {IdpOption} from '#/services/IdpService'

const picture = (name: string) => `${MEDIA_URL}idp_icon/Medical/${name}.png`

/** Options that the server doesn't send, with the ids that it expects. */
export const degreeOptionsConstant: IdpOption[] = [
  {id: 1, name: 'MBBS/BDS', image: picture('MedIDP-MDP-MBBSBDS')},
  {
    id: 2,
    name: 'Health Sciences & Professional Courses',
    image: picture('MedIDP-MDP-Health%20Sciences'),
  },
  {id: 3, name: 'Both'},
]

export const counselling: IdpOption[] = [
  {id: 1, name: 'Yes'},
  {id: 0, name: 'No'},
]

export const location: IdpOption[] = [
  {id: 1, name: 'Only my Home state'},
  {id: 2, name: 'Open to PAN India, including home state and Nearby state'},
  {id: 3, name: 'Open to Study Abroad'},
]

export const collegePref: IdpOption[] = [
  {
    id: 101,
    name: 'Government College / Central Universities',
    short_name: 'Central',
    image: picture('MedIDP-CTP-GovtCollege'),
  },
  {id: 102, name: 'Private College', short_name: 'Private', image: picture('MedIDP-CTP-PvtCollege')},
  {
    id: 103,
    name: 'Deemed Universities',
    short_name: 'Deemed',
    image: picture('MedIDP-CTP-DeemedUniversity'),
  },
]
