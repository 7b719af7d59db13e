/** For `useNativeDriver`: movement goes on while JavaScript is busy. Only phones have such a driver. */
export const nativeDriver = true
