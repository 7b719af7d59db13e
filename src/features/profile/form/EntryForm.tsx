import {type ReactNode, useState} from 'react'
import {StyleSheet} from 'react-native'
import {isSet} from '#/core/records'
import {useDiscard} from '#/navigation/useDiscard'
import {ActionButton} from '#/ui/ActionButton'
import {Fields} from '#/ui/form/Field'
import {FormFrame} from '#/ui/form/FormFrame'
import {CloseIcon} from '#/ui/icons'
import {Loaded} from '#/ui/Loaded'
import {PressableFade} from '#/ui/PressableFade'
import {Heading2} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import {hasAnswers, isComplete, savedAnswers} from './answers'
import {DeleteItemButton} from './DeleteItemButton'
import {EntryField, type OptionSource} from './EntryField'
import {FieldsLoading, FormFoot} from './FormFoot'
import type {Answers, FormField} from './fieldTables'
import type {useEntry} from './useEntry'

interface EntryFormProps {
  entry: ReturnType<typeof useEntry>
  fields: readonly FormField[]
  options: OptionSource
  heading?: string
  /** Fields to save in addition to the answers. */
  extraFields?: object
  /** Adds a button that discards the changes. */
  hasDiscard?: boolean
  /** Shown above the fields. */
  children?: ReactNode
}

/** The form of an entry of the profile. */
export function EntryForm({
  entry,
  fields,
  options,
  heading,
  extraFields,
  hasDiscard,
  children,
}: EntryFormProps) {
  const {entryName, isNew, status, reload, answers, answer, isBusy, problem} = entry
  const [isIncomplete, setIncomplete] = useState(false)
  const [isDeleting, setDeleting] = useState(false)
  const isFilled = status === 'ready' && !isBusy && hasAnswers(answers)
  const {leave, discard, discardSheet} = useDiscard(isFilled, undefined, entry.discard)

  function change(changed: Answers) {
    setIncomplete(false)
    setDeleting(false)
    answer(changed)
  }
  function save() {
    setDeleting(false)
    if (!isComplete(fields, answers)) return setIncomplete(true)
    entry.save({...extraFields, ...savedAnswers(fields, answers)})
  }
  function remove() {
    setDeleting(true)
    entry.remove()
  }

  return (
    <FormFrame
      isBusy={isBusy}
      header={
        <PressableFade onPress={leave} accessibilityLabel="Close" style={styles.close}>
          <CloseIcon />
        </PressableFade>
      }
      footer={
        <FormFoot
          message={isIncomplete && MANDATORY}
          problem={problem}
          canSave={status === 'ready' && !fields.some(({error}) => error)}
          onSave={save}
          onRetry={isDeleting ? remove : undefined}
        >
          {hasDiscard && (
            <ActionButton
              label="Discard"
              isActive
              onClick={discard}
              style={styles.discard}
              textStyle={styles.discardText}
            />
          )}
        </FormFoot>
      }
    >
      <Heading2 text={heading ?? (isNew ? 'Add new' : 'Edit')} style={styles.heading} />
      <Loaded
        request={{status, data: answers, reload}}
        lost={
          isNew
            ? `We couldn’t find out whether your last ${entryName} was saved.`
            : `We couldn’t load this ${entryName}.`
        }
        loader={<FieldsLoading />}
      >
        {() => (
          <Fields>
            {children}
            {fields.map(field => (
              <EntryField
                key={field.name}
                field={field}
                value={answers[field.name]}
                onChange={value => change({...field.resets, [field.name]: value})}
                onRemove={rest => change({[field.name]: rest})}
                source={options}
              />
            ))}
            {!isNew && isSet(answers.delete_button) && (
              <DeleteItemButton section={entryName} handleDelete={remove} />
            )}
          </Fields>
        )}
      </Loaded>
      {discardSheet}
    </FormFrame>
  )
}

const MANDATORY = 'Please fill all mandatory fields'

const styles = StyleSheet.create({
  close: {alignSelf: 'flex-start', padding: 16},
  heading: {marginBottom: 16},
  discard: {
    flex: 1,
    minHeight: 44,
    borderWidth: 1,
    borderColor: THEME_COLORS.PRIMARY,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
  },
  discardText: {color: THEME_COLORS.SECONDARY_BUTTON_TEXT},
})
