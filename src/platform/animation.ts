/** For `useNativeDriver`, which keeps animations smooth while JavaScript is busy. Browsers have no such driver. */
export const nativeDriver = true
