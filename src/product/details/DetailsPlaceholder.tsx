/*
 * Fills the product screen while there is nothing of the product to draw. The caller's flags
 * choose between a skeleton, a plain retry, and a failure notice with ways out to the search and
 * to customer service. It keeps no state of its own: `DetailsPage` hands in fresh flags on each
 * render, and `onRetry` leads back to the page's own loading.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { InvalidLayout, statusType } from '../../kit/status/InvalidLayout'
import { LoadFailure } from '../../kit/status/LoadFailure'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { loginStore } from '../../shell/login/loginStore'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { DetailsSkeleton } from '../components/DetailsSkeleton'
import { reportDevMark } from './statistics'

const SEARCH_HOME = 102003
const CUSTOMER_SERVICE = 125008

interface DetailsPlaceholderProps {
  isLoading: boolean
  showsSpinner: boolean
  /** A product that the search has listed and that doesn't load has most likely left the shelf. */
  isFromSearch: boolean
  isUnanswered: boolean
  onRetry: () => void
}

/**
 * Jumps with type `replace`, unlike the way to customer service, since there is no product here to
 * come back to.
 */
function searchInstead() {
  reportDevMark('invalidPress')
  RouterMapper.jump({ actionID: SEARCH_HOME }, { type: 'replace' })
}

/**
 * The jump waits for the login check. An answer without a login, or no answer, leaves the shopper
 * on the failure notice.
 */
async function askCustomerService() {
  const answer = await loginStore.checkLogin({ autoPull: true })
  if (answer?.isLogin) RouterMapper.jump({ actionID: CUSTOMER_SERVICE })
}

const renderServiceLink = () => (
  <TouchableOpacity style={styles.service} onPress={askCustomerService}>
    <Text style={styles.serviceText}>联系客服</Text>
  </TouchableOpacity>
)

function renderFailure({ isFromSearch, isUnanswered, onRetry }: DetailsPlaceholderProps) {
  // Comes first, so a missing answer wins over `isFromSearch`: while nobody has answered, nothing
  // says that the product has left the shelf, and trying again is the sensible offer.
  if (isUnanswered) return <LoadFailure onRetry={onRetry} contentContainerStyle={styles.status} />
  const desc = isFromSearch ? '商品已下架' : '程序员加紧修复中'
  return (
    <InvalidLayout
      status={statusType.HTTP_ERROR}
      contentConf={{
        // Both texts share one way on, the search. Only the `noNetwork` case below asks for the
        // same product again.
        httpError: () => ({ desc, btnDesc: '搜索商品', onBtnPress: searchInstead }),
        noNetwork: () => ({ onBtnPress: onRetry })
      }}
      hint="请点击搜索查询类似商品或联系客服"
      renderBehindButton={renderServiceLink}
      style={styles.white}
      contentContainerStyle={styles.status}
    />
  )
}

/** Stands for a product until it has loaded, and when it can't. */
export function DetailsPlaceholder(props: DetailsPlaceholderProps) {
  // The spinner has its own flag because it can outlast the skeleton: `DetailsPage` also sets it
  // while coupons load, when `isLoading` may be false already.
  return (
    <View style={styles.page}>
      <NavigationBar noLine loading={props.showsSpinner} style={styles.white} />
      <View style={styles.body}>{props.isLoading ? <DetailsSkeleton /> : renderFailure(props)}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingBottom: screen.bottomInset, backgroundColor: Colors.white },
  white: { backgroundColor: Colors.white },
  body: { flex: 1, overflow: 'hidden' },
  status: { paddingTop: getPt(135) },
  service: { marginTop: getPt(16), padding: getPt(20) },
  serviceText: { fontSize: FontSizes.f28, color: Colors.brand }
})
