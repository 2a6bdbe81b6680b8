/*
 * Lists related goods in a horizontal strip inside a titled card, or draws nothing when the list
 * is missing or empty. A press jumps to the other SKU and then reports the click with two sets of
 * ids: those of the product on show, and the pressed one as relation_sku_id.
 */
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { Price } from '../../kit/cards/Price'
import { BaseImage } from '../../kit/images/BaseImage'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { ScrollView, StyleSheet, Text, TouchableOpacity } from '../../toolkit'
import { type ProductIds, reportedIds } from '../components/productIds'
import { SectionCard } from '../components/SectionCard'
import type { RelatedSkuInfo } from '../records'

/**
 * The remaining props are the ids of the product on show, used just for the report.
 */
interface RelatedProductBoxProps extends ProductIds {
  title?: string
  list?: RelatedSkuInfo[] | null
}

/** Other goods that go with the SKU. */
export function RelatedProductBox({ title, list, ...ids }: RelatedProductBoxProps) {
  if (!list?.length) return null
  const open = ({ skuId }: RelatedSkuInfo) => {
    // A SKU without an id is still drawn, keyed by its name, but pressing it neither jumps nor
    // reports.
    if (!skuId) return
    RouterMapper.jump({ actionID: 102016, skuId })
    reportClick(categoryConf.CLICK_APPLICABLE_GOODS, { ...reportedIds(ids), relation_sku_id: skuId })
  }
  return (
    <SectionCard title={title}>
      <ScrollView horizontal contentContainerStyle={styles.strip}>
        {list.map((sku) => (
          <TouchableOpacity key={sku.skuId ?? sku.skuName} style={styles.item} onPress={() => open(sku)}>
            <BaseImage source={sku.mainImg} size={SIDE} style={styles.picture} />
            <Text numberOfLines={2} style={styles.name}>
              {sku.skuName}
            </Text>
            <Price sign="￥" value={sku.skuPrice} size={30} signSize={22} />
          </TouchableOpacity>
        ))}
      </ScrollView>
    </SectionCard>
  )
}

/**
 * The component above reads this only when it renders, by which time the module has run. The style
 * sheet below reads it at once, so the constant has to stand before it.
 */
const SIDE = getPt(222)

/**
 * The name has a fixed height of 68, two lines of 34, so the prices line up even where a name
 * fills one line.
 */
const styles = StyleSheet.create({
  strip: { gap: getPt(20), paddingHorizontal: getPt(32), paddingBottom: getPt(28) },
  item: { gap: getPt(8), width: SIDE },
  picture: { marginBottom: getPt(4), borderRadius: getPt(16) },
  name: { height: getPt(68), fontSize: getPt(24), lineHeight: getPt(34), color: Colors.text.titleGray }
})
