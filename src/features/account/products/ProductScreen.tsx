/*
 * Shows the products page from two requests, one for what the student has bought and one for
 * recommended groups. The page needs both: a skeleton stands in until each has data, and a failure
 * of either replaces the page with an error. Both are repeated together on a pull to refresh,
 * after an enrolment and through the network status hook. `Products` then draws the checked
 * records, or a notice when there is nothing to list.
 */
import {useState} from 'react'
import {Image, ScrollView, StyleSheet, View} from 'react-native'
import {wholeRecords} from '#/core/records'
import {useNetworkStatus} from '#/core/useNetworkStatus'
import {useVisitor} from '#/core/useVisitor'
import type {ScreenProps} from '#/navigation/routes'
import {RefreshControl} from '#/platform/RefreshControl'
import type {ProductGroup, ProductRecord} from '#/services/Product'
import {DashboardHeader} from '#/shared/header/DashboardHeader'
import {getPurchasedProducts, getRecommendedProducts} from '#/store/products'
import {useRequest} from '#/store/useRequest'
import {AppBase} from '#/ui/AppBase'
import {ErrorSomethingWentWrong} from '#/ui/ErrorSomethingWentWrong'
import {showProblemUnless} from '#/ui/notices'
import {SCREEN} from '#/ui/scaling'
import {CustomText, Heading2} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {Banner} from './Banner'
import {CardCarousel} from './CardCarousel'
import {OtherProductsCard} from './OtherProductsCard'
import {ProductsLoadingSkeleton} from './ProductsLoadingSkeleton'
import {PurchasedProductCard} from './PurchasedProductCard'

/** The products that the student has bought, and all others. */
export function ProductScreen({navigation}: ScreenProps<'Products'>) {
  const user = useVisitor('products')
  // Stays undefined without a user, so neither request gets a query lacking an id.
  const userQuery = user && {user_id: user.id}
  // Products are bought on web pages that open over this one.
  const purchased = useRequest(getPurchasedProducts, userQuery, {onFocus: true})
  const recommended = useRequest(getRecommendedProducts, userQuery, {onFocus: true})
  // Gathered in a list so that refreshing, retrying and the failure check treat both alike; a
  // request added here takes part in all three.
  const requests = [purchased, recommended]
  const failed = requests.filter(({status}) => status === 'failed')

  const [isRefreshing, setRefreshing] = useState(false)
  // Serves both the pull gesture and `onRefresh` of the cards, so the refresh indicator also
  // appears after an enrolment.
  const refresh = async () => {
    setRefreshing(true)
    // Reloads both at the same time and waits for the slower one, so the indicator doesn't stop
    // early.
    const answers = await Promise.all(requests.map(request => request.reload()))
    setRefreshing(false)
    // A reload that answers false has failed: [true, false] passes false and shows the problem,
    // whereas [true, true] passes true.
    showProblemUnless(!answers.includes(false))
  }
  useNetworkStatus(() => {
    // `useRequest` retries the failed ones itself.
    for (const request of requests) if (!request.failure) request.reload()
  })

  // Comes before the page itself, so even when one request has data, the failure of the other
  // takes over the screen.
  if (failed.length > 0)
    return (
      <AppBase showTopStatusBar>
        <ErrorSomethingWentWrong
          onBackPress={() => navigation.goBack()}
          onRetry={() => {
            // Repeats only what failed; a request that succeeded keeps its data.
            for (const request of failed) request.reload()
          }}
        />
      </AppBase>
    )
  return (
    <AppBase showTopStatusBar statusBgColor={THEME_COLORS.PURPLE_11} bgColor={THEME_COLORS.PURPLE_11}>
      <DashboardHeader page_source="products" />
      {purchased.data && recommended.data ? (
        <ScrollView
          style={styles.page}
          refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
        >
          <Products
            purchased={wholeRecords(purchased.data.data?.single_offering, 'id')}
            groups={wholeRecords(recommended.data.data, 'label')}
            onRefresh={refresh}
          />
        </ScrollView>
      ) : (
        <ProductsLoadingSkeleton />
      )}
    </AppBase>
  )
}

/**
 * Both lists have been through `wholeRecords`, so they are arrays here, even if the answers lacked
 * them. The groups are checked for `label`, which serves as their React key and so must be unique.
 */
interface ProductsProps {
  purchased: ProductRecord[]
  groups: ProductGroup[]
  onRefresh: () => void
}

/**
 * Counts groups, not the products in them. One group with an empty list is enough to show the
 * page, and the carousel then puts its own message under that label. With no groups but some
 * purchases, the banner and the purchased section appear without the list's heading.
 */
const Products = ({purchased, groups, onRefresh}: ProductsProps) =>
  purchased.length + groups.length > 0 ? (
    <>
      <Banner purchasedProducts={purchased} />
      {purchased.length > 0 && (
        <View style={styles.purchased}>
          <CustomText role="heading" style={styles.purchasedTitle}>
            My purchased products
          </CustomText>
          <CardCarousel items={purchased} card={item => <PurchasedProductCard item={item} />} />
        </View>
      )}
      {groups.length > 0 && <Heading2 text="List of all products" style={styles.title} />}
      {groups.map(({label, spg_data}) => (
        <View key={label} style={styles.group}>
          <CustomText role="heading" style={styles.label}>
            {label}
          </CustomText>
          <CardCarousel
            items={spg_data}
            card={item => <OtherProductsCard item={item} product_type="recommended" onRefresh={onRefresh} />}
          />
        </View>
      ))}
    </>
  ) : (
    <View style={styles.nothing}>
      <Image source={require('../../../../assets/images/no_products.webp')} style={styles.picture} />
      <Heading2 text="Out of products now, but more coming soon." textStyle={styles.centred} />
      <CustomText fontSize={14} lineHeight={20}>
        Check back later!
      </CustomText>
    </View>
  )

/**
 * The purchased section's background has to stay the same as the orange hill in `Banner`, or a
 * seam would show where they meet. The picture is a square of 60% of the screen's width, for
 * instance 216 on a screen 360 wide.
 */
const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: THEME_COLORS.WHITE_COLOR},
  purchased: {paddingTop: 4, paddingBottom: 20, gap: 12, backgroundColor: COLORS.COLOR_ORANGE_7},
  purchasedTitle: {
    marginHorizontal: 20,
    fontSize: 16,
    lineHeight: 24,
    fontFamily: FONTS.POPPINS_SEMI_BOLD,
    color: COLORS.WHITE_COLOR,
  },
  title: {marginTop: 20, marginHorizontal: 20},
  group: {marginTop: 8, marginBottom: 16, gap: 12},
  label: {
    marginHorizontal: 20,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: FONTS.POPPINS_MEDIUM,
    color: THEME_COLORS.DARK_5,
  },
  nothing: {alignItems: 'center', marginTop: '25%', paddingHorizontal: 24, gap: 8},
  picture: {width: SCREEN.WIDTH * 0.6, height: SCREEN.WIDTH * 0.6},
  centred: {textAlign: 'center'},
})
