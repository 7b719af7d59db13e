import {findUser} from '#/core/currentUser'
import {perLogin} from '#/core/loginScope'
import {textOf} from '#/core/records'
import type {IdpOption} from '#/services/IdpService'
import {saveQueue} from '#/store/saveQueue'
import {endProblem, showProblem} from '#/ui/notices'
import {type Ask, FAILED, type Form, type Questionnaire, questionIn} from './questionnaire'

export const uidOfStudent = async () => (await findUser())?.id

/** A notice replaces the previous one, so it has to count all failures in a row. */
const saveProblem = (what: string, failures = 1) =>
  `${failures > 1 ? `${failures} answers` : what} couldn’t be saved. Please try again.`
const nameOf = ({name}: IdpOption) => `“${textOf(name) ?? 'Your answer'}”`
const SCORE = 'Your score'

/** Outlives the screen, so that a student who comes back sees their last taps. */
const studentSaves = perLogin(saveQueue)

interface Tap {
  ask: Ask
  option: IdpOption
  isOn: boolean
}

function apply(form: Form, {ask: {question, isSingle}, option, isOn}: Tap): Form {
  const state = questionIn(form, question)
  const id = `${option.id}`
  const others = isSingle ? [] : state.chosen.filter(other => other !== id)
  const chosen = isOn ? [...others, id] : others
  return {...form, questions: {...form.questions, [question]: {...state, chosen}}}
}

/**
 * A student's answers, with optimistic updates: a tap shows at once, and is saved after the taps before it. The form
 * is the server's state with the pending taps applied, so a tap that fails is rolled back without affecting the others.
 */
export function createAnswers(questionnaire: Questionnaire, onChange: () => void) {
  const saves = studentSaves()
  let saved: Form = {questions: {}}
  let pending: Tap[] = []
  /** The questions whose options are loading. */
  let loading: string[] = []
  /** The answers with which the dependent questions were loaded. */
  let loadedWith: Record<string, string> = {}

  const answerTo = (name: string) => questionIn(saved, name).chosen.join()

  async function save(tap: Tap) {
    const {ask, option, isOn} = tap
    const {savedWith = []} = ask
    const earlier = pending.slice(0, pending.indexOf(tap) + 1)
    const batch = earlier.filter(other => other === tap || savedWith.includes(other.ask.question))
    const form = batch.reduce(apply, saved)
    const isComplete = savedWith.every(name => questionIn(form, name).chosen.length > 0)
    if (!ask.save || !isComplete) return
    await ask.save({option, isOn, form, uid: await uidOfStudent()})
    endProblem(saveProblem(nameOf(option)))
    saved = form
    await finish(batch, ask)
  }

  /** Removes taps that were saved or have failed. */
  async function finish(finished: Tap[], ask: Ask) {
    pending = pending.filter(tap => !finished.includes(tap))
    const isNewest = !pending.some(({ask: {question}}) => question === ask.question)
    if (isNewest) await loadDependents(ask)
    onChange()
  }

  /** Loads the questions that depend on an answer, except for those that were loaded with the same answer. */
  async function loadDependents({question, dependents}: Ask) {
    if (!dependents) return
    const answer = answerTo(question)
    const before = loadedWith[question] ?? ''
    const isCurrent = (name: string) => answer === before && !!questionIn(saved, name).options
    const missing = dependents.questions.filter(name => !isCurrent(name))
    // Without an answer there is nothing to load: the first one has failed.
    if (!missing.length || !(answer || before)) return
    loading = missing
    onChange()
    const questions = await dependents.load(saved, await uidOfStudent()).catch(() => undefined)
    const found = Object.entries(questions ?? Object.fromEntries(missing.map(name => [name, FAILED])))
    const fresh = found.filter(([name]) => !isCurrent(name))
    saved = {...saved, questions: {...saved.questions, ...Object.fromEntries(fresh)}}
    // A reloaded question has the server's answer, and its own dependents match that.
    for (const [name] of fresh) loadedWith[name] = answerTo(name)
    if (questions) loadedWith[question] = answer
    loading = []
  }

  return {
    /** Returns the server's state with the pending taps applied. */
    form: () => pending.reduce(apply, saved),
    /** Returns the questions whose options are loading, or will load after a pending tap. */
    loadingQuestions: () => [...loading, ...pending.flatMap(({ask}) => ask.dependents?.questions ?? [])],

    /** Reloads the server's state. */
    async read() {
      saved = await questionnaire.read(await uidOfStudent())
      loadedWith = Object.fromEntries(Object.keys(saved.questions).map(name => [name, answerTo(name)]))
      return saved
    },

    add(tap: Tap) {
      pending = [...pending, tap]
      saves.add(
        () => save(tap),
        failures => {
          showProblem(saveProblem(nameOf(tap.option), failures))
          return finish([tap], tap.ask)
        },
      )
    },
    /** Retries loading the questions that depend on an answer. */
    retry: (ask: Ask) => saves.add(() => finish([], ask)),

    /** Saves typed text with a debounce. */
    type: (name: string, post: (uid?: number) => Promise<unknown>) =>
      saves.settle(
        name,
        async () => {
          await post(await uidOfStudent())
          endProblem(saveProblem(SCORE))
        },
        failures => showProblem(saveProblem(SCORE, failures)),
      ),
    forget: saves.drop,
    forgetAll: saves.dropAll,
    areSaved: saves.idle,
  }
}
