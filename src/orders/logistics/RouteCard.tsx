/*
 * Draws a parcel's route as a vertical timeline that starts folded and opens on demand.
 * `RouteCard` keeps only the folding flag and cuts the list; `LogisticsRouteItem` derives its
 * highlight and connector from its place among the shown entries. Nothing is sorted here, so the
 * caller has to pass the latest entry first.
 */
import { useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { pictures } from '../../settings'
import { Image, StyleSheet, Text, View } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'
import { card } from '../core/cardStyle'
import type { LogisticsRouteEntry } from './PackageTrackingHandler'

/**
 * Also decides whether there is a toggle: two entries are shown whole without one, while three
 * give two rows, the fade and the button.
 */
const WHILE_FOLDED = 2

/** Where a parcel has been, the latest first. */
export function RouteCard({ routes }: { routes: LogisticsRouteEntry[] }) {
  const [showAllRoutes, setShowAllRoutes] = useState(false)
  const shown = showAllRoutes ? routes : routes.slice(0, WHILE_FOLDED)
  // Has to come after `useState`: React needs the same hooks on every render, even if the routes
  // arrive only later.
  if (routes.length === 0) return null
  // An entry without a remark draws no row but still counts towards the two and towards `length`.
  // The index can serve as key because unfolding only appends entries, so the rows already shown
  // keep theirs.
  return (
    <View style={[card, styles.card]}>
      {shown.map((entry, index) =>
        entry.remark ? <LogisticsRouteItem key={index} {...entry} index={index} length={shown.length} /> : null
      )}
      {shown.length < routes.length && (
        <Gradient colors={['rgba(255, 255, 255, 0.2)', Colors.white]} style={styles.fade} />
      )}
      {routes.length > WHILE_FOLDED && (
        <CenterTouchable
          role="button"
          hitSlop={getPt(50)}
          style={styles.toggle}
          onPress={() => setShowAllRoutes(!showAllRoutes)}
        >
          <Text style={styles.toggleText}>{showAllRoutes ? '收起' : '展开全部'}</Text>
          <Image source={showAllRoutes ? pictures.routeFold : pictures.routeUnfold} style={styles.arrow} />
        </CenterTouchable>
      )}
    </View>
  )
}

/**
 * `index` and `length` refer to the shown entries, not to the whole route. With five entries
 * folded, the second one is the last and has no connector; unfolding gives it one.
 */
function LogisticsRouteItem({ remark, time, index, length }: LogisticsRouteEntry & { index: number; length: number }) {
  const isLast = index === length - 1
  // An empty time, such as that of the hint to look the parcel up elsewhere, leaves out the time's
  // line altogether.
  return (
    <View style={styles.item}>
      <View style={styles.track}>
        <View style={[styles.node, index === 0 && styles.halo]}>
          <View style={[styles.dot, index === 0 && styles.latestDot]} />
        </View>
        {!isLast && <View style={styles.connector} />}
      </View>
      <View style={[styles.words, !isLast && styles.spaced]}>
        <Text style={[styles.remark, index === 0 && styles.latest]}>{remark}</Text>
        {time ? <Text style={styles.time}>{time}</Text> : null}
      </View>
    </View>
  )
}

/**
 * The other sizes follow from this one: before scaling, a node 32 wide has a radius of 16, and its
 * dot is 16 wide with a radius of 8, so both stay circles. The halo only colours the node's box,
 * so the highlight shifts nothing.
 */
const NODE = getPt(32)

/**
 * The track is as tall as its row, and the connector fills what the node leaves free. The bottom
 * padding in `spaced` therefore also lengthens the dotted line. `fade` lies over the card's lower
 * part, and its `pointerEvents` let presses through to the toggle.
 */
const styles = StyleSheet.create({
  card: { paddingVertical: getPt(36), paddingLeft: getPt(20), paddingRight: getPt(32) },
  item: { flexDirection: 'row', gap: getPt(12) },
  track: { alignItems: 'center', width: getPt(56), paddingTop: getPt(4) },
  node: { alignItems: 'center', justifyContent: 'center', width: NODE, height: NODE, borderRadius: NODE / 2 },
  halo: { backgroundColor: Colors.text.tovraGreen20 },
  dot: { width: NODE / 2, height: NODE / 2, borderRadius: NODE / 4, backgroundColor: Colors.color_C8C8C8 },
  latestDot: { backgroundColor: Colors.brand },
  connector: {
    flex: 1,
    marginTop: getPt(4),
    borderLeftWidth: getPt(4),
    borderStyle: 'dotted',
    borderColor: Colors.color_DCDFE6
  },
  words: { flex: 1, gap: getPt(12) },
  spaced: { paddingBottom: getPt(47) },
  remark: { fontSize: FontSizes.f28, lineHeight: getPt(40), color: Colors.text.contentGrayLight },
  latest: { color: Colors.brand },
  time: { fontSize: FontSizes.f24, color: Colors.text.tipsGrayLight },
  fade: { position: 'absolute', right: 0, bottom: 0, left: 0, height: getPt(200), pointerEvents: 'none' },
  toggle: { flexDirection: 'row', alignSelf: 'center', gap: getPt(8), marginTop: getPt(28) },
  toggleText: { fontSize: FontSizes.f24, color: Colors.text.contentGrayLight },
  arrow: { width: getPt(24), height: getPt(24) }
})
