export function onStoredElsewhere(key: string, listener: (value: string | null) => void) {
  const onStorage = (change: StorageEvent) => {
    if (change.key === key) listener(change.newValue)
  }
  addEventListener('storage', onStorage)
  return () => removeEventListener('storage', onStorage)
}
