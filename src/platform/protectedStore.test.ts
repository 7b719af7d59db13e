import AsyncStorage from '@react-native-async-storage/async-storage'

/** The phone's encrypted storage. On iOS it survives when the app is uninstalled. */
const mockPhone = new Map<string, string>()
/** The number of writes until the device is switched off. */
let mockChanges = Infinity
let mockRefusesReads = false
const mockChange = async (change: () => void) => {
  if (mockChanges-- <= 0) throw new Error('Switched off')
  change()
}
let mockReads = 0
jest.mock('expo-secure-store', () => ({
  getItemAsync: async (key: string) => {
    mockReads++
    if (mockRefusesReads) throw new Error('Refused')
    return mockPhone.get(key) ?? null
  },
  deleteItemAsync: (key: string) => mockChange(() => mockPhone.delete(key)),
  setItemAsync: (key: string, value: string) => {
    if (Buffer.byteLength(value) > 2048) throw new Error('Too long')
    return mockChange(() => mockPhone.set(key, value))
  },
}))

type Store = typeof import('./protectedStore')['protectedStore']
/** Starts the app again, with only the stored data of the last run. */
function start(): Store {
  let store: Store | undefined
  jest.isolateModules(() => {
    jest.doMock('@react-native-async-storage/async-storage', () => ({
      __esModule: true,
      default: {
        getItem: AsyncStorage.getItem,
        setItem: (key: string, value: string) => mockChange(() => AsyncStorage.setItem(key, value)),
        removeItem: (key: string) => mockChange(() => AsyncStorage.removeItem(key)),
      },
    }))
    store = require('./protectedStore').protectedStore
  })
  if (!store) throw new Error('No store')
  return store
}

const long = (letter: string) => letter.repeat(1999) + 'आशा🎓'.repeat(700)

beforeEach(async () => {
  mockPhone.clear()
  mockChanges = Infinity
  mockRefusesReads = false
  await AsyncStorage.clear()
})

test('a value of any length can be read, also after a restart', async () => {
  const store = start()
  for (const value of ['short', long('a'), long('b'), 'short again']) {
    await store.setItem('login', value)
    expect(await store.getItem('login')).toBe(value)
    expect(await start().getItem('login')).toBe(value)
  }
  expect(mockPhone.size).toBe(1)

  await store.removeItem('login')
  expect(await store.getItem('login')).toBeNull()
  expect(mockPhone.size).toBe(0)
})

test('an interrupted write leaves the old value or the new one, never a mixture', async () => {
  for (let changes = 0; ; changes++) {
    mockChanges = Infinity
    await start().setItem('login', long('a'))
    mockChanges = changes
    const isSaved = await start()
      .setItem('login', long('b'))
      .then(
        () => true,
        () => false,
      )
    expect(await start().getItem('login')).toBe(isSaved ? long('b') : long('a'))
    if (mockChanges > 0) break
  }
})

test('an interrupted removal never leaves half a value', async () => {
  for (let changes = 1; ; changes++) {
    mockChanges = Infinity
    await start().setItem('login', long('a'))
    mockChanges = changes
    await start()
      .removeItem('login')
      .catch(() => {})
    expect(await start().getItem('login')).toBeNull()
    if (mockChanges > 0) break
  }
})

test('the value of an uninstalled app isn’t read, and the next write deletes it', async () => {
  await start().setItem('login', long('a'))
  await AsyncStorage.clear()
  const store = start()
  expect(await store.getItem('login')).toBeNull()
  await store.setItem('login', 'new')
  expect([...mockPhone.values()]).toEqual(['new'])
})

test('if the phone refuses every read, a value can still be removed and replaced', async () => {
  await start().setItem('login', long('a'))
  mockRefusesReads = true
  const store = start()
  await store.removeItem('login')
  expect(mockPhone.size).toBe(0)
  await store.setItem('login', 'new')
  expect(await store.getItem('login')).toBe('new')
})

test('a read waits for pending writes', async () => {
  const store = start()
  const saved = Promise.all([store.setItem('login', long('a')), store.setItem('login', long('b'))])
  expect(await store.getItem('login')).toBe(long('b'))
  await saved
  expect(await start().getItem('login')).toBe(long('b'))
})

test('reads at the same time decrypt the value only once, since a start waits for several', async () => {
  await start().setItem('login', 'short')
  const store = start()
  mockReads = 0
  expect(await Promise.all([1, 2, 3].map(() => store.getItem('login')))).toEqual(['short', 'short', 'short'])
  expect(mockReads).toBe(1)
})
