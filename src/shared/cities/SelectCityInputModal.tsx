import type {LocationOption} from '#/services/EditProfileService'
import type {FieldProps} from '#/ui/form/Field'
import {ManyPicker} from '#/ui/form/ManyPicker'
import {hasSameId} from '#/ui/form/options'
import {Picker} from '#/ui/form/Picker'
import {type CityQuery, useProfileCities} from './useProfileCities'

interface SelectCityInputModalProps extends FieldProps {
  label: string
  /** A city from the profile may have no other fields than these. */
  value?: Pick<LocationOption, 'id' | 'loc_string'> | null
  onChange: (city: LocationOption) => void
  /** The city as the server writes it, if `value` shows another text. */
  current_location?: string
}

/** Picks one of all cities that the server knows. */
export function SelectCityInputModal({
  value,
  onChange,
  current_location,
  ...field
}: SelectCityInputModalProps) {
  const cities = useProfileCities({current_location: current_location ?? value?.loc_string})
  return <Picker {...field} {...cities} value={value && {name: '', ...value}} onChange={onChange} />
}

interface SelectCitiesInputModalProps extends FieldProps {
  label: string
  value: LocationOption[]
  onChange: (cities: LocationOption[]) => void
  /** The form's own parameters of the request. */
  query?: CityQuery
}

/** Picks several cities. */
export const SelectCitiesInputModal = ({query, ...field}: SelectCitiesInputModalProps) => (
  <ManyPicker {...field} {...useProfileCities({query})} isSame={isSameCity} chipText={nameOf} />
)

/** Leaves out the state and the country, which the list shows. */
const nameOf = ({name, city_name, loc_string}: LocationOption) => name || city_name || loc_string || ''

/** Compares other ids if one has no `city_id`, which saved cities may lack. */
const isSameCity = (one: LocationOption, other: LocationOption) =>
  one.city_id != null && other.city_id != null
    ? Number(one.city_id) === Number(other.city_id)
    : hasSameId(one, other)
