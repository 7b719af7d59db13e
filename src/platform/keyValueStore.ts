import AsyncStorage from '@react-native-async-storage/async-storage'

/** Persistent storage for texts. In a browser it is the local storage. */
export const keyValueStore = {
  getItem: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  setItem: (key: string, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  getAllKeys: (): Promise<readonly string[]> => AsyncStorage.getAllKeys(),
  removeItem: (key: string): Promise<void> => AsyncStorage.removeItem(key),
}
