/** News about school, work, policies and studying abroad. */
import type {NewsCategory} from './news'

/**
 * All three parts are plain strings, so the compiler notices a missing one but not two in the
 * wrong order: the title comes first, then one sentence that sums it up, then the text of the
 * report. In the list below, a category may have several groups, one for each topic, as “school”
 * and “workplace” do. Categories without topics have undefined in that place, which can't be left
 * out, because the reports are expected in the third. A category that `NewsCategory` doesn't know
 * is a type error, while a misspelt topic is accepted as it is.
 */
type Headline = [title: string, summary: string, text: string]
/** Grouped by category and topic. */
export const HEADLINES: [category: NewsCategory, topic: string | undefined, reports: Headline[]][] = [
  [
    'school',
    'School Boards',
    [
      [
        'What changes in the Physics syllabus next year',
        'Two chapters go, and one on everyday electronics comes in.',
        'Teachers had asked for more time for experiments. They get it: a fifth of the lessons now takes place in the laboratory, and the marks for it count towards the final result.',
      ],
      [
        'What changes in the English syllabus next year',
        'Three short stories by Indian authors replace the longest of the plays.',
        'The writing part asks for an e-mail and a report in place of the formal letter. Model answers will be on the boards’ pages before the session begins.',
      ],
      [
        'Boards move half of the Mathematics paper to everyday problems',
        'Loans, floor plans and bus timetables come in; long proofs lose weight.',
        'Sample papers show what is meant: one question compares two mobile plans, another asks how much paint a room needs. The number of questions stays the same.',
      ],
      [
        'Class 11 can mix science and arts subjects in nine more states',
        'Physics with music, or biology with economics: schools may now offer it.',
        'Whoever wants to study engineering or medicine later still needs the usual three subjects. Counsellors advise to look at the entrance rules before choosing.',
      ],
      [
        'Practical exams begin two weeks earlier',
        'Schools get more time to send in the marks before the written papers.',
        'Students who miss a practical for a good reason can take it at a neighbouring school. The form for it needs a doctor’s or the school’s signature.',
      ],
    ],
  ],
  [
    'school',
    'School Results',
    [
      [
        'New practice papers in Chemistry for classes 10 and 12',
        'They come with a marking scheme that shows where half marks are lost.',
        'The commonest mistake, say examiners, is a missing unit. The second is an answer to a question that was not asked.',
      ],
      [
        'More students than ever ask for a second look at their papers',
        'One in nine got a better mark, and a few a worse one.',
        'The first step is a copy of the checked paper, which costs less than a recount. Teachers can then tell whether it is worth going on.',
      ],
      [
        'Girls lead in Economics and Biology, boys catch up in Hindi',
        'The boards have looked at the results of the last five years.',
        'The gap between town and village schools has closed by a third. The report puts it down to libraries that stay open in the evening.',
      ],
      [
        'A mark sheet on the phone now counts like one on paper',
        'Colleges have to accept the signed file at admission.',
        'It can be downloaded with the roll number and the date of birth. Keep the paper one all the same: some offices abroad ask for it.',
      ],
    ],
  ],
  [
    'school',
    'Other School News',
    [
      [
        'A village school in Odisha builds its own weather station',
        'Forty pupils send rain and wind to the district office each morning.',
        'It began as a project for the science fair. Farmers nearby now ask the pupils before they sow.',
      ],
      [
        'Three hundred schools open their sports grounds on Sundays',
        'Neighbours may use them, if two of the parents look after the gate.',
        'Football and kabaddi are in most demand. Schools with a track will let runners in before seven in the morning.',
      ],
      [
        'No homework on Fridays: what one city learnt from trying it',
        'Marks stayed the same, and the library lent twice as many books.',
        'Teachers were the most doubtful at the beginning. At the end of the year two thirds of them wanted to keep the free day.',
      ],
    ],
  ],
  [
    'workplace',
    'Job Trends',
    [
      [
        'Hospitals look for nurses who can read data',
        'Every third job advertised this quarter asks for it, beside the degree.',
        'Most hospitals teach it themselves, in courses of six weeks. Pay rises by about a tenth afterwards.',
      ],
      [
        'Small towns add more software jobs than the big cities',
        'Indore, Coimbatore and Bhubaneswar lead the list.',
        'Rents are half of those in Bengaluru, and people stay in a job for longer. Starting salaries are a little lower.',
      ],
      [
        'Solar firms want forty thousand technicians within two years',
        'A diploma is enough to begin with, a head for heights is needed.',
        'Most of the work is in Rajasthan and Gujarat. Several polytechnics have added a semester on it.',
      ],
      [
        'What recruiters read first in a CV',
        'Projects come before marks, say four hundred of them.',
        'A link to something that works beats a list of skills. One page is enough, and a spelling mistake still costs one application in five.',
      ],
    ],
  ],
  [
    'workplace',
    'Internship and Apprenticeship',
    [
      [
        'Paid internships become the rule at public companies',
        'Nobody has to work for a certificate alone any more.',
        'The monthly stipend begins at ₹12,000. Applications go through the college, which may name ten students a year.',
      ],
      [
        'An apprenticeship that ends with a degree: the first year is over',
        'Four days at work and two at college is hard, but few gave up.',
        'The companies pay the fees. Eight of ten apprentices have been offered a job before the second year begins.',
      ],
      [
        'Summer internships at newspapers: who takes beginners',
        'Eleven of them do, and most want to see a published text.',
        'A college magazine counts. The desks in Lucknow and Kochi answer the fastest, according to last year’s interns.',
      ],
    ],
  ],
  [
    'workplace',
    'Upskilling',
    [
      [
        'Evening courses in accounting software fill within a day',
        'Colleges of commerce open them to everybody who has passed class 12.',
        'They take ten weeks and cost less than a textbook set. Graduates of other fields make up half of the class.',
      ],
      [
        'Learn a third language, earn a fifth more',
        'German and Japanese bring most, if the job has customers abroad.',
        'The middle level takes about a year with two lessons a week. Many companies pay back the fee after the exam.',
      ],
    ],
  ],
  [
    'policies',
    undefined,
    [
      [
        'Colleges have to return fees when a student leaves early',
        'The whole sum within fifteen days, a tenth less until the end of the month.',
        'Certificates may not be kept back either. Whoever meets with a refusal can write to the university’s grievance officer.',
      ],
      [
        'Hostel fees must be told before the admission',
        'Mess, laundry and electricity included, on the same page as the tuition.',
        'Students had complained that the second bill was higher than the first. The rule holds for private colleges too.',
      ],
      [
        'Credits follow the student from one university to the next',
        'Two years here and two years there now make one degree.',
        'Both universities have to belong to the national credit bank, which more than half of them have joined.',
      ],
      [
        'One scholarship form in place of eleven',
        'The state schemes share a page from next session.',
        'Income and domicile certificates are uploaded once. The page then shows which schemes fit, and their last dates.',
      ],
      [
        'A gap year no longer lowers the chance of a seat',
        'Colleges may ask for the reason, but not subtract marks for it.',
        'Work, illness and preparation for an exam all count. Engineering colleges had been the strictest so far.',
      ],
      [
        'Online degrees count for government jobs',
        'If the university is recognised and the exams were taken in person.',
        'The list of recognised universities is renewed every July. Check it before the first fee, not after the last exam.',
      ],
    ],
  ],
  [
    'opinion',
    undefined,
    [
      [
        'Marks tell less than we think',
        'A teacher of thirty years on the students whom she remembers.',
        'The ones I think of had sixty per cent and a question after every lesson. Ask them today what they do: they run laboratories, schools and one very good bakery.',
      ],
      [
        'Let students change their course in the first year',
        'At seventeen nobody knows what they will like at twenty.',
        'Where it is allowed, one in eight does it, and hardly anybody gives up altogether. It costs the colleges some paperwork. It saves families a lost year.',
      ],
      [
        'Why a small college can be the better one',
        'The professor knows your name, and you get to use the microscope.',
        'I have taught at both kinds. In the big one I marked four hundred papers. In the small one I read forty, and could say what was missing in each.',
      ],
      [
        'Coaching is no substitute for sleep',
        'A doctor looks at the timetables of his patients.',
        'Six hours of school, five of coaching, two of homework: what is left is too little to remember anything. Take out one hour of the five, and watch the marks rise.',
      ],
      [
        'What I learnt from failing an entrance exam',
        'It was the best thing that never happened to me.',
        'I had prepared for two years, and missed the list by three marks. The college that took me had a radio station. I have worked in radio ever since.',
      ],
      [
        'Every campus needs a counsellor whom students can find',
        'An office on the fourth floor, open from two to three, is none.',
        'Put the door next to the canteen. Let people come without a form. In our college the visits went from nine to two hundred in one semester.',
      ],
    ],
  ],
  [
    'study-abroad',
    undefined,
    [
      [
        'Germany: more master’s courses taught in English',
        'Most of the new ones are in engineering and the environment.',
        'There is still hardly any tuition at public universities, but the visa asks for proof of a year’s living costs. Begin with the blocked account, since it takes longest.',
      ],
      [
        'Ireland gives graduates more time to find a job',
        'Two years after a master’s, and one after a bachelor’s degree.',
        'Dublin is expensive, so many students look at Cork and Galway. Rooms there go in June for a September start.',
      ],
      [
        'Canada: what a letter of acceptance must now contain',
        'Universities confirm it online before the visa office reads on.',
        'The check takes up to ten days. Apply as soon as the letter has come, and keep its number at hand.',
      ],
      [
        'Australia: part-time work up to twenty-four hours a week',
        'In the holidays there is no limit.',
        'Cafés and libraries on campus pay the most reliably. The money covers food and the bus, not the fees.',
      ],
      [
        'France looks for students of science, and waives half of the fees',
        'A letter about your plans matters more than the last marks.',
        'The courses are in English, the supermarket is not. An evening class in French before you go is time well spent.',
      ],
      [
        'Singapore doubles its scholarships for Indian students',
        'They pay the tuition, and ask for three years of work there.',
        'Read the bond before you sign it: whoever leaves early pays the money back. Interviews are held online in spring.',
      ],
      [
        'New Zealand: visas for most students within four weeks',
        'The fastest answers go to those who send all papers at once.',
        'A missing bank statement is the usual reason for a delay. Medical checks can be done in nine Indian cities.',
      ],
      [
        'Rooms before lectures: how to find a place to live abroad',
        'Students in London, Toronto and Melbourne tell what worked.',
        'Never pay for a room that nobody has seen. Ask the university for its list, and former students for their landlord.',
      ],
    ],
  ],
]
