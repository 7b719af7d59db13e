/** Runs one piece of work after the other, the first at once. One that fails doesn't hold up the next. */
export function serialQueue() {
  let last: Promise<unknown> | undefined
  return <Result>(work: () => Promise<Result>) => {
    const result = last?.then(work, work) ?? work()
    last = result
    const end = () => {
      if (last === result) last = undefined
    }
    result.then(end, end)
    return result
  }
}
