/*
 * Writes news reports about exams from their dates, with no stored articles. Each date goes
 * through one chain: it gets a time, is sorted with the dates of all other exams, is matched with
 * a headline and a group of texts by its type, and is dropped if it is too old or still to come.
 * `roundOf` collects the names, subjects and other dates that the texts mention, always from the
 * same round of the exam. A counter for each kind of event picks the next text in turn, so the
 * chain has to run in the order of time. The list is made once, when the module is loaded.
 */
import {dayOf} from '../../src/platform/days'
import {DAY, dateText} from '../days'
import {picture} from '../media'
import {commonName, type ExamRecord, exams} from './exams'
import type {Report} from './news'
import {streamNames} from './studies'

/** The details of an exam that a report can mention. */
interface Round {
  /** The name with the year. */
  name: string
  /** The name within a sentence, with an article if it needs one. */
  it: string
  /** Subjects of the paper. */
  first: string
  /**
   * Empty if the paper has a single subject.
   */
  second: string
  /**
   * The same as `second` in a paper of two subjects, and the same as `first` in a paper of one.
   */
  last: string
  /**
   * Already formatted with separators, such as 18,000. Only the texts about counselling use it,
   * and exams with counselling dates are the ones that have a number of seats; for others it would
   * read “undefined”.
   */
  seats: string
  /** The dates. */
  closes: string
  /**
   * Like the other dates here, a text to be put into a sentence, and empty if the round has no
   * date of that type.
   */
  cards: string
  held: string
  results: string
  /**
   * Empty for exams without counselling. The texts under `Ranks` need it, which is why they are
   * kept apart from those under `Result Date`.
   */
  counselling: string
}
/**
 * A function, because the texts can be filled in only when the round is known. A telling may leave
 * out what it doesn't need, but should name `it` somewhere, so that reports with the same wording
 * still differ.
 */
type Telling = (round: Round) => [summary: string, text: string]

/**
 * The reports for each type of date. Their texts are used in turn, so that reports of the same day differ in more than
 * the name.
 */
const EVENTS: Record<string, {headline: string; tellings: Telling[]}> = {
  'Application Start Date': {
    headline: 'registration is open',
    tellings: [
      ({it, closes, held}) => [
        `The form for ${it} can be filled in until ${closes}.`,
        `Have a photo, your signature and your last mark sheet at hand. Mistakes can be corrected once, in the week after the last day. The exam is on ${held}.`,
      ],
      ({it, closes}) => [
        `Students have until ${closes} to apply.`,
        `The form takes half an hour, and can be saved and finished later. Choose the centre for ${it} early: those in the big cities are full within days.`,
      ],
      ({it, closes, held, cards}) => [
        `The last day to apply is ${closes}, and the exam follows on ${held}.`,
        `Whoever pays twice by mistake gets the second fee back. Admit cards for ${it} are expected on ${cards}.`,
      ],
      ({it, closes, results}) => [
        `The forms are online from today until ${closes}.`,
        `Use an e-mail address that you will still read on ${results}. Everything about ${it} is sent there, from the admit card to the score.`,
      ],
      ({it, closes, first, last}) => [
        `Nothing changes in the paper, and the form closes on ${closes}.`,
        `${first} and ${last} count as much as last time, say the organisers. Sample papers for ${it} come out next week.`,
      ],
    ],
  },
  'Application End Date': {
    headline: 'last day to register',
    tellings: [
      ({it, cards, held}) => [
        'The form and the fee have to arrive before midnight.',
        `The page is slow in the evening, so don’t leave it until then. Admit cards for ${it} follow on ${cards}, the exam on ${held}.`,
      ],
      ({it, held}) => [
        `Whoever wants to take the exam on ${held} has to apply today.`,
        `A form without the fee doesn’t count. Keep the receipt: it helps if your name is missing when the admit cards for ${it} come out.`,
      ],
      ({it, cards}) => [
        'The form closes at midnight, and there is no second date.',
        `Read your name, your date of birth and the centre once more before you send it. The admit card for ${it} will say the same on ${cards}.`,
      ],
      ({it}) => [
        'Half of all forms arrive in the last three days.',
        `The help line is busy, and most callers ask the same: what if the photo is too large? Anything under 100 KB will do for ${it}.`,
      ],
      ({it, held}) => [
        'Forms are taken until midnight.',
        `Certificates for ${it} that are still missing can be added within a week, but the fee can’t wait. There are several weeks left to prepare: the exam is on ${held}.`,
      ],
    ],
  },
  'Admit Card Date': {
    headline: 'admit cards are out',
    tellings: [
      ({it, held}) => [
        'Candidates find theirs with their application number and date of birth.',
        `Print the card for ${it} in colour, and check the spelling of your name today. The exam is on ${held}; gates close half an hour before it begins.`,
      ],
      ({it, held}) => [
        `The exam is on ${held}, and the card tells where.`,
        `Have a look at the way to the centre before that day, best at the same hour. Phones, watches and bags stay outside during ${it}.`,
      ],
      ({it, held}) => [
        `They can be downloaded until the morning of ${held}.`,
        `Whoever finds no card for ${it} should write to the help desk at once, with the receipt of the fee. Most of these cases are solved within a day.`,
      ],
      ({it, held}) => [
        'Bring it on paper, with an identity card that has a photo.',
        `A copy on the phone is not enough for ${it}. The card also tells when you are let in, so read it to the end before ${held}.`,
      ],
    ],
  },
  'Exam Date': {
    headline: 'how hard was the paper?',
    tellings: [
      ({it, first, second, results}) => [
        `${first} took most of the time, say students, while ${second} was fair.`,
        `Teachers call ${it} a balanced paper with few surprises. Good attempts lie a little above last year’s. The results are expected on ${results}.`,
      ],
      ({it, first, last, results}) => [
        'It was longer than last time, but no harder, say those who took it.',
        `Few got to the end of ${last}. Most had begun with ${first}, as their teachers advise. The results of ${it} are due on ${results}.`,
      ],
      ({it, second}) => [
        `Two questions in ${second} are disputed already.`,
        `The official answers to ${it} come out within a week, and can be challenged for three days after that. All else was as in the sample papers.`,
      ],
      ({it, first, last, results}) => [
        `${last} was the friendly part this time.`,
        `${first} was not: some students lost half an hour there. How much that changes the scores of ${it} will be known on ${results}.`,
      ],
      ({it, first, second}) => [
        `${second} was harder than in the sample papers.`,
        `Those who had kept time for it were glad. In ${it}, most marks seem to lie in ${first} this year. The official answers follow within a week.`,
      ],
      ({it, results}) => [
        'The centres report a quiet day.',
        `Nine of ten candidates came, a few more than last time. Teachers advise not to compare answers tonight: the results of ${it} come on ${results}.`,
      ],
    ],
  },
  'Result Date': {
    headline: 'results are out',
    tellings: [
      ({it}) => [
        'Score cards can be downloaded with the roll number.',
        `Whoever doubts the mark in ${it} can ask for a second look within a week. Keep the score card: it cannot be downloaded after six months.`,
      ],
      ({it}) => [
        'Everybody who took part gets an e-mail today.',
        `The score of ${it} comes with a page that compares each part with the average. Certificates follow by post within a month.`,
      ],
      ({it, first}) => [
        `${first} decided who is at the top.`,
        `The first hundred places of ${it} lie closer together than ever. The page with the scores is slow this morning, and stays online for six months.`,
      ],
    ],
  },
  Ranks: {
    headline: 'results are out',
    tellings: [
      ({it, counselling}) => [
        `Score cards are online, and counselling begins on ${counselling}.`,
        `Until then, make a list of colleges that take ${it}: three that are a little out of reach, four that fit, and two that are safe.`,
      ],
      ({it, counselling}) => [
        `Counselling follows on ${counselling}.`,
        `More students than last year have passed ${it}, so the cut-offs rise a little. Get your certificates ready: most delays begin with a missing one.`,
      ],
      ({it, counselling}) => [
        'Ranks and cut-offs are on the same page this time.',
        `Whoever doubts the mark has three days to ask for the checked sheet of ${it}. The first round of counselling doesn’t wait: it begins on ${counselling}.`,
      ],
      ({it, counselling}) => [
        `The first seats go on ${counselling}.`,
        `Last year’s cut-offs of ${it} are online. Compare them with your rank before you fill in your choices, and ask about the fees.`,
      ],
    ],
  },
  'Counselling Date': {
    headline: 'seats are being given out',
    tellings: [
      ({it, seats}) => [
        `The first round of counselling has begun, for ${seats} seats.`,
        `Fill in as many choices as you would really accept, beginning with the one you like best. A seat that is not confirmed within three days goes to the next on the list of ${it}.`,
      ],
      ({it, seats}) => [
        `${seats} seats are waiting for students with a rank.`,
        `Colleges can be put in order until tomorrow night. Whoever gets a lower choice may keep it, and still move up in the second round of ${it}.`,
      ],
      ({it}) => [
        'District offices help those who have no internet at home.',
        `Somebody there goes through the list of colleges with you. Bring the score card of ${it}, and two copies of each certificate.`,
      ],
    ],
  },
}

/**
 * Takes `short_name`, `seat` and `frequency` out of the record, so `exam` no longer has them;
 * `short_name` is put back for `commonName` below. `mainDay` tells which round is meant.
 */
function roundOf({short_name, seat, frequency, ...exam}: ExamRecord, mainDay: string): Round {
  // Looks up the date of a type within this round. Comparing the type alone would return the first
  // round each time, and an exam that is held four times a year would announce the results of
  // another one.
  const on = (type: string) => {
    const date = exam.dates.find(date => date.type === type && date.mainDay === mainDay)
    return date ? dateText(date.day) : ''
  }
  // Noon without a zone is read as local time, so the month is right everywhere. A day without a
  // time is read as UTC, and the first of a month would fall into the previous one west of
  // Greenwich.
  const month = new Date(`${mainDay}T12:00`).toLocaleDateString('en-IN', {month: 'long'})
  // The year of the round, not of the reported date: registration in December for an exam in March
  // belongs to the later year. The month is added to the name only if the exam takes place more
  // than once a year, since the year alone wouldn't tell its rounds apart.
  const year = mainDay.slice(0, 4)
  // The short name stands without an article, as in “the form for TEKNET”. A long name gets “the”
  // in `it`, but not in `name`, which begins the headline.
  const name = commonName({short_name, ...exam})
  // The empty defaults keep “undefined” out of the sentences if a plan lists fewer than two
  // subjects.
  const [first = '', second = ''] = exam.plan.subjects
  return {
    name: `${name} ${frequency === 'Once a year' ? year : `${month} ${year}`}`,
    it: short_name ? name : `the ${name}`,
    first,
    second,
    last: exam.plan.subjects.at(-1) ?? '',
    seats: `${seat?.toLocaleString('en-IN')}`,
    closes: on('Application End Date'),
    cards: on('Admit Card Date'),
    held: on('Exam Date'),
    results: on('Result Date'),
    counselling: on('Counselling Date'),
  }
}

/**
 * The age in days at which a report disappears.
 */
const SHOWN_DAYS = 80
/**
 * The limit for the whole list. It is applied after the newest have been put first, so the oldest
 * are cut off.
 */
const MOST = 70
/**
 * How many of the newest reports are marked as live, whatever their age.
 */
const LIVE = 4
/**
 * The first day that is too old: a report from exactly 80 days ago is left out, one from 79 days
 * ago is kept. Worked out once on loading, like the list itself.
 */
const earliest = dayOf(new Date(Date.now() - SHOWN_DAYS * DAY))
/** Returns the time of a report: the evening for an exam, the morning for other dates. */
const timeOf = (day: string, type: string) =>
  new Date(`${day}T${type === 'Exam Date' ? '17:30' : '09:00'}`).getTime()

/**
 * Counts the dates of each kind of event so far. The chain below changes it while it runs, so it
 * is right only for a single pass over the dates.
 */
const reportCounts = new Map<string, number>()
/** A report for each past date of an exam, the latest first. */
export const examNews = exams
  .flatMap(({row: exam}) => exam.dates.map(date => ({...date, exam, time: timeOf(date.day, date.type)})))
  .sort((a, b) => a.time - b.time)
  .flatMap(({exam, type, mainDay, day, time}) => {
    // Looks at all rounds of the exam, not just this one. Dates of counselling are kept only for
    // entrance exams with seats to give out.
    const hasSeats = exam.dates.some(date => date.type === 'Counselling Date')
    // Results that lead to counselling get texts of their own, which name the day it begins. An
    // olympiad or a recruitment exam has no such day and stays with `Result Date`.
    const event = type === 'Result Date' && hasSeats ? 'Ranks' : type
    // A type without an entry gives an empty headline and no tellings; the steps below then end in
    // empty texts and no error.
    const {headline = '', tellings = []} = EVENTS[event] ?? {}
    // With three tellings, the turns 0, 1, 2, 3 use the texts 0, 1, 2, 0. `Ranks` and `Result
    // Date` are counted separately.
    const turn = reportCounts.get(event) ?? 0
    // Has to come before the check of the day. Dates that are not shown also use up a turn, so the
    // wording of a report doesn't depend on which older ones have dropped out of the list.
    reportCounts.set(event, turn + 1)
    // The day is compared as text and the time in milliseconds. Today's exam is therefore missing
    // until 17:30, when students have left the room, while today's other dates appear from 09:00.
    if (day <= earliest || time > Date.now()) return []
    const round = roundOf(exam, mainDay)
    // If there are no tellings, the index is NaN, the lookup gives undefined, and both texts fall
    // back to empty ones.
    const [summary = '', text = ''] = tellings[turn % tellings.length]?.(round) ?? []
    // Contains the name of the round, so two rounds of one exam have different titles. The title
    // is also part of the text for the picture.
    const title = `${round.name}: ${headline}`
    // Only entrance exams go under the first topic; scholarships, olympiads, recruitment and
    // language tests share the other. Exams without a stream get an empty name in the text for the
    // picture. The link falls back to “the exam”, as the long names would not fit well there.
    const report: Report = {
      title,
      summary,
      text,
      category: 'exam-news',
      topic: exam.plan.category === 'Entrance' ? 'Colleges Entrance Exams' : 'Competitive Exams',
      stream: exam.plan.stream,
      image: picture('photo', `${streamNames.get(exam.plan.stream ?? 0) ?? ''} exam, ${title}`),
      link: [`${exam.url}`, `All dates of ${exam.short_name ?? 'the exam'}`],
    }
    // The reports are still in ascending order here, as the turns required. Reversing puts the
    // newest first, and cutting has to follow it: of 90 reports the newest 70 remain, and the
    // first four of them become live.
    return {...report, time}
  })
  .reverse()
  .slice(0, MOST)
  .map((report, place) => ({...report, isLive: place < LIVE}))
