/*
 * Draws a two-tab panel whose state is split in two: marked moves the underline at the press,
 * while open follows once running interactions are over and decides which panel is visible. Both
 * panels stay mounted, and the one that is not open is hidden by its style. The pictures are also
 * told whether their tab is open, so they can tell being mounted from being shown.
 */
import { useEffect, useState } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { UnderlineTabBar } from '../../../kit/controls/UnderlineTabBar'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import { StyleSheet, Text, View } from '../../../toolkit'
import { runAfterInteractions } from '../../../toolkit/interactions'
import { LINE_HEIGHT, looks, ORANGE } from '../parts/looks'
import type { GroupPurchaseProductDetailHandler, GroupPurchaseViewModel } from './GroupPurchaseProductDetailHandler'
import { ProductDescImgs } from './ProductDescImgs'

interface GroupPurchaseDescTabsProps {
  rule: GroupPurchaseViewModel['rule']
  campaignId: number
  handler: GroupPurchaseProductDetailHandler
}

/**
 * The position ties these two lists together, and the panels below compare open with the same 0
 * and 1. A reordered label needs its click key and its panel moved too.
 */
const labels = ['活动描述', '商品详情']
const clickKeys = [categoryConf.PINTUAN_MYGROUP, categoryConf.PINTUAN_GOODS_DETAIL]

/** The campaign's rules and the product's pictures. The closed tab keeps what it has drawn. */
export function GroupPurchaseDescTabs({ rule, campaignId, handler }: GroupPurchaseDescTabsProps) {
  const [marked, setMarked] = useState(0)
  const [open, setOpen] = useState(0)
  // The returned cancel is the effect's cleanup. Pressing the other tab before the interactions
  // end drops the pending switch, so open lands on the last marked tab.
  useEffect(() => runAfterInteractions(() => setOpen(marked)).cancel, [marked])

  const goToPage = (index: number) => {
    setMarked(index)
    // Reports on each call, also when index is the tab already marked.
    reportClick(clickKeys[index], { act_id: campaignId })
  }
  return (
    <View style={looks.block}>
      <UnderlineTabBar
        labels={labels}
        current={marked}
        activeColor={Colors.text.titleGray}
        inactiveColor={Colors.text.titleGray}
        tabBarUnderlineStyle={styles.underline}
        style={[styles.bar, looks.ruled]}
        onPress={goToPage}
      />
      <View style={[styles.rules, open !== 0 && styles.closed]}>
        {rule.map(({ text, key }) => (
          <Text key={key} style={styles.rule}>
            {text}
          </Text>
        ))}
      </View>
      <View style={open !== 1 && styles.closed}>
        <ProductDescImgs skuId={handler.getProductSkuId()} showDescImgs={open === 1} handler={handler} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { height: LINE_HEIGHT },
  underline: { top: getPt(8), width: getPt(200), height: getPt(5), backgroundColor: ORANGE },
  rules: { gap: getPt(32), paddingHorizontal: getPt(60), paddingVertical: getPt(50) },
  rule: { fontSize: FontSizes.f26, lineHeight: getPt(40), color: Colors.text.contentGray },
  closed: { display: 'none' }
})
