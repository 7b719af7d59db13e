/** Runs async tasks one after the other. The first starts synchronously, and a failure doesn't stop the next. */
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
