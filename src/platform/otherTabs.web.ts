export function onStoredElsewhere(start: string, listener: (value: string | null, key: string) => void) {
  const onStorage = ({key, newValue}: StorageEvent) => {
    if (key?.startsWith(start)) listener(newValue, key)
  }
  addEventListener('storage', onStorage)
  return () => removeEventListener('storage', onStorage)
}
