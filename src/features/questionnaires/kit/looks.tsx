/** What several questionnaires show in the same way. */
import type {Choices} from '../questionnaire'
import {CheckboxSelect} from './CheckboxSelect'
import {GridItem} from './GridItem'
import {IdpDropdown} from './IdpDropdown'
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

export const CollegeTiles = (choices: Choices) => (
  <>
    <ShowSelectedOptions {...choices} />
    <GridItem {...choices} />
  </>
)
