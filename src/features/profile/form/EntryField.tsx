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
import {searchBeginnings} from '#/ui/form/searchOptions'
import {TextField} from '#/ui/form/TextField'
import {YesOrNo} from '#/ui/form/YesOrNo'
import {manyOf, optionOf, textAnswer} from './answers'
import {educationLevelValue} from './educationLevel'
import type {FieldAnswer, FormField} from './fieldTables'

/** How the options of a form's fields load. */
export interface OptionSource {
  request: ScreenRequest<FieldQuery, FieldReply<PickerRow[]>>
  /** The request's parameters besides the field's name. Undefined while the options need another answer first. */
  query: (field: FormField) => Partial<FieldQuery> | undefined
  /** The parameter's name for the text of a search. */
  searchName: 'q' | 'search_text'
}

interface Props {
  field: FormField
  value: FieldAnswer
  onChange: (answer: FieldAnswer) => void
  /** Called when one of several options is removed by its cross, which resets no other field. */
  onRemove: (rest: FieldAnswer) => void
  source: OptionSource
}

/** A form field, as described by its row in fieldTables.ts. */
export function EntryField(props: Props) {
  const Control = props.field.fieldType && CONTROLS[props.field.fieldType]
  return Control ? <Control {...props} /> : null
}

const NONE: readonly Option[] = []

/** Returns the label, with a star if the field is required. */
const labelOf = ({label, required}: FormField) => (required && !label.endsWith('*') ? `${label}*` : label)
const nameOf = ({title, name, label}: PickerRow) => `${title ?? name ?? label ?? ''}`
const hasId = (row: PickerRow): row is PickerRow & Option => row.id != null

/** Loads a field's options. The server may send them in groups, which can't be chosen themselves. */
function useFieldOptions({field, source}: Props) {
  const [text, setText] = useState('')
  const query = source.query(field)
  const search = field.searchBar && {[source.searchName]: text}
  const named = typeof field.options === 'string' && {field: field.options}
  const optionsRequest = useRequest(source.request, query && named && {...query, ...search, ...named})
  const rows = listOf(optionsRequest.data?.data?.response_json).map(row =>
    row.data?.length && !row.options ? {label: row.title, options: row.data} : row,
  )
  const groups = rows.filter(row => row.options)
  const options = rows
    .flatMap((row): PickerRow[] => (row.options ? listOf(row.options) : [row]))
    .filter(hasId)

  return {
    title: groups[0]?.label,
    group: (option: Option) => groups.find(group => group.options?.includes(option))?.label,
    options: {status: query ? optionsRequest.status : 'ready', rows: options, retry: optionsRequest.reload},
    nothingFound: !query && field.dependsOn ? `Please choose ${field.dependsOn} first` : undefined,
    /** Searches on the server. Also called when the sheet opens, which retries a list that has failed. */
    search:
      field.searchBar &&
      ((now: string) => {
        if (now === text && optionsRequest.status === 'failed') optionsRequest.reload()
        setText(now)
      }),
  }
}

function OnePicker(props: Props) {
  const {field, value, onChange} = props
  const {title, group, options, search, nothingFound} = useFieldOptions(props)
  if (field.hidesWithoutOptions && options.rows.length === 0) return null
  return (
    <Picker
      label={labelOf({...field, label: (field.usesServerLabel && title) || field.label})}
      options={options}
      search={search}
      text={nameOf}
      // The only group's title is used as the field's label already.
      group={field.usesServerLabel ? undefined : option => field.optionsTitle || group(option)}
      nothingFound={nothingFound}
      value={optionOf(value)}
      onChange={option =>
        onChange(field.savesFieldName ? Object.assign({}, option, {field: field.options}) : option)
      }
    />
  )
}

/** A picker for levels of education. The chosen one shows its group too, since the levels' names aren't unique. */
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

/** An option that combines several others shows as ticked if one of them is chosen. */
const isSameOrPartOf = (chosen: PickerRow, row: PickerRow) =>
  hasSameId(chosen, row) || listOf(row.sub_list).some(part => hasSameId(chosen, part))

function SeveralPicker(props: Props) {
  const {field, value, onChange, onRemove} = props
  const {group, options, search, nothingFound = 'No results found'} = useFieldOptions(props)
  return (
    <ManyPicker
      label={labelOf(field)}
      options={options}
      search={search}
      find={searchBeginnings}
      text={nameOf}
      group={group}
      isTicked={isSameOrPartOf}
      placeholder="Search"
      nothingFound={nothingFound}
      most={typeof field.multi === 'number' ? field.multi : undefined}
      refusal="Cannot select more options"
      value={manyOf(value)}
      onChange={onChange}
      onRemove={onRemove}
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
      keyboardType={field.isNumber ? 'decimal-pad' : undefined}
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
