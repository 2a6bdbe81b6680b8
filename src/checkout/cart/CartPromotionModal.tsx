/*
 * Shows a dialog in which the shopper picks one of several campaigns for a cart line. The owner
 * calls `show` with the line's data, which becomes the state that the content is drawn from.
 * Presses only move the mark within that state; nothing reaches the owner before the confirm
 * button, which hands over the sku and the marked campaign. The cart itself is not touched here.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { sameId } from '../../foundation/util/ids'
import { Price } from '../../kit/cards/Price'
import { CheckBox } from '../../kit/controls/CheckBox'
import { GradientButton } from '../../kit/controls/GradientButton'
import { BaseImage } from '../../kit/images/BaseImage'
import { AbstractDialog } from '../../kit/modal/AbstractDialog'
import { CloseButton } from '../../kit/modal/CloseButton'
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { CartCampaignTag } from './CartCampaignTag'
import { CartUtil } from './CartUtil'
import type { CampaignId, CartCampaignInfo } from './cartReply'

interface CartPromotionModalProps {
  onClose: () => void
  /** The owner closes the dialog. */
  onConfirm: (skuId: number, campaignId: CampaignId) => void
}

interface PromotionChoice {
  skuId: number
  pic: string
  price: number
  campaigns: CartCampaignInfo[]
  /** The one that is marked at first. */
  campaignId?: CampaignId
}

interface CartPromotionModalState {
  choice?: PromotionChoice
  /**
   * Starts as the campaign of the choice and follows the presses; undefined while none is marked.
   */
  currentCampaignId?: CampaignId
}

/** Lets the shopper put a line under another of its campaigns. */
export class CartPromotionModal extends AbstractDialog<CartPromotionModalProps, CartPromotionModalState> {
  /**
   * The content brings its own confirm button. The base's defaults are spread in because a static
   * field of the same name would otherwise hide them all.
   */
  static override defaultProps = { ...AbstractDialog.defaultProps, showButton: false }

  /**
   * Both fields are set anew on every call, so a mark left over from another line can't be
   * confirmed for this one.
   */
  override show(choice: PromotionChoice) {
    this.setState({ choice, currentCampaignId: choice.campaignId })
    super.show()
  }

  /**
   * With nothing marked it just closes. The test is against undefined and not for truth, so an id
   * of 0 or an empty text would still be handed over. A mark that was never moved is confirmed
   * like a new one.
   */
  private readonly confirm = () => {
    const { choice, currentCampaignId } = this.state
    if (choice && currentCampaignId !== undefined) this.props.onConfirm(choice.skuId, currentCampaignId)
    else this.props.onClose()
  }

  private readonly renderCampaign = ({ campaignId, campaignType, campaignName }: CartCampaignInfo) => {
    // Shared by row and checkbox. It ignores the value that the checkbox passes, so pressing the
    // marked campaign leaves it marked: one can be exchanged for another, but not taken away.
    const mark = () => this.setState({ currentCampaignId: campaignId })
    return (
      <TouchableOpacity key={campaignId} style={styles.row} onPress={mark}>
        <CartCampaignTag desc={CartUtil.campaignTypeToText(campaignType)} />
        <Text numberOfLines={1} style={styles.name}>
          {campaignName}
        </Text>
        <CheckBox
          accessibilityLabel={campaignName}
          checked={sameId(campaignId, this.state.currentCampaignId)}
          onSelect={mark}
        />
      </TouchableOpacity>
    )
  }

  override renderContent() {
    // Undefined until the first `show`, hence the optional reads below.
    const { choice } = this.state
    return (
      <View style={styles.content}>
        <View style={styles.top}>
          <BaseImage needDefault source={choice?.pic} style={styles.picture} />
          <Price value={choice?.price} sign="￥" size={40} signSize={24} />
        </View>
        <Text style={styles.title}>修改促销</Text>
        <ScrollView>{choice?.campaigns.map(this.renderCampaign)}</ScrollView>
        <GradientButton desc="确定" containerStyle={styles.button} onPress={this.confirm} />
        <CloseButton onPress={this.props.onClose} />
      </View>
    )
  }
}

/**
 * Keeps picture, title, rows and button on the same side edges.
 */
const SIDE = getPt(32)

/**
 * The height of the content is fixed, so a long list of campaigns scrolls between the title and
 * the button.
 */
const styles = StyleSheet.create({
  content: { alignSelf: 'stretch', height: getPt(832), paddingBottom: getPt(22) },
  top: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: getPt(24),
    marginHorizontal: SIDE,
    paddingVertical: getPt(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.divider.dividerGray
  },
  picture: { width: getPt(168), height: getPt(168), borderRadius: getPt(6) },
  title: { margin: SIDE, marginBottom: getPt(12), fontSize: FontSizes.f28, color: Colors.text.tipsGray },
  row: { flexDirection: 'row', alignItems: 'center', gap: getPt(16), height: getPt(80), paddingHorizontal: SIDE },
  name: { flex: 1, fontSize: FontSizes.f28, color: Colors.text.contentGray },
  button: { marginHorizontal: SIDE }
})
