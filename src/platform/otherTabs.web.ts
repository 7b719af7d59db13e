export function onStoredElsewhere(key: string, listener: (value: string | null) => void) {
  const hear = (change: StorageEvent) => {
    if (change.key === key) listener(change.newValue)
  }
  addEventListener('storage', hear)
  return () => removeEventListener('storage', hear)
}
