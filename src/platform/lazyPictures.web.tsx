/** Browsers observe each picture: see RemoteImage.web.tsx. */
export {FlatList as LazyFlatList, ScrollView as LazyScrollView, View as LazyBlock} from 'react-native'
export const useIsNear = () => true
