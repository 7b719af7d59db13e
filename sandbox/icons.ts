import fs from 'node:fs'

const {icons}: {icons: Record<string, {body: string}>} = JSON.parse(
  fs.readFileSync(require.resolve('@iconify-json/lucide/icons.json'), 'utf8'),
)

/** Icons of the Lucide set by the words of a name. Specific subjects come before general words. */
const ICONS: [about: RegExp, icon: string][] = [
  [/robot|artificial/i, 'bot'],
  [/game/i, 'gamepad-2'],
  [/mechanic|production/i, 'wrench'],
  [/pvt|private/i, 'building'],
  [/deemed/i, 'award'],
  [/civil serv|civil servant|government|govt/i, 'landmark'],
  [/civil|site engineer/i, 'hard-hat'],
  [/electr|solar|energy/i, 'zap'],
  [/aero|pilot/i, 'plane-takeoff'],
  [/nurs|physio|health/i, 'heart-pulse'],
  [/medic|MBBS|doctor|surg|hospital(?!ity)/i, 'stethoscope'],
  [/pharma|drug/i, 'pill'],
  [/\blaw\b|lawyer|legal|LLM|advocate|judge/i, 'scale'],
  [/archit|planner\b|urban/i, 'drafting-compass'],
  [/design|drawing/i, 'pen-tool'],
  [/chef|culinary|canteen|eat\b/i, 'chef-hat'],
  [/hospitality|hotel|travel/i, 'hotel'],
  [/agri|farm|soil|horti|sow/i, 'sprout'],
  [/media\b|journal|newspaper|reporter|speak/i, 'mic'],
  [/film|camera|advertis/i, 'clapperboard'],
  [/computer appl|software|coding|\bapp\b|cloud|cyber/i, 'code'],
  [/commerce|account|tax|bank|insurance|econom/i, 'calculator'],
  [/management|business|marketing|MBA|finance/i, 'briefcase-business'],
  [/chemis|scientist|laborator/i, 'flask-conical'],
  [/biolog/i, 'dna'],
  [/physic|science/i, 'atom'],
  [/math|statist/i, 'chart-pie'],
  [/psycholog|sleep|counsellor/i, 'brain'],
  [/engineer/i, 'cog'],
  [/\barts?\b|humanit|histor|sociolog|opinion/i, 'palette'],
  [/language|english|hindi|german\b/i, 'languages'],
  [/education|teach|classroom|lecture|tutor/i, 'presentation'],

  [/fame|\btop colleges/i, 'star'],
  [/weather/i, 'sun'],
  [/sport|friday|sunday/i, 'medal'],
  [
    /abroad|countr|\bvisa|germany|ireland|canada|australia|france|singapore|zealand|london|italy|malaysia|netherlands|kingdom|states/i,
    'globe',
  ],
  [/olympiad/i, 'medal'],
  [/scholarship|fees|salary|\bearn|intern|paid/i, 'hand-coins'],
  [/topper|rank|results?\b|mark/i, 'trophy'],
  [/admit card|register|registration|form\b|credit|counselling|seats/i, 'clipboard-check'],
  [/minutes|morning|ninety days|months|day\b|years?\b/i, 'calendar-clock'],
  [/exam|paper|test|question.* read|syllabus/i, 'file-text'],
  [/ask|question|answer/i, 'message-circle-question-mark'],
  [/review|writ|CV/i, 'pencil'],
  [/hostel|\brooms?\b|week at college/i, 'bed'],
  [/club|everybody|friend|students/i, 'users'],
  [/librar|book|read/i, 'book-open'],
  [/news/i, 'newspaper'],
  [/online|phone|home/i, 'monitor-play'],
  [/school/i, 'school'],
  [/choice|stream|branch/i, 'signpost'],
  [/career|job|become|work/i, 'compass'],
  [/skill|idea|by myself|no coaching/i, 'lightbulb'],
  [/college|universit|campus|degree/i, 'landmark'],
  [/product/i, 'package'],
]

/** Returns the icons that match a name best, as SVG content of 24 by 24. */
export const iconsFor = (name: string, most = 1) =>
  ICONS.filter(([about]) => about.test(name))
    .slice(0, most)
    .map(([, icon]) => icons[icon]?.body ?? '')
