/*
 * Draws a card with an optional header and a grid of category pictures, four to a row. The list is
 * first padded to whole rows, then each place becomes a cell, either pressable or blank. Header
 * and entries share one way of handling a press: open first, then report the click under the page
 * and module they belong to. Without a handler from the caller a press does nothing and isn't
 * reported.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import type { RendererProps } from '../../layout/container/renderer'
import type { WidgetRecord } from '../../layout/model/layoutReply'
import { pictures } from '../../settings'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { Image, StyleSheet, Text, View } from '../../toolkit'

/**
 * Bound to the cell width in the styles: four cells of 156 take 624 of the 670 units inside the
 * padding, and a fifth wouldn't fit.
 */
const COLUMNS = 4

/** The entries, and invisible cells that fill the last row. */
export function recombinationArr(entries: readonly WidgetRecord[]) {
  // Five entries give ceil(5 / 4) × 4 = 8 places, of which the last three have no entry. An empty
  // list gives none.
  const count = Math.ceil(entries.length / COLUMNS) * COLUMNS
  return Array.from({ length: count }, (_, place) => ({ key: `category${place}`, entry: entries[place] }))
}

/** A broken link must not take the page down with it. */
function pressAndReport(press: () => void, category: string, value: object) {
  // The order matters: when the press throws, the report is skipped, so a link that didn't open
  // isn't counted. Only what is thrown synchronously is caught here, not a promise that rejects
  // later.
  try {
    press()
    reportClick(category, value)
  } catch {}
}

function Cell({ entry, onPress }: { entry?: WidgetRecord; onPress?: () => void }) {
  // Blank cells have the full size, because space-between would otherwise pull a short last row
  // apart.
  if (!entry) return <View style={styles.cell} />
  // The name is cut to six characters by spreading it, which goes by code points and so doesn't
  // split a surrogate pair. The report still carries the full name.
  const { img, module_name: name } = entry.attrs ?? {}
  return (
    <PressArea style={styles.cell} onPress={onPress}>
      {img ? <BaseImage source={img} style={[styles.cell, styles.picture]} /> : null}
      {name ? <Text style={styles.name}>{[...name].slice(0, 6).join('')}</Text> : null}
    </PressArea>
  )
}

/** A card of entries into the catalogue, four in a row. */
export function CategoryWidget(props: Partial<RendererProps<'CATEGORY'>>) {
  const { itemList = [], titleName, rightShow, moduleName, layoutId, onItemPress, onHeaderItemPress } = props
  // A title or the "all" label is enough for a header, and a header is enough for the card to show
  // even without entries.
  const hasHeader = Boolean(titleName || rightShow)
  if (!itemList.length && !hasHeader) return null
  const place = { featurepage_id: layoutId, module_name: moduleName }
  const pressHeader =
    onHeaderItemPress && (() => pressAndReport(onHeaderItemPress, categoryConf.PRODUCTCATE_MORE, place))
  const pressEntry = ({ id, attrs }: WidgetRecord) =>
    pressAndReport(() => onItemPress?.(id), categoryConf.PRODUCTCATE_ENTRANCE, {
      ...place,
      box_name: attrs?.module_name
    })
  return (
    <View style={styles.card}>
      {hasHeader && (
        <PressArea style={styles.header} onPress={pressHeader}>
          <Text numberOfLines={1} style={styles.title}>
            {titleName}
          </Text>
          {rightShow && (
            <View style={styles.more}>
              <Text style={styles.moreText}>全部</Text>
              <Image source={pictures.categoryMore} style={styles.arrow} />
            </View>
          )}
        </PressArea>
      )}
      <View style={[styles.grid, !hasHeader && styles.gridAlone]}>
        {recombinationArr(itemList).map(({ key, entry }) => (
          <Cell key={key} entry={entry} onPress={entry && onItemPress && (() => pressEntry(entry))} />
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    width: getPt(710),
    marginTop: getPt(20),
    marginHorizontal: getPt(20),
    paddingBottom: getPt(20),
    borderRadius: getPt(16),
    backgroundColor: Colors.white
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: getPt(84),
    paddingHorizontal: getPt(20)
  },
  title: { flexShrink: 1, fontSize: FontSizes.f30, fontWeight: 'bold', color: Colors.text.titleGray },
  more: { flexDirection: 'row', alignItems: 'center' },
  moreText: { fontSize: FontSizes.f24, color: Colors.text.tipsGray },
  arrow: { width: getPt(24), height: getPt(24) },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: getPt(16),
    paddingHorizontal: getPt(20)
  },
  gridAlone: { paddingTop: getPt(20) },
  cell: { width: getPt(156), height: getPt(184), justifyContent: 'flex-end' },
  picture: { position: 'absolute', borderRadius: getPt(12) },
  name: {
    paddingBottom: getPt(12),
    fontSize: FontSizes.f22,
    lineHeight: getPt(32),
    textAlign: 'center',
    color: Colors.text.titleGray
  }
})
