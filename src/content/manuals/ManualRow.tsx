/*
 * Draws one product of a manual list and opens its manual on a press. The place it stands in, the
 * home list or the search, decides its height and what the jump and the click report carry.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { figureText } from '../../foundation/util/unreadable'
import { MatchedText } from '../../kit/search/MatchedText'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import arrow from '../../sources/icons/arrow-right.svg'
import { Image, StyleSheet, TouchableOpacity } from '../../toolkit'
import { keyboard } from '../../toolkit/keyboard'
import { FROM_MANUALS_HOME, manualActions } from './manualActions'
import type { InstructionSkuItem } from './ProductListStore'

/**
 * A manual opened from the home list gets `from` 1, and one opened from the search gets undefined.
 * The reported positions are 2 and 1.
 */
const places = {
  home: { from: FROM_MANUALS_HOME, position: 2, height: getPt(96) },
  search: { from: undefined, position: 1, height: getPt(92) }
}

interface ManualRowProps {
  item: InstructionSkuItem
  place: keyof typeof places
  /** Its characters are marked in the name. */
  keyword?: string
}

/**
 * The index keeps keys distinct when a product occurs twice: SKU 15 in rows 0 and 3 gives `15_0`
 * and `15_3`.
 */
export const manualKeyOf = ({ skuId }: InstructionSkuItem, index: number) => `${skuId}_${index}`

/** Opens a product's manual. */
export function ManualRow({ item: { skuId, skuName }, place, keyword = '' }: ManualRowProps) {
  const { from, position, height } = places[place]
  const open = () => {
    // Puts away a keyboard that may still be open from typing, before the next page comes.
    keyboard.dismiss()
    RouterMapper.jump({ actionID: manualActions.MANUAL, skuId, skuName, from })
    reportClick(categoryConf.CLICK_RODIZEDEZ_CONTENT_OPEN_DETAILS_PAGE, { position, content_id: skuId, type: 4 })
  }
  // A name that is null at run time, against its type, is drawn as empty text.
  return (
    <TouchableOpacity testID="manual" style={[styles.row, { height }]} onPress={open}>
      <MatchedText text={figureText(skuName ?? '')} keyword={keyword} style={styles.name} />
      <Image source={arrow} style={styles.arrow} />
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(18),
    marginHorizontal: getPt(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.divider.dividerGray
  },
  name: { flex: 1, fontSize: FontSizes.f28 },
  arrow: { width: getPt(28), height: getPt(28) }
})
