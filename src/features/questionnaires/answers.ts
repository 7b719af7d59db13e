import {findUser} from '#/core/currentUser'
import {perLogin} from '#/core/loginScope'
import {textOf} from '#/core/records'
import type {IdpOption} from '#/services/IdpService'
import {saveQueue} from '#/store/saveQueue'
import {showProblem} from '#/ui/notices'
import {type Ask, type Form, LOST, type Questionnaire, questionIn} from './questionnaire'

export const uidOfStudent = async () => (await findUser())?.id

/** Each notice takes the place of the one before, so that the last has to count them all. */
const tellLost = (what: string, lost: number) =>
  showProblem(`${lost > 1 ? `${lost} answers` : what} couldn’t be saved. Please try again.`)

/** Outlives the screen: a student who comes back must find what they tapped last. */
const savesOfStudent = perLogin(saveQueue)

interface Tap {
  ask: Ask
  option: IdpOption
  isOn: boolean
}

function apply(form: Form, {ask: {of, isSingle}, option, isOn}: Tap): Form {
  const asked = questionIn(form, of)
  const id = `${option.id}`
  const others = isSingle ? [] : asked.chosen.filter(other => other !== id)
  const chosen = isOn ? [...others, id] : others
  return {...form, questions: {...form.questions, [of]: {...asked, chosen}}}
}

/**
 * What one student has answered.
 *
 * A tap shows at once and is saved behind the taps before it. What shows is always what the server holds with the taps
 * on their way on top, so one that gets lost takes only itself back.
 */
export function createAnswers(questionnaire: Questionnaire, onChange: () => void) {
  const saves = savesOfStudent()
  let held: Form = {questions: {}}
  let taps: Tap[] = []
  /** Questions whose options are being asked for. */
  let loading: string[] = []
  /** With which answer the dependent questions were loaded. */
  let loadedWith: Record<string, string> = {}

  const answerTo = (name: string) => questionIn(held, name).chosen.join()

  async function save(tap: Tap) {
    const {ask, option, isOn} = tap
    const {together = []} = ask
    const before = taps.slice(0, taps.indexOf(tap) + 1)
    const mine = before.filter(other => other === tap || together.includes(other.ask.of))
    const form = mine.reduce(apply, held)
    const isWhole = together.every(name => questionIn(form, name).chosen.length > 0)
    if (!ask.save || !isWhole) return
    await ask.save({option, isOn, form, uid: await uidOfStudent()})
    held = form
    await end(mine, ask)
  }

  /** These taps are no longer on their way. */
  async function end(ended: Tap[], ask: Ask) {
    taps = taps.filter(tap => !ended.includes(tap))
    const isNewest = !taps.some(({ask: {of}}) => of === ask.of)
    if (isNewest) await loadWhatFollows(ask)
    onChange()
  }

  /** Asks for the questions that depend on an answer. Those that belong to it already stay as they are. */
  async function loadWhatFollows({of, leadsTo}: Ask) {
    if (!leadsTo) return
    const answer = answerTo(of)
    const before = loadedWith[of] ?? ''
    const stays = (name: string) => answer === before && !!questionIn(held, name).options
    const missing = leadsTo.lists.filter(name => !stays(name))
    // The first answer may be the one that was lost.
    if (!missing.length || !(answer || before)) return
    loading = missing
    onChange()
    const questions = await leadsTo.load(held, await uidOfStudent()).catch(() => undefined)
    const found = Object.entries(questions ?? Object.fromEntries(missing.map(name => [name, LOST])))
    const fresh = found.filter(([name]) => !stays(name))
    held = {...held, questions: {...held.questions, ...Object.fromEntries(fresh)}}
    if (questions) loadedWith[of] = answer
    loading = []
  }

  return {
    /** What the server holds, with the taps that are on their way. */
    form: () => taps.reduce(apply, held),
    /** The questions whose options are on their way. */
    awaited: () => [...loading, ...taps.flatMap(({ask}) => ask.leadsTo?.lists ?? [])],

    /** What the server holds now. */
    async read() {
      held = await questionnaire.read(await uidOfStudent())
      loadedWith = Object.fromEntries(Object.keys(held.questions).map(name => [name, answerTo(name)]))
      return held
    },

    add(tap: Tap) {
      taps = [...taps, tap]
      saves.add(
        () => save(tap),
        lost => {
          tellLost(`“${textOf(tap.option.name) ?? 'Your answer'}”`, lost)
          return end([tap], tap.ask)
        },
      )
    },
    /** Asks again for the options that an answer leads to. */
    retry: (ask: Ask) => saves.add(() => end([], ask)),

    /** What is typed is saved once the typing rests. */
    type: (name: string, post: (uid?: number) => Promise<unknown>) =>
      saves.settle(
        name,
        async () => post(await uidOfStudent()),
        lost => tellLost('Your score', lost),
      ),
    forget: saves.drop,
    forgetAll: saves.dropAll,
    areSaved: saves.idle,
  }
}
