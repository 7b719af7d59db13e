import {Chance} from '../chance'

export interface QuizQuestion {
  question: string
  /** In the order in which they show. */
  options: string[]
  answer: string
}

/** The right answer comes first. */
type Entry = [question: string, answer: string, ...others: string[]]
const BANK: Record<string, Entry[]> = {
  Physics: [
    ['A stone falls freely for two seconds. How far does it fall? (g = 10 m/s²)', '20 m', '10 m', '40 m'],
    ['Which of these is a vector?', 'Velocity', 'Speed', 'Temperature'],
    [
      'Two resistors of 6 Ω stand side by side (in parallel). What is their resistance?',
      '3 Ω',
      '12 Ω',
      '6 Ω',
    ],
    ['What is the SI unit of power?', 'Watt', 'Joule', 'Newton'],
  ],
  Chemistry: [
    ['What is the pH of pure water at 25 °C?', '7', '0', '14'],
    ['Which gas leaves when zinc meets dilute hydrochloric acid?', 'Hydrogen', 'Oxygen', 'Chlorine'],
    ['How many protons does a carbon atom have?', '6', '12', '8'],
  ],
  Mathematics: [
    ['What is the derivative of x³?', '3x²', 'x²', '3x'],
    ['Two dice are thrown. How likely is a sum of 7?', '1/6', '1/12', '7/36'],
    ['What is the sum of the first ten natural numbers?', '55', '45', '50'],
  ],
  Biology: [
    ['Where in the cell is most of its energy made?', 'Mitochondria', 'Nucleus', 'Cell wall'],
    ['Which blood cells carry oxygen?', 'Red blood cells', 'White blood cells', 'Platelets'],
    ['What do plants take from the air for photosynthesis?', 'Carbon dioxide', 'Nitrogen', 'Oxygen'],
  ],
  English: [
    ['Choose the right form: “Neither of the answers … correct.”', 'is', 'are', 'were'],
    ['What is the opposite of “scarce”?', 'Plentiful', 'Rare', 'Costly'],
    ['Which word is spelt correctly?', 'Accommodate', 'Accomodate', 'Acommodate'],
  ],
  Reasoning: [
    ['What comes next: 2, 6, 12, 20, …?', '30', '28', '26'],
    [
      'All poets are readers. Some readers are singers. What follows for sure?',
      'Nothing about poets and singers',
      'Some poets are singers',
      'No poet is a singer',
    ],
    ['A clock shows 3:00. What is the angle between its hands?', '90°', '60°', '120°'],
  ],
  'General Knowledge': [
    ['Which river flows through Ahmedabad?', 'Sabarmati', 'Godavari', 'Yamuna'],
    ['How many states does India have?', '28', '29', '25'],
    ['Which planet is the largest?', 'Jupiter', 'Saturn', 'Earth'],
  ],
  'Quantitative Ability': [
    ['A shirt costs ₹800 after 20 % off. What did it cost before?', '₹1,000', '₹960', '₹640'],
    ['Six people need ten days. How long do fifteen people need?', '4 days', '5 days', '25 days'],
  ],
  'Legal Reasoning': [
    [
      'Whoever finds a lost thing has to look after it as if it were their own. Ravi finds a phone and leaves it in the rain. Is he liable?',
      'Yes, since he did not look after it',
      'No, since it is not his',
      'Only if he was paid',
    ],
    ['Who signs a bill into law in India?', 'The President', 'The Chief Justice', 'The Speaker'],
  ],
  Accountancy: [
    ['Which of these is a liability?', 'A bank loan', 'Cash', 'Furniture'],
    ['Assets are ₹5 lakh, liabilities ₹2 lakh. How much is the capital?', '₹3 lakh', '₹7 lakh', '₹2.5 lakh'],
  ],
  Economics: [
    [
      'The price of tea rises. What happens to the demand for coffee?',
      'It rises',
      'It falls',
      'It stays the same',
    ],
  ],
  'Visual Reasoning': [
    ['Which colour comes from blue and yellow paint?', 'Green', 'Orange', 'Violet'],
    ['How many edges does a cube have?', '12', '8', '6'],
  ],
  'Computer Awareness': [
    ['How is 5 written in binary?', '101', '110', '011'],
    ['Which of these keeps its content without power?', 'SSD', 'RAM', 'Cache'],
  ],
  'Teaching Aptitude': [
    [
      'A pupil keeps asking questions that lead away from the lesson. What helps most?',
      'Note them, and come back to them at the end',
      'Ask the pupil to be quiet',
      'Answer each of them at once',
    ],
  ],
}
/** Some subjects ask much the same. */
const SAME: Record<string, string> = {
  'Verbal Ability': 'English',
  'Data Interpretation': 'Quantitative Ability',
  'Logical Reasoning': 'Reasoning',
  'Current Affairs': 'General Knowledge',
  Drawing: 'Visual Reasoning',
  'Visual Perception': 'Visual Reasoning',
  'Design Awareness': 'General Knowledge',
  'Business Studies': 'Accountancy',
  Pharmacology: 'Chemistry',
  'Service Aptitude': 'English',
  'Media Awareness': 'General Knowledge',
  Agriculture: 'Biology',
  Reading: 'English',
  Listening: 'English',
  Writing: 'English',
  Speaking: 'English',
  Grammar: 'English',
  Vocabulary: 'English',
  Numbers: 'Quantitative Ability',
  Shapes: 'Visual Reasoning',
  Puzzles: 'Reasoning',
  India: 'General Knowledge',
  'The World': 'General Knowledge',
}

/** So many questions on these subjects, in turn. The name draws them: an exam asks others than a test does. */
export function quizOn(subjects: string[], count: number, name: string): QuizQuestion[] {
  const {some} = new Chance(`quiz ${name}`)
  const lists = [...new Set(subjects.map(subject => SAME[subject] ?? subject))].map(subject =>
    some(BANK[subject] ?? [], count),
  )
  const inTurn = Array.from({length: count}, (_, turn) =>
    lists.flatMap(list => (list[turn] ? [list[turn]] : [])),
  )
  return inTurn
    .flat()
    .slice(0, count)
    .map(([question, answer, ...others]) => {
      const options = [answer, ...others]
      const first = new Chance(question).between(0, options.length - 1)
      return {question, answer, options: [...options.slice(first), ...options.slice(0, first)]}
    })
}
