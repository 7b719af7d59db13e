import {Picker} from '#/ui/form/Picker'
import {LocationIcon} from '#/ui/icons'
import {THEME_COLORS} from '#/ui/theme'
import {LocationSVGIcon} from './LocationSVGIcon'
import type {ProfileFieldProps} from './OptionFields'
import {type City, useSignUpCities} from './useSignUpCities'

/** A picker for a city, whose options are paged and searched by the server. */
export function CityPicker({field, answers, known, disabled, onAnswer}: ProfileFieldProps) {
  const {cities, nearby, search} = useSignUpCities(known)
  return (
    <Picker
      label={field.placeholder}
      options={cities}
      text={city => city.city_name}
      group={({group}) => group}
      search={search}
      nothingFound="No Result Found"
      suggested={{
        title: 'My current location',
        icon: <LocationIcon size={24} color={THEME_COLORS.PURPLE_6} />,
        options: nearby,
      }}
      icon={<LocationSVGIcon />}
      // The answer has all fields of the chosen city.
      value={answers.find(answer => answer.field === field.name) as City | undefined}
      onChange={city => onAnswer({...city, field: field.name})}
      disabled={disabled}
    />
  )
}
