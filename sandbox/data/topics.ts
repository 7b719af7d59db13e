/** The topics of each branch, with a description of each. */
const TAUGHT: Record<string, string> = {
  'Computer Science':
    'Algorithms: how an answer is found in few steps; Data structures: how to keep things so that they are found again; Operating systems: how many programs share one machine; Databases: how facts are stored once and asked for in many ways',
  'Electronics and Communication':
    'Circuits: where a current goes, and what it does there; Signals: how sounds and pictures become numbers; Antennas: how a wave leaves a wire; Microprocessors: how millions of switches follow a program',
  'Mechanical Engineering':
    'Thermodynamics: how heat becomes work, and why never all of it; Machine design: how strong each part has to be; Fluid mechanics: how water and air flow; Manufacturing: how a drawing becomes a thousand equal pieces',
  'Civil Engineering':
    'Structures: why a bridge stands; Soil mechanics: what the ground can carry; Surveying: how land is measured; Water supply: how a city gets its water',
  'Electrical Engineering':
    'Electrical machines: how a motor turns; Power systems: how electricity reaches a village; Control: how a machine corrects itself; Measurement: how to know a current without changing it',
  'Information Technology':
    'Networks: how a message finds its way; Web development: how a page is made and sent; Access control: who may read and change what; Software testing: how to find a fault before the customer does',
  'Artificial Intelligence':
    'Search: how a machine looks ahead; Machine learning: how examples become rules; Language models: how a machine predicts the next word; Ethics: what a machine should not decide',
  'Chemical Engineering':
    'Material balances: why nothing gets lost on its way through a plant; Reactors: how a reaction is kept at its pace; Distillation: how liquids are taken apart; Process safety: how a plant is stopped in time',
  'Aerospace Engineering':
    'Aerodynamics: why a wing carries; Propulsion: how an engine pushes; Orbits: how a satellite falls and never lands; Flight control: how an aircraft stays level',
  Biotechnology:
    'Genetics: how living things pass on what they are; Fermentation: how cells work for us in a tank; Enzymes: how reactions run at the heat of a body; Bioinformatics: how to read a million letters of DNA',
  Robotics:
    'Kinematics: where an arm ends when its joints turn; Sensors: how a machine notices the world; Actuators: what moves a joint; Path planning: how to get around a chair',

  Finance:
    'Time value of money: why a rupee is worth more today than next year; Budgeting: which plans deserve the money; Risk: what to do before something goes wrong; Financial statements: how a company’s year fits on two pages',
  Marketing:
    'Market research: what customers want before they say it; Pricing: what people are ready to pay; Branding: why a name is worth money; Promotion: how to be noticed and believed',
  'Human Resources':
    'Recruitment: how to find the right person; Training: how people get better at their work; Pay: what is fair, and what it costs; Labour law: what an employer must do, and may not',
  Operations:
    'Inventory: how much to keep in store; Quality: how to make the hundredth piece as good as the first; Supply chains: how things arrive in time; Scheduling: what is done first',
  'Business Analytics':
    'Descriptive statistics: what a few numbers tell about many; Forecasting: what next month may bring; Dashboards: how numbers become a picture; Decision models: how to compare plans by numbers',
  'International Business':
    'Trade: why countries buy from each other; Exchange rates: what a contract is worth in another currency; Customs: what happens to goods at a border; Culture: why the same offer is read in two ways',
  Entrepreneurship:
    'Opportunities: which problem is worth solving; Business models: who pays, and for what; Funding: where the first money comes from; Growth: what changes with the hundredth customer',

  'General Medicine':
    'History taking: what to ask a patient first; Diagnosis: how signs lead to an illness; Infections: what bacteria and viruses do; Treatment: which drug, how much and for how long',
  'General Surgery':
    'Anatomy: what lies under the knife; Asepsis: how germs are kept out; Anaesthesia: how a patient sleeps without pain; Wound care: how a cut heals',
  Paediatrics:
    'Growth: what a child can do at which age; Vaccines: how a child is protected in advance; Nutrition: what a child needs to eat; Newborn care: what counts in the first hour of a life',
  'Dental Surgery':
    'Tooth anatomy: what a tooth is made of; Fillings: how a hole is closed; Orthodontics: how teeth are moved; Oral hygiene: how to keep dentists out of work',
  Nursing:
    'Vital signs: what pulse, breath and temperature tell; Medication: how the right dose reaches the right patient; Infection control: how germs are kept from spreading; First aid: what counts in the first minutes',
  Physiotherapy:
    'Muscles: what moves a joint; Rehabilitation: how to walk again after an operation; Posture: why backs hurt; Training: how much exercise helps, and how much harms',
  Radiology:
    'X-rays: how bones become visible; Ultrasound: how echoes make a picture; Magnetic resonance: how magnets show soft tissue; Radiation safety: how to see much with a small dose',

  'Corporate Law':
    'Company formation: how a company is born; Contracts: which promises a court enforces; Mergers: how two companies become one; Duties of directors: what the heads of a company answer for',
  'Criminal Law':
    'Intent: what somebody wanted to happen; Evidence: what counts in court; Bail: who may wait at home for the trial; Sentencing: what a punishment is for',
  'Constitutional Law':
    'Fundamental rights: what no law may take away; Separation of powers: who makes, applies and judges the law; Federalism: what the states decide themselves; Judicial review: when a court can strike down a law',
  'Intellectual Property':
    'Patents: who may use an invention; Copyright: who may copy a text or a song; Trademarks: who may use a name; Licences: how rights are lent for money',

  'Fashion Design':
    'Textiles: how a cloth falls; Pattern making: how a flat cloth fits a body; Draping: how a form is found on the figure; Fashion history: why clothes look as they do',
  'Interaction Design':
    'User research: what people really do; Wireframes: what stands where on a screen; Prototyping: how to try an idea before it is built; Usability testing: where people get stuck',
  'Product Design':
    'Ergonomics: how a thing fits the hand; Materials: what a thing should be made of; Sketching: how to think with a pencil; Sustainability: what becomes of a thing that is worn out',
  'Interior Design':
    'Space planning: how people move through a room; Lighting: how a room changes with the hour; Colour: how a wall makes a room wider; Furniture: what is used, and what only stands there',
  Animation:
    'Storyboards: how a film is told in drawings first; Character design: how a figure is known by its outline; Timing: how many pictures a jump needs; Rendering: how light is calculated',

  Accounting:
    'Double entry: why every amount is written twice; Balance sheets: what a company owns and owes; Depreciation: how a machine loses its value; Auditing: how to check that the books are right',
  'Banking and Insurance':
    'Deposits: what a bank does with savings; Loans: who gets money, and at what price; Premiums: what it costs to share a risk; Claims: what is paid when something happens',
  Taxation:
    'Income tax: who pays, and from which amount on; Goods and services tax: what is added to a price; Deductions: what lowers the tax; Returns: what has to be declared, and by when',
  Economics:
    'Supply and demand: how a price comes about; Inflation: why money buys less each year; Competition: when markets work, and when they don’t; Public finance: how the state gets and spends its money',
  'E-Commerce':
    'Online shops: how a visitor becomes a customer; Digital payments: how money travels safely; Logistics: how a parcel finds the door; Customer reviews: why strangers are believed',

  Physics:
    'Mechanics: why things move, and why they stop; Electromagnetism: how currents and magnets belong together; Optics: what light does at a lens; Quantum physics: how the very small behaves',
  Chemistry:
    'Atomic structure: what an atom is made of; Organic chemistry: what carbon can build; Thermochemistry: which reactions give off heat; Chemical analysis: how to find out what is in a glass',
  Mathematics:
    'Calculus: how fast things change; Algebra: how to work with what is not known yet; Geometry: which shapes fit together; Number theory: what is special about prime numbers',
  Statistics:
    'Probability: how likely something is; Sampling: whom to ask, and how many; Hypothesis tests: when a difference is more than chance; Regression: how one number follows from others',
  Microbiology:
    'Bacteria: which tiny cells live with us, and which against us; Viruses: how something multiplies that isn’t alive; Cultures: how to grow what nobody can see; Immunology: how a body remembers an enemy',
  'Data Science':
    'Data cleaning: what to do with gaps and errors; Visualisation: how a table becomes a picture; Predictive models: how a program learns from examples; Big data: what to do when one computer is not enough',
  'Environmental Science':
    'Ecosystems: who lives from whom; Climate: how the weather of decades changes; Pollution: where waste goes; Conservation: how to keep what is rare',

  English:
    'Literature: what a text says between its lines; Grammar: how a sentence holds together; Phonetics: how the sounds of a language are made; Essay writing: how a thought becomes three pages',
  History:
    'Source criticism: whom to believe; Ancient India: how people lived in the first cities; Colonial rule: how a company came to govern a country; Independence: how foreign rule ended',
  Psychology:
    'Memory: why we forget; Development: how children learn to think; Social psychology: how others change our opinions; Clinical psychology: when a mind needs help',
  'Political Science':
    'Democracy: how votes become decisions; Constitutions: which rules bind those who rule; Parties: who stands for what; International relations: when states keep their promises',
  Sociology:
    'Family: how people live together; Caste and class: who meets whom; Migration: why people leave; Field work: how to ask without disturbing',
  Geography:
    'Landforms: how mountains rise and wear away; Climate zones: why it rains where it does; Cartography: how a globe becomes flat; Urban geography: why cities grow where they do',

  Pharmaceutics:
    'Tablets: how a drug becomes something to swallow; Solubility: what dissolves, and how fast; Dosage forms: when a syrup is better than a pill; Stability: how long a medicine lasts',
  Pharmacology:
    'Receptors: where a drug takes hold; Absorption: how a drug gets into the blood; Side effects: what else a drug does; Antibiotics: what harms bacteria and spares us',
  'Drug Analysis':
    'Chromatography: how a mixture is taken apart; Titration: how to measure an amount by a reaction; Spectroscopy: how light tells a substance; Quality control: when a batch must not be sold',

  'Urban Design':
    'Streets: where people like to walk; Public spaces: where a city meets; Transport: how people get to work; Density: how many can live well in one place',
  'Landscape Architecture':
    'Planting: what grows where; Drainage: where the rain goes; Parks: how a garden serves a whole town; Site planning: what a place already has',
  'Building Conservation':
    'Building surveys: what an old house is made of; Historic materials: which mortar fits which stone; Repair: how much to renew; Reuse: what an old building can become',

  'Hotel Management':
    'Front office: how a guest is received; Housekeeping: how a room is new every day; Revenue management: what a night should cost; Guest service: what a guest remembers',
  'Culinary Arts':
    'Knife skills: how to cut fast and safely; Sauces: how a few basics lead to hundreds; Baking: why dough rises; Food safety: what has to stay cold',
  'Travel and Tourism':
    'Destinations: what brings people to a place; Itineraries: how much fits into a day; Ticketing: how a fare is made; Responsible tourism: what a visit leaves behind',

  'Software Development':
    'Programming: how to tell a machine what to do; Version control: how many people change one program; Debugging: how to find the line that is wrong; Testing: how to know that a program still works',
  'Cloud Computing':
    'Virtual machines: how one computer acts as many; Cloud storage: where files are kept for people everywhere; Scaling: what to do when everybody comes at once; Billing: what is paid by the minute',
  'Cyber Security':
    'Encryption: how to write so that only one can read; Authentication: how to prove who you are; Network defence: how to keep strangers out; Incident response: what to do after a break-in',
  'Data Analytics':
    'Spreadsheets: how to get an answer from a table; Queries: how to ask a database; Charts: which picture fits which number; Reporting: what a manager needs on one page',

  Journalism:
    'Interviews: how to ask what nobody wants to answer; Fact-checking: how to know that something is true; News writing: what belongs in the first sentence; Press law: what may be printed',
  'Film Making':
    'Scripts: how a story becomes scenes; Camera work: where to stand, and what to show; Editing: when to cut; Sound: what is heard but not seen',
  Advertising:
    'Copywriting: how to say something in six words; Target groups: whom to talk to; Campaigns: when and where an idea is seen; Media buying: what a glance costs',
  'Public Relations':
    'Press releases: how news reaches the papers; Crisis communication: what to say when things go wrong; Events: why people come; Social media: how to talk with many at once',

  Agronomy:
    'Crop rotation: what follows what on a field; Irrigation: when to water, and how much; Fertilisers: what a plant finds missing; Weed control: what grows without being asked',
  Horticulture:
    'Grafting: how two plants become one; Pruning: which branches to cut; Greenhouses: how to have tomatoes in winter; Pest control: who else eats from the tree',
  'Soil Science':
    'Soil texture: how sand, silt and clay differ; Soil life: who works in the ground; Nutrients: what a soil can give; Erosion: how fields are lost to the rain',

  'Early Childhood':
    'Play: how children learn without a lesson; Language development: when the first sentences come; Motor skills: how a hand learns to hold a pencil; Work with parents: how school and home pull together',
  'Special Education':
    'Assessment: what a child can do already; Inclusion: how one lesson fits everybody; Learning aids: what helps to read, hear or write; Individual plans: which step comes next',
  'School Leadership':
    'Timetables: who teaches whom, and when; School budgets: what a school can afford; Teamwork: how colleagues learn from each other; School law: what a head teacher answers for',
}

/**
 * One entry of a TAUGHT text after parsing. In the text, a topic's name and description are
 * separated by a colon and a space, and topics by a semicolon and a space. The two fields are the
 * parts on either side of that colon, without the separators.
 */
interface Topic {
  /**
   * Unique only together with its branch: 'Training' is a topic of both 'Human Resources' and
   * 'Physiotherapy', with different descriptions. Code that gathers topics from several branches
   * can't use the name alone as a key. It starts with a capital, as it does in the text, so that
   * it can open a sentence that the other field completes: "Thermodynamics is about how heat
   * becomes work, and why never all of it".
   */
  name: string
  /** Continues "is about …". */
  about: string
}

/**
 * Takes a branch name exactly as studies.ts spells it and parses its text anew on each call, so
 * callers get their own array and objects and may change them without touching TAUGHT. Topics keep
 * the order of the text. For 'Robotics' the text is cut into four pieces, the first of which
 * becomes the name 'Kinematics' with 'where an arm ends when its joints turn'. For a branch
 * without an entry the optional call gives undefined, the fallback turns it into an empty list,
 * and the result is an empty array rather than an error.
 */
export const topicsOf = (branch: string): Topic[] =>
  (TAUGHT[branch]?.split('; ') ?? []).map(topic => {
    // Only the first two parts are kept, so a description must not contain a colon followed by a
    // space: everything from there on would be dropped without notice. A semicolon followed by a
    // space would do other harm, as the rest of the description would already have become a topic
    // of its own. Commas are harmless, as in 'where a current goes, and what it does there'. A
    // piece without a colon becomes a name with an empty description. The defaults also keep both
    // values strings where the compiler treats array elements as possibly undefined.
    const [name = '', about = ''] = topic.split(': ')
    return {name, about}
  })
