/** What several questionnaires show in the same way. */
import {StyleSheet} from 'react-native'
import {Heading4} from '#/ui/Text'
import type {Choices} from '../questionnaire'
import {CheckboxSelect} from './CheckboxSelect'
import {GridItem} from './GridItem'
import {IdpDropdown} from './IdpDropdown'
import {IdpRoundedTabs} from './IdpRoundedTabs'
import {SelectCitiesView} from './SelectCitiesView'
import {ShowSelectedOptions} from './ShowSelectedOptions'
import {WrappedTabs} from './WrappedTabs'

export const ExamTabs = (choices: Choices) => (
  <>
    <IdpDropdown {...choices} text="Search Exams" />
    <ShowSelectedOptions {...choices} />
    <WrappedTabs {...choices} heading="Popular" />
  </>
)

export const Cities = (choices: Choices) => (
  <>
    <IdpDropdown {...choices} text="Search Location" searchIcon />
    <ShowSelectedOptions {...choices} />
    <SelectCitiesView {...choices} />
    <CheckboxSelect {...choices} heading="Other" />
  </>
)

/** Pills, and a search among them. */
export const SearchedPills = ({text, ...choices}: Choices & {text: string}) => (
  <>
    <IdpDropdown {...choices} text={text} />
    <ShowSelectedOptions {...choices} />
    <Heading4 text="Popular" style={styles.popular} />
    <IdpRoundedTabs {...choices} />
  </>
)

export const CollegeTiles = (choices: Choices & {heading?: string}) => (
  <>
    <ShowSelectedOptions {...choices} />
    <GridItem {...choices} />
  </>
)

const styles = StyleSheet.create({popular: {marginVertical: 20}})
