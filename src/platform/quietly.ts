/** For what the user doesn't wait for, reports and measurements above all: whatever goes wrong disturbs nobody. */
export async function quietly(call: () => unknown) {
  try {
    await call()
  } catch {}
}
