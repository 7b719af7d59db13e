export const SETTLE_MS = 0

export function onConnectionReport(listener: (isConnected: boolean | null) => void) {
  const report = () => listener(navigator.onLine)
  const first = setTimeout(report)
  addEventListener('online', report)
  addEventListener('offline', report)
  return () => {
    clearTimeout(first)
    removeEventListener('online', report)
    removeEventListener('offline', report)
  }
}
