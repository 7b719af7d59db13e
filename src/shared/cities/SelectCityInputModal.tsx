import type {LocationOption} from '#/services/EditProfileService'
import type {FieldProps} from '#/ui/form/Field'
import {ManyPicker} from '#/ui/form/ManyPicker'
import {hasSameId} from '#/ui/form/options'
import {Picker} from '#/ui/form/Picker'
import {type CityQuery, useProfileCities} from './useProfileCities'

interface SelectCityInputModalProps extends FieldProps {
  label: string
  /** A city that is known from elsewhere needs no more than these. */
  value?: Pick<LocationOption, 'id' | 'loc_string'> | null
  onChange: (city: LocationOption) => void
  /** Where that is, as the server writes it, if that isn't what shows. */
  current_location?: string
}

/** Where somebody lives, out of all cities that the server knows. */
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
  /** What the server wants to know besides. */
  query?: CityQuery
}

/** Any number of them. */
export const SelectCitiesInputModal = ({query, ...field}: SelectCitiesInputModalProps) => (
  <ManyPicker {...field} {...useProfileCities({query})} isSame={isSameCity} chipText={nameOf} />
)

/** Without the state and the country, which the list tells. */
const nameOf = ({name, city_name, loc_string}: LocationOption) => name || city_name || loc_string || ''

/** Cities that were saved before may lack the id that the list knows them by. */
const isSameCity = (one: LocationOption, other: LocationOption) =>
  one.city_id != null && other.city_id != null
    ? Number(one.city_id) === Number(other.city_id)
    : hasSameId(one, other)
