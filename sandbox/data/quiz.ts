import {SeededRandom} from '../random'
import {topicsOf} from './topics'

export interface QuizQuestion {
  question: string
  /** In the order in which they are shown. */
  options: string[]
  answer: string
}

/** The right answer is the first one. */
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
    [
      'A car covers 90 km in an hour and a half. How fast is it on average?',
      '60 km/h',
      '45 km/h',
      '135 km/h',
    ],
    [
      'What happens to the sound of a siren that comes closer?',
      'It becomes higher',
      'It becomes lower',
      'Nothing',
    ],
  ],
  Chemistry: [
    ['What is the pH of pure water at 25 °C?', '7', '0', '14'],
    ['Which gas leaves when zinc meets dilute hydrochloric acid?', 'Hydrogen', 'Oxygen', 'Chlorine'],
    ['How many protons does a carbon atom have?', '6', '12', '8'],
    ['Which of these is a noble gas?', 'Argon', 'Nitrogen', 'Chlorine'],
    ['What is common salt made of?', 'Sodium and chlorine', 'Sodium and carbon', 'Calcium and chlorine'],
    ['What do acids do to blue litmus paper?', 'They turn it red', 'They turn it green', 'Nothing'],
  ],
  Mathematics: [
    ['What is the derivative of x³?', '3x²', 'x²', '3x'],
    ['Two dice are thrown. How likely is a sum of 7?', '1/6', '1/12', '7/36'],
    ['What is the sum of the first ten natural numbers?', '55', '45', '50'],
    ['What is the integral of 2x?', 'x² + C', '2x² + C', '2 + C'],
    ['How many diagonals does a hexagon have?', '9', '6', '12'],
    ['What is the logarithm of 1,000 to the base 10?', '3', '10', '100'],
  ],
  Biology: [
    ['Where in the cell is most of its energy made?', 'Mitochondria', 'Nucleus', 'Cell wall'],
    ['Which blood cells carry oxygen?', 'Red blood cells', 'White blood cells', 'Platelets'],
    ['What do plants take from the air for photosynthesis?', 'Carbon dioxide', 'Nitrogen', 'Oxygen'],
    ['How many chambers does a human heart have?', 'Four', 'Two', 'Three'],
    ['Which part of a plant takes up water?', 'The root', 'The leaf', 'The flower'],
    ['What carries the instructions of a cell?', 'DNA', 'Starch', 'Water'],
  ],
  English: [
    ['Choose the right form: “Neither of the answers … correct.”', 'is', 'are', 'were'],
    ['What is the opposite of “scarce”?', 'Plentiful', 'Rare', 'Costly'],
    ['Which word is spelt correctly?', 'Accommodate', 'Accomodate', 'Acommodate'],
    ['Choose the right word: “She has lived here … 2019.”', 'since', 'for', 'from'],
    ['What does “to put off” mean?', 'To postpone', 'To switch on', 'To insult'],
    [
      'Which sentence is in the passive?',
      'The letter was written.',
      'She wrote a letter.',
      'She will write.',
    ],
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
    ['The day before yesterday was a Thursday. Which day is tomorrow?', 'Sunday', 'Saturday', 'Monday'],
    ['Which number doesn’t belong to the others: 9, 16, 25, 30?', '30', '16', '25'],
    ['Asha is taller than Ravi, and Ravi is taller than Sana. Who is the smallest?', 'Sana', 'Ravi', 'Asha'],
  ],
  'General Knowledge': [
    ['Which river flows through Ahmedabad?', 'Sabarmati', 'Godavari', 'Yamuna'],
    ['How many states does India have?', '28', '29', '25'],
    ['Which planet is the largest?', 'Jupiter', 'Saturn', 'Earth'],
    ['Who wrote India’s national anthem?', 'Rabindranath Tagore', 'Sarojini Naidu', 'Muhammad Iqbal'],
    ['In which year did India become independent?', '1947', '1950', '1942'],
    ['What is the capital of Odisha?', 'Bhubaneswar', 'Cuttack', 'Puri'],
  ],
  'Quantitative Ability': [
    ['A shirt costs ₹800 after 20 % off. What did it cost before?', '₹1,000', '₹960', '₹640'],
    ['Six people need ten days. How long do fifteen people need?', '4 days', '5 days', '25 days'],
    ['A train of 150 m passes a pole in 10 seconds. How fast is it?', '54 km/h', '15 km/h', '90 km/h'],
    ['₹5,000 earn 8 % simple interest a year. How much is it after two years?', '₹800', '₹400', '₹832'],
    ['What is 15 % of 240?', '36', '24', '30'],
    ['The average of four numbers is 12. What is their sum?', '48', '3', '16'],
  ],
  'Legal Reasoning': [
    [
      'Whoever finds a lost thing has to look after it as if it were their own. Ravi finds a phone and leaves it in the rain. Is he liable?',
      'Yes, since he did not look after it',
      'No, since it is not his',
      'Only if he was paid',
    ],
    ['Who signs a bill into law in India?', 'The President', 'The Chief Justice', 'The Speaker'],
    ['From which age on can somebody in India make a contract?', '18', '16', '21'],
    [
      'Which court is the highest in India?',
      'The Supreme Court',
      'The High Court of Delhi',
      'The Sessions Court',
    ],
    [
      'Somebody is accused of a theft. Who has to prove it?',
      'The prosecution',
      'The accused',
      'The witnesses',
    ],
  ],
  Accountancy: [
    ['Which of these is a liability?', 'A bank loan', 'Cash', 'Furniture'],
    ['Assets are ₹5 lakh, liabilities ₹2 lakh. How much is the capital?', '₹3 lakh', '₹7 lakh', '₹2.5 lakh'],
    [
      'Whom does a business owe money for goods that it has not paid yet?',
      'A creditor',
      'A debtor',
      'A partner',
    ],
    ['What shows the profit of a year?', 'The profit and loss account', 'The balance sheet', 'The cash book'],
    ['What is the rent that a shop pays?', 'An expense', 'An asset', 'An income'],
  ],
  Economics: [
    [
      'The price of tea rises. What happens to the demand for coffee?',
      'It rises',
      'It falls',
      'It stays the same',
    ],
    ['What is inflation?', 'A general rise in prices', 'A fall in wages', 'A tax on imports'],
    ['What is a market with a single seller called?', 'A monopoly', 'An auction', 'A fair'],
    ['Who sets the repo rate in India?', 'The Reserve Bank', 'The Ministry of Finance', 'The stock exchange'],
    [
      'What does the GDP add up?',
      'What a country produces in a year',
      'What its people own',
      'What it exports',
    ],
  ],
  'Visual Reasoning': [
    ['Which colour comes from blue and yellow paint?', 'Green', 'Orange', 'Violet'],
    ['How many edges does a cube have?', '12', '8', '6'],
    [
      'A sheet is folded twice, and a hole is punched through it. How many holes does it have?',
      '4',
      '2',
      '3',
    ],
    ['Which letter looks the same in a mirror?', 'A', 'F', 'R'],
    ['How many small cubes make a cube that is three of them wide?', '27', '9', '18'],
    ['What does the cut look like when a ball is sliced?', 'A circle', 'An oval', 'A square'],
  ],
  'Computer Awareness': [
    ['How is 5 written in binary?', '101', '110', '011'],
    ['Which of these keeps its content without power?', 'SSD', 'RAM', 'Cache'],
    ['How many bits are in a byte?', '8', '4', '16'],
    ['Which of these is an operating system?', 'Linux', 'Python', 'HTML'],
    ['What does a browser show?', 'Web pages', 'Printed pages', 'Only pictures'],
  ],
  'Design Awareness': [
    ['Which colours does a screen mix?', 'Red, green and blue', 'Red, yellow and blue', 'Black and white'],
    ['What is a serif?', 'The small foot of a letter', 'The space between two lines', 'A bright colour'],
    ['Which sign stands for recycling?', 'Three arrows in a triangle', 'A crossed bin', 'A green leaf'],
    ['Why do warning signs have strong colours?', 'To be seen from afar', 'To save ink', 'To look friendly'],
  ],
  'Media Awareness': [
    ['Who decides what a newspaper prints?', 'Its editor', 'Its printer', 'Its readers'],
    ['What stands in a byline?', 'The name of the writer', 'The weather', 'The price of the paper'],
    ['How many pictures a second does a cinema film usually show?', '24', '12', '100'],
    ['Where does the news belong in a report?', 'In its first sentence', 'In its last sentence', 'Below it'],
  ],
  'Service Aptitude': [
    ['A guest’s soup is cold. What comes first?', 'An apology and a new soup', 'The bill', 'An explanation'],
    [
      'Two guests arrive at once. What do you do?',
      'Greet both, then help one',
      'Help the louder one',
      'Wait',
    ],
    ['What does “vacant” say about a room?', 'It is free', 'It is booked', 'It is being cleaned'],
  ],
  Agriculture: [
    ['Which crop stands in water for weeks?', 'Rice', 'Wheat', 'Cotton'],
    ['What do bees do for an orchard?', 'They pollinate it', 'They loosen the soil', 'They eat pests'],
    ['When are kharif crops sown?', 'With the monsoon', 'In winter', 'In early spring'],
    ['What do beans and lentils bring into the soil?', 'Nitrogen', 'Salt', 'Iron'],
  ],
  'Teaching Aptitude': [
    [
      'A pupil keeps asking questions that lead away from the lesson. What helps most?',
      'Note them, and come back to them at the end',
      'Ask the pupil to be quiet',
      'Answer each of them at once',
    ],
    [
      'Half of the class has not understood. What comes first?',
      'Explain it in another way',
      'Go on to the next chapter',
      'Set a test',
    ],
    [
      'What is a lesson plan for?',
      'To know what pupils should be able to do',
      'To keep the class quiet',
      'To fill the hour',
    ],
    [
      'A new pupil is shy. What helps most?',
      'A task for two',
      'A speech before the class',
      'A seat at the back',
    ],
  ],
}
/** Subjects that use the questions of another subject. */
const ALIASES: Record<string, string> = {
  'Verbal Ability': 'English',
  'Data Interpretation': 'Quantitative Ability',
  'Logical Reasoning': 'Reasoning',
  'Current Affairs': 'General Knowledge',
  Drawing: 'Visual Reasoning',
  'Visual Perception': 'Visual Reasoning',
  'Business Studies': 'Accountancy',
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

/** Returns questions about the topics of a branch, for branches without their own. */
const onTopics = (branch: string) =>
  topicsOf(branch).map(
    ({name, about}, place, topics): Entry => [
      `Which part of ${branch} is about ${about}?`,
      name,
      ...[...topics.slice(place + 1), ...topics.slice(0, place)].slice(0, 2).map(topic => topic.name),
    ],
  )

/** Returns questions on these subjects in turn. The selection depends on `name`, so that tests differ. */
export function quizOn(subjects: string[], count: number, name: string): QuizQuestion[] {
  const {chance} = new SeededRandom(`quiz ${name}`)
  const lists = [...new Set(subjects.map(subject => ALIASES[subject] ?? subject))].map(subject =>
    (BANK[subject] ?? onTopics(subject))
      .map(entry => ({entry, draw: chance()}))
      .sort((a, b) => a.draw - b.draw)
      .map(({entry}) => entry),
  )
  const mixed = Array.from({length: count}, (_, turn) =>
    lists.flatMap(list => (list[turn] ? [list[turn]] : [])),
  )
  return mixed
    .flat()
    .slice(0, count)
    .map(([question, answer, ...others]) => {
      const options = [answer, ...others]
      const first = new SeededRandom(question).between(0, options.length - 1)
      return {question, answer, options: [...options.slice(first), ...options.slice(0, first)]}
    })
}
