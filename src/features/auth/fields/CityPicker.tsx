import {Picker} from '#/ui/form/Picker'
import {LocationIcon} from '#/ui/icons'
import {THEME_COLORS} from '#/ui/theme'
import {LocationSVGIcon} from './LocationSVGIcon'
import type {ProfileFieldProps} from './OptionFields'
import {type City, useSignUpCities} from './useSignUpCities'

/** All cities of the country, which the server knows page by page. */
export function CityPicker({field, answers, known, disabled, onAnswer}: ProfileFieldProps) {
  const {cities, nearby = [], find} = useSignUpCities(known)
  return (
    <Picker
      label={field.placeholder}
      options={cities}
      text={city => city.city_name}
      group={({group}) => group}
      search={find}
      nothingFound="No Result Found"
      suggested={{
        title: 'My current location',
        icon: <LocationIcon size={24} color={THEME_COLORS.PURPLE_6} />,
        options: nearby,
      }}
      icon={<LocationSVGIcon />}
      // An answer keeps all of its city.
      value={answers.find(answer => answer.field === field.name) as City | undefined}
      onChange={city => onAnswer({...city, field: field.name})}
      disabled={disabled}
    />
  )
}
