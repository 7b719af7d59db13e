/** A question with its answers. It is repeated for each item of `about`, which replaces `…`. */
interface Thread {
  question: string
  about: string[]
  keyword: string[]
  /** The answers for each item of `about`. */
  answers: string[][]
}

const THREADS: Thread[] = [
  {
    question: 'How many hours a day should I study for … if I also go to school?',
    about: ['TEKNET', 'SWASTET', 'GANAKET'],
    keyword: ['exams', 'time table'],
    answers: [
      [
        'Three good hours on school days are enough if they are regular. Keep one hour for what you learned that day, one for problems, and one for something you found hard last week. At weekends, sit one full paper with a clock beside you, and spend as long on your mistakes as you spent on the paper.',
        'I got through with two hours on weekdays and eight on Sundays. Sleep mattered more than I thought.',
      ],
      [
        'It depends on how far you are. With half of the syllabus done, two hours on school days and one long Saturday are enough. Count the chapters that are left, not the hours.',
      ],
      [
        'Four, said my teacher. I managed two and a half, and got in. The phone was in another room: that made the difference.',
      ],
    ],
  },
  {
    question: 'Is a drop year worth it if I missed the cut-off for … by a few marks?',
    about: ['computer engineering', 'medicine', 'architecture'],
    keyword: ['drop year', 'cut-off'],
    answers: [
      [
        'Only if you know what went wrong. Look at your last three mock tests: if you lost the marks in topics you had never finished, a year can bring them back. If you lost them to nerves, take a seat now and change course later.',
      ],
      [
        'Many do it for medicine, and about a third of them gain enough by it. Set yourself a date in December: if the mock tests are no better by then, apply elsewhere, too.',
      ],
      [
        'Ask for the cut-offs of smaller colleges first. Some schools of architecture still had seats in September last year, and after the first year nobody asks for your rank.',
      ],
    ],
  },
  {
    question: 'Which papers do I need for the counselling of …?',
    about: ['state colleges in Maharashtra', 'state colleges in Karnataka', 'national colleges'],
    keyword: ['counselling', 'documents'],
    answers: [
      [
        'Your mark sheets of classes 10 and 12, the score card, the admit card, an identity card, a transfer certificate and six photographs. If you apply for a reserved seat, the certificate must be of this year. Take two copies of everything.',
        'Also a domicile certificate. They sent me home for it, and I nearly lost the seat.',
        'Upload them the evening before. The site is slow on the last day.',
      ],
      [
        'The list is on the page of the state’s admission office. You also have to prove for how many years you went to school there. Scan everything in colour.',
      ],
      [
        'The score card, your mark sheets and an identity card. A certificate for a reserved seat has to be in the form of the central government: the state’s own is not accepted.',
        'And patience. It took four days until mine were checked.',
      ],
    ],
  },
  {
    question: 'Can I change my branch after the first year at …?',
    about: ['a private college', 'a state college', 'a national institute'],
    keyword: ['branch change'],
    answers: [[]],
  },
  {
    question: 'What does a year in a hostel cost in …, with food?',
    about: ['Pune', 'Bengaluru', 'Chennai'],
    keyword: ['hostel', 'fees'],
    answers: [
      [
        'Between ₹70,000 and ₹1,20,000 in a college hostel, food included. A room outside costs about the same if you share it with two others, but you pay for electricity and the way to college.',
      ],
      [
        'Count on ₹90,000 to ₹1,50,000. Rooms near the big campuses are dear, so look at the places along the metro.',
      ],
      [
        'A little less than in the other big cities: ₹60,000 to ₹1,00,000. Ask whether the mess is open on Sundays.',
      ],
    ],
  },
  {
    question: 'Are there scholarships for … that don’t ask for a family income?',
    about: ['girls in engineering', 'first-year students', 'students who go abroad'],
    keyword: ['scholarship', 'fees'],
    answers: [
      [
        'Yes: most merit scholarships go by your rank alone. Ask the college’s office in the week after the admission, since many of them are given out before classes begin.',
        'Look at the state’s scholarship page too. Mine pays half of the tuition.',
      ],
      [
        'Look at the notice board in the first month. Some colleges give a few to the best of the entrance list, without any form.',
      ],
      [
        'The universities themselves have them, mostly for master’s courses. Apply for the place first, and tick the box for funding in the same form.',
      ],
    ],
  },
  {
    question: 'Do colleges in … look at the marks of class 10?',
    about: ['Germany', 'Canada', 'Australia'],
    keyword: ['study abroad', 'marks'],
    answers: [
      ['Some do, to see how steady you are. Class 12 and the language test count far more.'],
      [
        'Mostly the last two years of school count. Class 10 only matters if you apply before your final marks are there.',
      ],
      ['I was never asked for it. What they wanted were my best four subjects of class 12.'],
    ],
  },
  {
    question: 'Which is better for a job in data science: … or statistics?',
    about: ['computer science', 'mathematics', 'economics'],
    keyword: ['career', 'data science'],
    answers: [[]],
  },
  {
    question: 'How is the placement record of … read? The numbers look too good.',
    about: ['a new college', 'a management school', 'a private university'],
    keyword: ['placement'],
    answers: [
      [
        'Ask for the median, not the highest salary, and for how many of the whole year it counts. “100 % placed” often means all of those who had registered.',
      ],
      [
        'Look at how many students took part. Whoever founds a company or joins the family’s is often left out.',
      ],
      ['Write to three former students. They tell you in a minute what no brochure does.'],
    ],
  },
]

const ROUNDS = [0, 1, 2, 3, 4]

/** 45 questions, enough for several pages. Similar ones are far apart. */
export const questionBank = ROUNDS.flatMap(round =>
  THREADS.map(({question, about, keyword, answers}) => ({
    keyword,
    answers: answers[round % answers.length] ?? [],
    // When all items of `about` are used, the questions repeat with an addition.
    question: `${question.replace('…', about[round % about.length] ?? '')}${round < about.length ? '' : ' I start next year.'}`,
  })),
)

/** The answer to every question that a student asks in the app. */
export const FIRST_ANSWER =
  'Thank you for asking! Begin with the official page of the college or exam: it has the dates and the rules of this year. Then compare two or three colleges by their fees, their distance from home and the median salary of those who left them. If you tell us your marks and your city, we can say more.'

export const EXPERTS = [
  {author_name: 'Neha Kulkarni', user_badges: 3},
  {author_name: 'Arjun Menon', user_badges: 1},
  {author_name: 'Dr. Lakshmi Venkataraman', user_badges: 2},
]

export const REMARKS = [
  {author_name: 'Rohan Das', comment_text: 'This helped me a lot, thank you.'},
  {author_name: 'Fatima Shaikh', comment_text: 'Is it the same for students from other states?'},
  {author_name: 'Imran Khan', comment_text: 'It was so last year, too.'},
]

export const REPORT_REASONS = [
  {id: 1, reason: 'Wrong information', answer_desc: 'What it says isn’t true, or isn’t true any more.'},
  {id: 2, reason: 'Spam or advertising', answer_desc: 'It sells something, or leads to other sites.'},
  {id: 3, reason: 'Rude or hurtful'},
  {id: 4, reason: 'Has nothing to do with the question'},
]
