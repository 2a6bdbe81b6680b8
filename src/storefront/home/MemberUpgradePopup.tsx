/*
 * Draws the modal that tells a shopper what purchases elsewhere have earned. The popupInfo prop
 * steers it: its type picks the description and the arrangement of cards, and coinsOf turns its
 * amount, percentage and points into the words of the coin card. The same type goes along with the
 * reports for showing, pressing and closing. The button's handler reports, jumps to the member
 * centre and hides the modal.
 */
import { MemberUpgradePopupType } from '../../foundation/enums/PlusEnums'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { GradientButton } from '../../kit/controls/GradientButton'
import { BaseImage } from '../../kit/images/BaseImage'
import { BaseModal, type BaseModalProps } from '../../kit/modal/BaseModal'
import { pictures } from '../../settings'
import { WidgetActionMapper } from '../../shell/action/WidgetActionMapper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportEvent } from '../../shell/statistics/statisticsReporter'
import { StyleSheet, Text, View } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'
import type { MemberUpgradePopupInfo } from './MemberUpgradePopupStore'

const { SHOW_COIN_PLUS, SHOW_COIN, SHOW_PLUS } = MemberUpgradePopupType

interface MemberUpgradePopupProps {
  popupInfo?: MemberUpgradePopupInfo
}

const MEMBER_CENTRE = 113000
/** Coins that a shopper can earn by purchases elsewhere. */
const MOST_COINS = 300

/**
 * SHOW_PLUS has no entry here, so its popup takes usualDescription, as would a new type that is
 * given no text of its own.
 */
const descriptions: Record<number, string | undefined> = {
  [SHOW_COIN]: '2021年起只要在各大电商平台指定店铺购买澜朵家电，可获1%澜币返还，300澜币封顶',
  [SHOW_COIN_PLUS]: '2021年起你在各大电商平台指定店铺购买过澜朵家电，将免费升级为澜朵会员'
}
const usualDescription = '2021年起只要在各大电商平台，澜朵商城指定店铺购买澜朵家电，可免费升级澜朵会员'

interface Benefit {
  title: string
  desc: string
  icon: string
  /** In design units. */
  iconSize: [width: number, height: number]
}

const membership: Benefit = {
  title: '澜朵会员',
  desc: '免费升级',
  icon: pictures.upgradeMember,
  iconSize: [72, 72]
}
const rights: Benefit = {
  title: '话费视频购物卡等',
  desc: '海量权益可兑换',
  icon: pictures.upgradeRights,
  iconSize: [164, 72]
}

/**
 * Missing or zero points leave the title empty. Below MOST_COINS the second line shows the sum: an
 * amount of 5000 at 1 percent with 50 points fills the template as ¥5000X1%. From 300 points on,
 * the note about the limit replaces the sum, even when amount and percentage are known. Without
 * either of those two the line stays empty.
 */
function coinsOf({ amount, returnPercentage, points = 0 }: MemberUpgradePopupInfo): Benefit {
  const calculation = amount && returnPercentage ? readable`¥${amount}X${returnPercentage}%` : ''
  return {
    title: points ? readable`${points}澜币` : '',
    desc: points >= MOST_COINS ? '已达返还上限' : calculation,
    icon: pictures.upgradeCoin,
    iconSize: [72, 72]
  }
}

/** The icon stands beside the words or, in a vertical card, above them. */
function BenefitCard({ title, desc, icon, iconSize: [width, height], isVertical }: Benefit & { isVertical?: boolean }) {
  // The words come before the icon in the tree in both forms. In a vertical card column-reverse
  // lifts the icon above them, and styles.vertical must stay last in the array so that its
  // direction wins over the row in styles.benefit.
  return (
    <View style={[styles.benefit, isVertical && styles.vertical]}>
      <View style={isVertical && styles.centred}>
        <Text numberOfLines={1} style={styles.benefitTitle}>
          {title}
        </Text>
        <Text numberOfLines={1} style={styles.benefitDesc}>
          {desc}
        </Text>
      </View>
      <BaseImage source={icon} style={{ width: getPt(width), height: getPt(height) }} />
    </View>
  )
}

/** Tells a shopper once that purchases in the brand's other shops now count here too. Only its button closes it. */
export class MemberUpgradePopup extends BaseModal<MemberUpgradePopupProps> {
  /**
   * The base defaults are spread first so that the two settings below win over them. Without the
   * spread this object would hide what BaseModal sets for itself.
   */
  static override defaultProps: BaseModalProps & MemberUpgradePopupProps = {
    ...BaseModal.defaultProps,
    contentPosition: 'center',
    canBackgroundDismiss: false
  }

  private readonly widgetActionMapper = new WidgetActionMapper()

  /**
   * Reported here and not in renderModalContent, because rendering can happen many times during
   * one showing.
   */
  override afterShow() {
    this.report(categoryConf.POP_RODIZEDEZ_UPGRADE_MEMBER_SHIP_INTERESTS, 'pop')
  }

  private report(category: string, action: string) {
    const { popupInfo } = this.props
    if (popupInfo) reportEvent(category, action, { confirm_type: popupInfo.type })
  }

  /**
   * An arrow field, so that this still points at the popup when the button calls it. The jump is
   * not awaited: the close report and hide follow at once.
   */
  readonly goToPlusCenter = () => {
    this.report(categoryConf.CLICK_RODIZEDEZ_UPGRADE_VIEW_BENEFITS, 'click')
    this.widgetActionMapper.jump({ actionID: MEMBER_CENTRE, upgradePlus: false })
    this.report(categoryConf.CLOSE_RODIZEDEZ_UPGRADE_MEMBER_SHIP_INTERESTS, 'close')
    this.hide()
  }

  /**
   * With both coins and membership earned, those two share the first row and the rights get a row
   * to themselves. The other types show one earned card beside the rights, both in the vertical
   * form.
   */
  private renderContent(info: MemberUpgradePopupInfo) {
    if (info.type === SHOW_COIN_PLUS)
      return (
        <>
          <View style={styles.row}>
            <BenefitCard {...membership} />
            <BenefitCard {...coinsOf(info)} />
          </View>
          <View style={[styles.row, styles.secondRow]}>
            <BenefitCard {...rights} />
          </View>
        </>
      )
    // A lookup by type in which both entries are built first, which costs little as coinsOf only
    // computes. An unknown type finds undefined, and then both cards are left out together and the
    // row stays empty.
    const earned = { [SHOW_COIN]: coinsOf(info), [SHOW_PLUS]: membership }[info.type]
    return (
      <View style={styles.row}>
        {earned && <BenefitCard isVertical {...earned} />}
        {earned && <BenefitCard isVertical {...rights} />}
      </View>
    )
  }

  override renderModalContent() {
    const { popupInfo } = this.props
    // A type of 0 counts as missing, so the modal then has no content at all.
    if (!popupInfo?.type) return null
    return (
      <View style={styles.card}>
        <BaseImage source={pictures.upgradeGround} resizeMode="cover" style={styles.ground} />
        <Text style={styles.title}>恭喜你!</Text>
        <Text style={styles.title}>会员权益升级啦 </Text>
        <Text style={styles.description}>{descriptions[popupInfo.type] ?? usualDescription}</Text>
        <Gradient colors={['#FFF4E2', '#FFFFFF']} style={styles.earned}>
          <Text style={styles.earnedTitle}>- 根据你的消费记录可得 -</Text>
          {this.renderContent(popupInfo)}
          <GradientButton
            desc="开心收下，查看权益"
            colorArr={[Colors.color_FFD693, Colors.color_FFAA2A]}
            containerStyle={styles.button}
            textStyle={styles.buttonText}
            onPress={this.goToPlusCenter}
          />
        </Gradient>
      </View>
    )
  }
}

/**
 * The ground picture is the card's first child and placed absolutely, so the texts lie over it and
 * the card's padding doesn't move it. The card's hidden overflow cuts it to the rounded corners.
 * Both have a width of 622, which has to change in both places.
 */
const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    width: getPt(622),
    paddingTop: getPt(64),
    borderRadius: getPt(24),
    overflow: 'hidden'
  },
  ground: { position: 'absolute', top: 0, left: 0, width: getPt(622), height: getPt(460) },
  title: {
    marginHorizontal: getPt(48),
    fontSize: FontSizes.f48,
    lineHeight: getPt(66),
    fontWeight: '600',
    color: Colors.color_563918
  },
  description: {
    marginTop: getPt(16),
    marginHorizontal: getPt(48),
    fontSize: FontSizes.f24,
    lineHeight: getPt(38),
    color: Colors.color_8C4919
  },
  earned: {
    marginTop: getPt(40),
    padding: getPt(24),
    paddingBottom: getPt(40),
    borderTopLeftRadius: getPt(24),
    borderTopRightRadius: getPt(24)
  },
  earnedTitle: { fontSize: FontSizes.f26, textAlign: 'center', color: Colors.color_8C4919 },
  row: { flexDirection: 'row', gap: getPt(16), marginTop: getPt(24) },
  secondRow: { marginTop: getPt(16) },
  benefit: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: getPt(20),
    borderRadius: getPt(12),
    backgroundColor: Colors.white
  },
  vertical: { flexDirection: 'column-reverse', gap: getPt(16) },
  centred: { alignItems: 'center' },
  benefitTitle: { fontSize: FontSizes.f26, fontWeight: '600', color: Colors.color_563918 },
  benefitDesc: { marginTop: getPt(6), fontSize: FontSizes.f20, color: Colors.color_A15849 },
  button: { marginTop: getPt(40), borderRadius: getPt(44) },
  buttonText: { fontSize: FontSizes.f30, fontWeight: '600', color: Colors.color_563918 }
})
