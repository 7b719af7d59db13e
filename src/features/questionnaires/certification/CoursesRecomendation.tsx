import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {isRecord, listOf} from '#/core/records'
import type {IdpOption, RecommendedCourse, RecommendedCourseGroup} from '#/services/IdpService'
import {Tabs} from '#/ui/Tabs'
import {Heading4} from '#/ui/Text'
import {type Choices, optionsOf} from '../questionnaire'
import {RecommendedCard} from './RecommendedCard'

export type CourseOption = Omit<RecommendedCourse, 'id'> & IdpOption & {group: number; groupName: string}

const DEGREES = 'Degrees'
const CERTIFICATES = 'Certificates'
/** The index of the first group of certificates. The groups before it are degrees. */
const FIRST_CERTIFICATES = 3

/** Returns the courses of all groups. A course may be in several groups. */
export const coursesOf = (groups: unknown) =>
  listOf(groups as RecommendedCourseGroup[]).flatMap((entry, group) => {
    const {name, value} = (isRecord(entry) ? entry : {}) as Partial<RecommendedCourseGroup>
    return optionsOf(value).map(course => ({...course, group, groupName: name ?? ''}))
  })

/** Returns the courses for a goal: degrees, certificates, or both. */
export function offersFor(goal: string | undefined, options: readonly IdpOption[]) {
  const courses = options as CourseOption[]
  const ofKind: Record<string, CourseOption[]> = {
    [DEGREES]: courses.filter(({group}) => group < FIRST_CERTIFICATES),
    [CERTIFICATES]: courses.filter(({group}) => group >= FIRST_CERTIFICATES),
  }
  const kinds = goal === '0' ? [DEGREES] : goal === '2' ? [DEGREES, CERTIFICATES] : [CERTIFICATES]
  return kinds.map(kind => ({kind, courses: ofKind[kind] ?? []})).filter(({courses}) => courses.length > 0)
}

function CoursesRecomendation({options, onPress, goal}: Choices & {goal: string}) {
  const offers = offersFor(goal, options)
  const [kind, setKind] = useState(DEGREES)
  const {courses = []} = offers.find(offer => offer.kind === kind) ?? offers[0] ?? {}
  const groups = [...new Set(courses.map(({group}) => group))]

  return (
    <View style={styles.page}>
      {offers.length > 1 && (
        <Tabs
          look="halves"
          tabs={offers.map(offer => ({id: offer.kind, label: offer.kind}))}
          chosen={kind}
          onChoose={setKind}
        />
      )}
      <Heading4 text="Select upto 6 courses (1/6)" />
      {groups.map(group => (
        <RecommendedCard
          key={group}
          data={courses.filter(course => course.group === group)}
          handleSelectTabs={onPress}
        />
      ))}
    </View>
  )
}

export const DegreeCourses = (choices: Choices) => <CoursesRecomendation {...choices} goal="0" />
export const CertificateCourses = (choices: Choices) => <CoursesRecomendation {...choices} goal="1" />
export const AllCourses = (choices: Choices) => <CoursesRecomendation {...choices} goal="2" />

const styles = StyleSheet.create({page: {marginTop: 20, gap: 20}})
