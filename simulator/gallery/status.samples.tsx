/*
 * Shows the small parts that tell a user about a state: count badges, loading signs, list footers
 * and the layouts for failed or empty pages. The entries are plain functions without state of
 * their own, and the actions they offer answer with a toast. Boxes of fixed size stand in for the
 * places where these parts appear.
 */
import { CountBadge } from '../../src/kit/status/CountBadge'
import { DataErrorLayouts } from '../../src/kit/status/DataErrorLayouts'
import { InvalidLayout, statusType } from '../../src/kit/status/InvalidLayout'
import { LoadFailure } from '../../src/kit/status/LoadFailure'
import { LoadingFooter } from '../../src/kit/status/LoadingFooter'
import { LoadingIcon } from '../../src/kit/status/LoadingIcon'
import { LoadingView } from '../../src/kit/status/LoadingView'
import { NoMoreFooter } from '../../src/kit/status/NoMoreFooter'
import { Toast } from '../../src/shell/overlay/Toast'
import { StyleSheet, View } from '../../src/toolkit'
import type { Samples } from './Gallery'

/**
 * Shared by the `InvalidLayout` entries that offer a button. The callback receives the status, so
 * the toast tells which state the press came from.
 */
const retry = { onBtnPress: (status: string) => Toast.show(`重试：${status}`) }

/**
 * The badge counts sit around a limit: 99 is the highest two-digit number and 100 the first above
 * it. In the `InvalidLayout` entries, `contentConf` holds functions that return the texts and
 * button for a state. The entry for an empty page merges its own `desc` and `btnDesc` with
 * `retry`, whereas the one for nothing found passes no `contentConf` and relies on the layout's
 * own content.
 */
export default {
  'CountBadge: 7, 99, more': () => (
    <View style={styles.row}>
      {[7, 99, 100].map((count) => (
        <View key={count} style={styles.icon}>
          <CountBadge count={count} />
        </View>
      ))}
    </View>
  ),
  'LoadingIcon: black, white, red': () => (
    <View style={styles.row}>
      <LoadingIcon />
      <LoadingIcon iconType="white" />
      <LoadingIcon iconType="red" />
    </View>
  ),
  // `fillParent` needs a parent with a size, which the low box gives with its height of 100. The
  // next entry differs by an empty `loadingText`; leaving the prop out, as here, keeps the
  // default.
  LoadingView: () => (
    <View style={styles.low}>
      <LoadingView fillParent />
    </View>
  ),
  'LoadingView without text': () => (
    <View style={styles.low}>
      <LoadingView fillParent loadingText="" />
    </View>
  ),
  'LoadingFooter and NoMoreFooter': () => (
    <View style={styles.white}>
      <LoadingFooter />
      <LoadingFooter showLoading={false} desc="上拉加载更多" />
      <NoMoreFooter />
    </View>
  ),
  // Stands without a box around it, unlike the other entries, so it is shown at the size it takes
  // by itself.
  DataErrorLayouts: () => <DataErrorLayouts refreshData={() => Toast.show('刷新')} />,
  LoadFailure: () => (
    <View style={styles.page}>
      <LoadFailure onRetry={() => Toast.show('重试')} />
    </View>
  ),
  'InvalidLayout: server error, can be pulled': () => (
    <View style={styles.page}>
      <InvalidLayout
        status={statusType.HTTP_ERROR}
        contentConf={{ httpError: () => retry }}
        canRefresh
        onRefresh={() => Toast.show('下拉刷新')}
      />
    </View>
  ),
  'InvalidLayout: empty, with texts of its own': () => (
    <View style={styles.page}>
      <InvalidLayout
        status={statusType.EMPTY}
        hint="收藏的商品会在这里等你，降价时我们也会提醒你"
        contentConf={{ empty: () => ({ desc: '还没有收藏任何商品', btnDesc: '去逛逛', ...retry }) }}
      />
    </View>
  ),
  'InvalidLayout: nothing found': () => (
    <View style={styles.page}>
      <InvalidLayout status={statusType.SEARCH_NO_DATA} />
    </View>
  ),
  'InvalidLayout: no network': () => (
    <View style={styles.page}>
      <InvalidLayout status="noNetwork" contentConf={{ httpError: () => retry }} />
    </View>
  )
} satisfies Samples

/**
 * The grey row makes the white loading icon and the white squares under the badges visible. The
 * height of 560 gives the full-page layouts the room of a screen within the gallery.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 24, padding: 12, backgroundColor: '#C8C8C8' },
  icon: { width: 36, height: 36, borderRadius: 8, backgroundColor: '#fff' },
  white: { backgroundColor: '#fff' },
  low: { height: 100, backgroundColor: '#fff' },
  page: { height: 560, backgroundColor: '#fff' }
})
