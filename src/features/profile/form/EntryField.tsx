import {type ComponentType, useState} from 'react'
import {listOf} from '#/core/records'
import type {FieldQuery, FieldReply, Option, PickerRow} from '#/services/EditProfileService'
import {SelectCitiesInputModal} from '#/shared/cities/SelectCityInputModal'
import {type ScreenRequest, useRequest} from '#/store/useRequest'
import {Checkbox} from '#/ui/form/Checkbox'
import {DateField} from '#/ui/form/DateField'
import {ManyPicker} from '#/ui/form/ManyPicker'
import {OneChoice} from '#/ui/form/OneChoice'
import {hasSameId} from '#/ui/form/options'
import {Picker} from '#/ui/form/Picker'
import {TextField} from '#/ui/form/TextField'
import {YesOrNo} from '#/ui/form/YesOrNo'
import {manyOf, optionOf, textAnswer} from './answers'
import {educationLevelValue} from './educationLevel'
import type {FieldAnswer, FormField} from './fieldTables'

/** Where the options of a form's fields come from. */
export interface OptionSource {
  request: ScreenRequest<FieldQuery, FieldReply<PickerRow[]>>
  /** What they are asked with, besides the name of the field. Nothing: they wait for another answer. */
  query: (field: FormField) => Partial<FieldQuery> | undefined
  /** How the text of a search is called. */
  searchName: 'q' | 'search_text'
}

interface Props {
  field: FormField
  value: FieldAnswer
  onChange: (answer: FieldAnswer) => void
  source: OptionSource
}

/** One field of a form, as its row in the table describes it. */
export function EntryField(props: Props) {
  const Control = props.field.fieldType && CONTROLS[props.field.fieldType]
  return Control ? <Control {...props} /> : null
}

const NONE: readonly Option[] = []

/** What has to be filled in has a star. */
const labelOf = ({label, required}: FormField) => (required && !label.endsWith('*') ? `${label}*` : label)
const nameOf = ({title, name, label}: PickerRow) => `${title ?? name ?? label ?? ''}`
const hasId = (row: PickerRow): row is PickerRow & Option => row.id != null

/** The options of a field as the server has them. Some come in groups, which are no options themselves. */
function useFieldOptions({field, source}: Props) {
  const [text, setText] = useState('')
  const query = source.query(field)
  const search = field.searchBar && {[source.searchName]: text}
  const named = typeof field.options === 'string' && {field: field.options}
  const asked = useRequest(source.request, query && named && {...query, ...search, ...named})
  const rows = listOf(asked.data?.data?.response_json)
  const groups = rows.filter(row => row.options)
  const options = rows
    .flatMap((row): PickerRow[] => (row.options ? listOf(row.options) : [row]))
    .filter(hasId)

  return {
    title: groups[0]?.label,
    group: (option: Option) => groups.find(group => group.options?.includes(option))?.label,
    options: {status: query ? asked.status : 'ready', rows: options, retry: asked.reload},
    nothingFound: !query && field.follows ? `Please choose ${field.follows} first` : undefined,
    /** Typing changes what is asked for. A list that was lost is asked for again when the sheet opens. */
    search:
      field.searchBar &&
      ((now: string) => {
        if (now === text && asked.status === 'failed') asked.reload()
        setText(now)
      }),
  }
}

function OnePicker(props: Props) {
  const {field, value, onChange} = props
  const {title, group, options, search, nothingFound} = useFieldOptions(props)
  if (field.needsOptions && options.rows.length === 0) return null
  return (
    <Picker
      label={labelOf({...field, label: (field.isAskedByServer && title) || field.label})}
      options={options}
      search={search}
      text={nameOf}
      // Where the only group is the question, its title stands above them already.
      group={field.isAskedByServer ? undefined : option => field.optionsTitle || group(option)}
      nothingFound={nothingFound}
      value={optionOf(value)}
      onChange={option =>
        onChange(field.isTagged ? Object.assign({}, option, {field: field.options}) : option)
      }
    />
  )
}

/** Each level stands under the title of its group, and tells by itself where it belongs once it is chosen. */
function LevelPicker(props: Props) {
  const {field, value, onChange} = props
  const {group, options} = useFieldOptions(props)
  const level = optionOf(value)
  return (
    <Picker
      label={labelOf(field)}
      options={options}
      text={nameOf}
      group={group}
      nothingFound="No options"
      value={level && {...level, name: educationLevelValue(level)}}
      onChange={onChange}
    />
  )
}

/** Some options stand for several others, one of which may be what was chosen before. */
const isSameOrPartOf = (chosen: PickerRow, row: PickerRow) =>
  hasSameId(chosen, row) || listOf(row.sub_list).some(part => hasSameId(chosen, part))

function SeveralPicker(props: Props) {
  const {field, value, onChange} = props
  const {group, options, search, nothingFound = 'No results found'} = useFieldOptions(props)
  return (
    <ManyPicker
      label={labelOf(field)}
      options={options}
      search={search}
      text={nameOf}
      group={group}
      isSame={isSameOrPartOf}
      placeholder="Search"
      nothingFound={nothingFound}
      most={typeof field.multi === 'number' ? field.multi : undefined}
      refusal="Cannot select more options"
      value={manyOf(value)}
      onChange={onChange}
    />
  )
}

const CONTROLS: Record<NonNullable<FormField['fieldType']>, ComponentType<Props>> = {
  picker: props => (props.field.multi ? <SeveralPicker {...props} /> : <OnePicker {...props} />),
  level: LevelPicker,
  cities: ({field, value, onChange, source}) => (
    <SelectCitiesInputModal
      label={labelOf(field)}
      query={source.query(field)}
      value={manyOf(value)}
      onChange={onChange}
    />
  ),
  radio: ({field, value, onChange}) => (
    <OneChoice
      label={labelOf(field)}
      options={typeof field.options === 'object' ? field.options : NONE}
      text={nameOf}
      value={optionOf(value)}
      onChange={onChange}
    />
  ),
  yesNo: ({field, value, onChange}) => (
    <YesOrNo label={labelOf(field)} value={value === true} onChange={onChange} />
  ),
  text: ({field, value, onChange}) => (
    <TextField
      label={labelOf(field)}
      placeholder={field.placeholder}
      inputMode={field.isNumber ? 'decimal' : undefined}
      error={field.error}
      value={textAnswer(value)}
      onChangeText={typed => onChange(typed.trimStart())}
    />
  ),
  date: ({field, value, onChange}) => (
    <DateField
      label={labelOf(field)}
      earliest={field.earliest}
      latest={field.latest}
      disabled={field.disabled}
      error={field.error}
      value={textAnswer(value)}
      onChange={onChange}
    />
  ),
  checkbox: ({field, value, onChange}) => (
    <Checkbox label={field.label} value={value === true} onChange={onChange} />
  ),
}
