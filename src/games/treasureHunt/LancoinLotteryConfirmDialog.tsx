/*
 * Fills a dialog with a product card and with a title, the coin balance and a message. Everything
 * comes from the one optional `detail` prop, and both render methods fall back to an empty object,
 * so the dialog can render before there is a detail. The answer isn't handled here but left to the
 * base class and its caller.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { BaseImage } from '../../kit/images/BaseImage'
import { AbstractDialog } from '../../kit/modal/AbstractDialog'
import { DialogTitle } from '../../kit/modal/DialogTitle'
import { pictures } from '../../settings'
import { StyleSheet, Text, View } from '../../toolkit'
import type { LancoinLotteryConfirmDetail } from './confirmDetails'

/** Asks before a shopper joins a hunt, or is reminded of one. */
export class LancoinLotteryConfirmDialog extends AbstractDialog<{ detail?: LancoinLotteryConfirmDetail }> {
  override renderOther() {
    const { imgUrl, name } = this.props.detail ?? {}
    // The card needs both picture and name. A detail with only one of them shows the text alone.
    if (!imgUrl || !name) return null
    return (
      <View style={styles.product}>
        <BaseImage source={imgUrl} size={getPt(280)} needDefault style={styles.photo} />
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
      </View>
    )
  }

  override renderContent() {
    // The chip depends on `showLancoin` and not on the amount, so a balance of 0 is still shown as
    // 0. An empty message becomes null, which keeps a bare string out of the View.
    const { title, message, showLancoin, tovraCoin = 0 } = this.props.detail ?? {}
    return (
      <View style={styles.content}>
        <DialogTitle title={title} titleStyle={styles.title} />
        {showLancoin && (
          <View style={styles.chip}>
            <BaseImage source={pictures.coin} size={getPt(32)} />
            <Text style={styles.balance}>{readable`已有澜币${tovraCoin}`}</Text>
          </View>
        )}
        {message ? (
          <Text numberOfLines={15} style={styles.message}>
            {message}
          </Text>
        ) : null}
      </View>
    )
  }
}

/**
 * The product card is 320 wide with a padding of 20 on each side, which leaves just the 280 of the
 * photo.
 */
const styles = StyleSheet.create({
  product: {
    alignSelf: 'center',
    gap: getPt(16),
    width: getPt(320),
    marginBottom: getPt(40),
    padding: getPt(20),
    borderRadius: getPt(20),
    backgroundColor: Colors.white
  },
  photo: { borderRadius: getPt(12) },
  name: { fontSize: FontSizes.f26, textAlign: 'center', color: Colors.text.titleGray },
  content: { alignItems: 'center', alignSelf: 'stretch', gap: getPt(20), paddingVertical: getPt(56) },
  title: { paddingHorizontal: getPt(40) },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(8),
    height: getPt(52),
    paddingHorizontal: getPt(20),
    borderRadius: getPt(26),
    backgroundColor: Colors.color_FFF7E5
  },
  balance: { fontSize: FontSizes.f24, color: Colors.color_CE8333 },
  message: {
    paddingHorizontal: getPt(60),
    fontSize: FontSizes.f28,
    lineHeight: getPt(42),
    textAlign: 'center',
    color: Colors.text.contentGray
  }
})
