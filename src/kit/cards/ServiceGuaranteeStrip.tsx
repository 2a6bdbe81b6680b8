/*
 * Draws a wrapping row of promises, the shop's own picked by number and then the caller's custom
 * ones. Whether new props need a new render is left to sameByJson.
 */
import { memo } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { sameByJson } from '../../foundation/util/values'
import { imageFolder } from '../../settings'
import { type ImageSource, StyleSheet, Text, View } from '../../toolkit'
import { BaseImage } from '../images/BaseImage'

interface ServiceGuarantee {
  icon: ImageSource
  desc: string
}

interface ServiceGuaranteeStripProps {
  /** Numbers of the shop's own guarantees, from 1. */
  list?: number[] | null
  customList?: ServiceGuarantee[] | null
}

/**
 * The place in this array fixes both number and icon: the first is number 1 with
 * icon_service1.png. Reordering changes what existing lists show.
 */
const guarantees = ['百万忠实用户', '10000+优选商品', '全程无忧服务', '专属客服', '一对一售后', '全程保障'].map(
  (desc, place): ServiceGuarantee => ({ icon: `${imageFolder}icon_service${place + 1}.png`, desc })
)

/** What the shop promises, each with its icon. */
export const ServiceGuaranteeStrip = memo(function ServiceGuaranteeStrip(props: ServiceGuaranteeStripProps) {
  // Defaults apply to undefined only. With neither list given an empty strip keeps its minimum
  // height; with both null nothing is drawn.
  const { list = [], customList = [] } = props
  if (!list && !customList) return null
  // Number 3 reads index 2. A number without a guarantee, such as 0 or 7, gives an empty array
  // that flatMap drops.
  const items = [...(list ?? []).flatMap((number) => guarantees[number - 1] ?? []), ...(customList ?? [])]
  return (
    <View style={styles.strip}>
      {items.map(({ icon, desc }, place) => (
        <View key={place} style={styles.item}>
          <BaseImage source={icon} size={getPt(28)} />
          <Text style={styles.text}>{desc}</Text>
        </View>
      ))}
    </View>
  )
}, sameByJson)

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', flexWrap: 'wrap', columnGap: getPt(46), minHeight: getPt(34) },
  item: { flexDirection: 'row', alignItems: 'center' },
  text: { marginLeft: getPt(6), fontSize: FontSizes.f24, color: Colors.text.contentGray }
})
