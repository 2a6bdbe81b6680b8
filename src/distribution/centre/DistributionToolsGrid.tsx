/*
 * Draws a card of tools, three to a row, and turns a press on one into a click report and a call
 * to the owner's `onOpen`. One constant table feeds it: label, picture, screen name and report key
 * of a tool stand in one entry, and the type of the screen names is derived from the same table.
 * The grid holds no state and leaves the opening of the screen to its owner.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import fans from '../../sources/distribution/tool-fans.svg'
import income from '../../sources/distribution/tool-income.svg'
import invitation from '../../sources/distribution/tool-invitation.svg'
import orders from '../../sources/distribution/tool-orders.svg'
import wallet from '../../sources/distribution/tool-wallet.svg'
import { Image, StyleSheet, Text, View } from '../../toolkit'

/**
 * `as const` keeps each `url` a literal, so `ToolScene` is a union of exactly these names and not
 * just `string`. A new entry widens that union, and the owners' `onOpen` must then cope with it.
 * The `url` has to be unique, because it is also the React key.
 */
const tools = [
  { text: '我的粉丝', imgPath: fans, url: 'FansListPage', category: categoryConf.MY_FANS },
  { text: '推广订单', imgPath: orders, url: 'PromotionOrderListPage', category: categoryConf.PROMOTION_ORDERS },
  { text: '收益明细', imgPath: income, url: 'IncomeListPage', category: categoryConf.INCOME_RECORDS },
  { text: '我的钱包', imgPath: wallet, url: 'MywalletPage', category: categoryConf.MY_WALLET },
  { text: '邀请好友', imgPath: invitation, url: 'InviteFriendsPage', category: categoryConf.INVITE_FRIENDS }
] as const

type DistributionTool = (typeof tools)[number]

/** A screen that the centre leads to. */
export type ToolScene = DistributionTool['url']

interface DistributionToolItemProps {
  itemData: DistributionTool
  onItemPress: (tool: DistributionTool) => void
}

const DistributionToolItem = ({ itemData, onItemPress }: DistributionToolItemProps) => (
  <CenterTouchable role="button" activeOpacity={0.6} style={styles.tool} onPress={() => onItemPress(itemData)}>
    <Image source={itemData.imgPath} style={styles.picture} />
    <Text style={styles.name}>{itemData.text}</Text>
  </CenterTouchable>
)

export function DistributionToolsGrid({ onOpen }: { onOpen: (scene: ToolScene) => void }) {
  // The report goes first, so the click is handed over before the owner can change the screen.
  const press = ({ category, url }: DistributionTool) => {
    reportClick(category)
    onOpen(url)
  }
  return (
    <View style={styles.card}>
      <Text style={styles.heading}>分销工具</Text>
      <View style={styles.grid}>
        {tools.map((tool) => (
          <DistributionToolItem key={tool.url} itemData={tool} onItemPress={press} />
        ))}
      </View>
    </View>
  )
}

/**
 * Three tools of 33.33% make 99.99% and still fit on one line, so the five wrap into a row of
 * three and a row of two.
 */
const styles = StyleSheet.create({
  card: { margin: getPt(20), paddingBottom: getPt(20), borderRadius: getPt(16), backgroundColor: Colors.white },
  heading: {
    margin: getPt(32),
    marginBottom: getPt(16),
    fontSize: FontSizes.f32,
    fontWeight: 'bold',
    color: Colors.text.titleGray
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  tool: { width: '33.33%', height: getPt(188), gap: getPt(14) },
  picture: { width: getPt(88), height: getPt(88) },
  name: { fontSize: FontSizes.f26, color: Colors.text.contentGray }
})
