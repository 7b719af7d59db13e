/** Runs a call and ignores its errors, for background work such as analytics. */
export async function quietly(call: () => unknown) {
  try {
    await call()
  } catch {}
}
