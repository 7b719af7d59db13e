/*
 * Loads one purchased bundle and lists its product types, each under its own heading. The bundle
 * request supplies only the title and the types; every `OfferingSection` then fetches its products
 * itself, using the bundle's ids plus the id of its type.
 */
import {ScrollView, StyleSheet, View} from 'react-native'
import {wholeRecords} from '#/core/records'
import {useStudent} from '#/core/useStudent'
import type {ScreenProps} from '#/navigation/routes'
import {getMultipleProducts} from '#/store/products'
import {useRequest} from '#/store/useRequest'
import {AppBase} from '#/ui/AppBase'
import {BackNavBar} from '#/ui/BackNavBar'
import {ErrorSomethingWentWrong} from '#/ui/ErrorSomethingWentWrong'
import {Loaded} from '#/ui/Loaded'
import {Heading1, Heading2} from '#/ui/Text'
import {OfferingSection} from './OfferingSection'
import {ProductsLoadingSkeleton} from './ProductsLoadingSkeleton'

/** The products in a bundle that the student has bought. */
export function MyProductsScreen({route, navigation}: ScreenProps<'PurchasedProducts'>) {
  const {spg_id} = route.params
  const user_id = useStudent()?.id
  // Undefined until there is a student, so the request is never given a query without a user id.
  // The sections below spread this object into their own queries, which adds `user_id` and
  // `spg_id` to each.
  const bundle = user_id ? {user_id, spg_id} : undefined
  const offering = useRequest(getMultipleProducts, bundle)

  return (
    <AppBase showTopStatusBar showBottomStatusBar>
      <BackNavBar onBackPressed={() => navigation.goBack()} containerStyle={styles.bar} />
      <Loaded request={offering} loader={<ProductsLoadingSkeleton />}>
        {({data}) => {
          const types = wholeRecords(data.product_type, 'id')
          // An answer without usable types is treated like a failure: the student gets an error
          // with a retry, not a page with a lone title.
          if (!types.length) return <ErrorSomethingWentWrong onRetry={offering.reload} />
          return (
            <ScrollView contentContainerStyle={styles.page}>
              <Heading1 text={data.title} style={styles.title} />
              {types.map(type => (
                <View key={type.id} style={styles.section}>
                  <Heading2 text={type.display_name} style={styles.title} />
                  <OfferingSection name={type.name} query={{...bundle, product_type_id: type.id}} />
                </View>
              ))}
            </ScrollView>
          )
        }}
      </Loaded>
    </AppBase>
  )
}

const styles = StyleSheet.create({
  bar: {paddingHorizontal: 20, paddingVertical: 8},
  page: {paddingBottom: 32, gap: 20},
  title: {marginHorizontal: 20},
  section: {gap: 12},
})
