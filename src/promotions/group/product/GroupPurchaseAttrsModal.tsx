/*
 * Lets the shopper pick a group size in a panel at the bottom of the screen and go on to pay. The
 * panel itself keeps only whether it is visible. The choice belongs to the owner: a press on an
 * option is reported through onCampaignPress, and the new choice comes back as currentCampaign,
 * which moves the mark and changes the price.
 */
import { Component } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { twoDecimals } from '../../../foundation/util/money'
import { readable } from '../../../foundation/util/unreadable'
import { Price } from '../../../kit/cards/Price'
import { CenterTouchable } from '../../../kit/controls/CenterTouchable'
import { WrapFlowBox } from '../../../kit/controls/WrapFlowBox'
import { BaseImage } from '../../../kit/images/BaseImage'
import { PANEL_RADIUS } from '../../../kit/modal/BottomPanel'
import { ModalWindow, StyleSheet, Text, TouchableWithoutFeedback, View } from '../../../toolkit'
import type { GroupPurchaseCampaignOption } from '../groupRecords'
import { WideButton } from '../parts/buttons'
import { looks } from '../parts/looks'

interface GroupPurchaseAttrsModalProps {
  campaignList: GroupPurchaseCampaignOption[]
  currentCampaign: GroupPurchaseCampaignOption | null
  mainImg?: string
  /**
   * While this is null, no line about delivery is drawn.
   */
  deliveryFeeStr: string | null
  onCampaignPress: (option: GroupPurchaseCampaignOption) => void
  onPayPress: () => void
}

/**
 * Compared as text, so exactly this spelling counts as free.
 */
const FREE_DELIVERY = '0.0'

/** The choice of a group size. */
export class GroupPurchaseAttrsModal extends Component<GroupPurchaseAttrsModalProps, { isVisible: boolean }> {
  override state = { isVisible: false }

  /**
   * For the owner to call through a ref. Neither a choice nor the pay button closes the panel, so
   * the owner also has to call hide when it should go.
   */
  readonly show = () => this.setState({ isVisible: true })
  readonly hide = () => this.setState({ isVisible: false })

  private readonly renderOption = (option: GroupPurchaseCampaignOption) => {
    // Compared by id, so the mark stays right when the list and the current campaign are different
    // objects for the same campaign.
    const isCurrent = option.campaignId === this.props.currentCampaign?.campaignId
    // Number shortens the price for the narrow option: '99.00' is written as 99 and '99.50' as
    // 99.5. The head of the panel shows the same price with two decimals.
    return (
      <CenterTouchable
        key={option.campaignId}
        role="radio"
        aria-checked={isCurrent}
        throttleDisabled
        style={[styles.option, isCurrent && styles.current]}
        onPress={() => this.props.onCampaignPress(option)}
      >
        <Text style={[styles.optionText, isCurrent && styles.currentText]}>
          {readable`${option.groupPersonCount}人团 ¥${Number(option.currentPrice)}`}
        </Text>
      </CenterTouchable>
    )
  }

  override render() {
    const { campaignList, currentCampaign, mainImg, deliveryFeeStr, onPayPress } = this.props
    // Both conditions are needed. If show is called before a campaign is chosen, nothing is drawn,
    // but the state is kept and the panel appears as soon as the owner passes one.
    if (!this.state.isVisible || !currentCampaign) return null
    // A fee of '12.0' reads （运费12.0元）. The text is also built for null, but then it isn't drawn.
    const fee = deliveryFeeStr === FREE_DELIVERY ? '（免运费）' : readable`（运费${deliveryFeeStr}元）`
    // The backdrop comes before the panel and so lies behind it: a press beside the panel closes
    // it, a press on the panel doesn't. The window's own close request ends in hide as well.
    return (
      <ModalWindow transparent onRequestClose={this.hide}>
        <TouchableWithoutFeedback accessibilityLabel="关闭" style={styles.backdrop} onPress={this.hide} />
        <View style={styles.panel}>
          <View style={styles.head}>
            <BaseImage source={mainImg} needDefault size={PICTURE_SIDE} style={styles.picture} />
            <View style={styles.price}>
              <Price value={twoDecimals(currentCampaign.currentPrice)} size={48} signSize={30} decimalSize={30} />
              {deliveryFeeStr !== null && <Text style={looks.note}>{fee}</Text>}
            </View>
          </View>
          <WrapFlowBox style={styles.options}>{campaignList.map(this.renderOption)}</WrapFlowBox>
          <WideButton title="确认开团" hint="（支付成功后一定要分享给好友才能开团）" onPress={onPayPress} />
        </View>
      </ModalWindow>
    )
  }
}

/**
 * These constants stand below the class that uses them. That works because render reads them
 * later, when the whole module has run; a static field of the class could not use them.
 */
const PICTURE_SIDE = getPt(260)
const SIDE_SPACE = getPt(60)
const PINK = Colors.color_FA4457

/**
 * The automatic top margin pushes the panel to the bottom. The picture's negative margin lifts it
 * 60 units over the panel's edge. Two options and the side spaces take 295 + 295 + 60 + 60 = 710
 * units, and what is left of the line becomes the gap between them.
 */
const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: Colors.transparent60 },
  panel: {
    marginTop: 'auto',
    borderTopLeftRadius: PANEL_RADIUS,
    borderTopRightRadius: PANEL_RADIUS,
    backgroundColor: Colors.white
  },
  head: { flexDirection: 'row', alignItems: 'flex-end', gap: getPt(32), paddingHorizontal: SIDE_SPACE },
  picture: {
    marginTop: getPt(-60),
    borderWidth: getPt(6),
    borderColor: Colors.white,
    borderRadius: getPt(20),
    backgroundColor: Colors.white
  },
  price: { gap: getPt(8), paddingBottom: getPt(16) },
  options: { justifyContent: 'space-between', rowGap: getPt(28), padding: SIDE_SPACE },
  option: {
    width: getPt(295),
    height: getPt(70),
    borderWidth: 1,
    borderColor: Colors.color_C8C8C8,
    borderRadius: getPt(8)
  },
  current: { borderColor: PINK, backgroundColor: Colors.color_FEF5F3 },
  optionText: { fontSize: FontSizes.f28, color: Colors.text.contentGrayLight },
  currentText: { color: PINK }
})
