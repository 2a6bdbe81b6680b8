/*
 * Shows a won prize on a card and tells the opener how the card was closed. show keeps the prize
 * and a callback, and each way of closing ends in hide, which passes its reason to that callback
 * once. The main button also leads on to the prize, while copying a redeem code leaves the card
 * open.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { BaseImage } from '../../kit/images/BaseImage'
import { BaseModal } from '../../kit/modal/BaseModal'
import { RingedClose } from '../../kit/modal/RingedClose'
import { pictures } from '../../settings'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'
import { copyCode } from '../lottery/copyCode'
import { openPrize } from '../lottery/jumps'
import { prizeTypeConfig } from '../lottery/LotteryEnums'
import type { LotteryDrawInfo } from '../lottery/lotteryRecords'
import { SimpleReport } from '../lottery/SimpleReport'

/**
 * These numbers share one parameter with true and false, so a reason has to be compared with ===;
 * as a mere condition, CROSS and BUTTON would both pass for true.
 */
export const closedBy = { CROSS: 1, BUTTON: 2 } as const

/** True: with the backdrop or the back key. */
type How = (typeof closedBy)[keyof typeof closedBy] | boolean

interface LotteryResultModalProps {
  lotteryId?: string
  layoutId?: number
  onSearchPress?: (prizeType?: number) => void
}

const COIN_PAGE = 11254

const openCoins = () => RouterMapper.jump({ actionID: 102008, layoutId: COIN_PAGE })

function CodeLine({ prize, onCopy }: { prize: LotteryDrawInfo; onCopy: () => void }) {
  return (
    <View style={styles.codeLine}>
      <BaseImage source={prize.prizeImg} size={getPt(112)} />
      <View>
        <Text style={styles.bold}>兑奖码</Text>
        <View style={styles.codeRow}>
          <Text numberOfLines={1} style={[styles.bold, styles.code]}>
            {prize.redeemCode}
          </Text>
          <CenterTouchable role="button" hitSlop={COPY_MARGIN} style={styles.copy} onPress={onCopy}>
            <Text style={styles.copyText}>复制</Text>
          </CenterTouchable>
        </View>
      </View>
    </View>
  )
}

/** The card with what the wheel has stopped on. */
export class LotteryResultModal extends BaseModal<LotteryResultModalProps, { prize?: LotteryDrawInfo }> {
  /**
   * A static field of a subclass replaces that of its base, so the base defaults are spread in
   * before the position is changed.
   */
  static override defaultProps = { ...BaseModal.defaultProps, contentPosition: BaseModal.contentPosition.CENTER }

  /**
   * Held from show until the next hide.
   */
  private onClose?: (how: How) => void

  /**
   * The callback and the prize are in place before the modal opens, so that the card has its
   * content from the start. Another show before a hide replaces the former callback without
   * calling it.
   */
  override show(prize: LotteryDrawInfo, onClose: (how: How) => void) {
    this.onClose = onClose
    this.setState({ prize })
    super.show()
  }

  override hide(how: How = false) {
    const { onClose } = this
    // Cleared before anything else happens, so that a second hide, such as the back key just after
    // the cross, finds no callback and the opener hears of one closing only.
    this.onClose = undefined
    // The base gets true only for the backdrop or the back key; CROSS and BUTTON reach it as
    // false.
    super.hide(how === true)
    onClose?.(how)
  }

  /**
   * The card closes first, so the opener has finished the draw and heard of BUTTON before
   * openPrize leads elsewhere. onSearchPress is optional and comes last.
   */
  private readonly followPrize = () => {
    const prizeType = this.state.prize?.prizeType
    this.hide(closedBy.BUTTON)
    openPrize(prizeType, { campaignId: this.props.lotteryId, openCoins })
    this.props.onSearchPress?.(prizeType)
  }

  private readonly copy = () => {
    const { prize } = this.state
    copyCode(prize?.redeemCode)
    SimpleReport(categoryConf.CLICK_RODIZEDEZ_TURNTABLE_POPUP_RESULTS_PRIZES_BUTTON_COPY, {
      featurepage_id: this.props.layoutId,
      act_id: this.props.lotteryId,
      prize_id: prize?.prizeId
    })
  }

  /**
   * Empty until the first show. hide leaves the prize in state, so a render after closing still
   * has the last one. A redeem code takes the place of the large picture; a prize that is a
   * further chance changes only the label of the button, which keeps the same handler.
   */
  override renderModalContent() {
    const { prize } = this.state
    if (!prize) return null
    return (
      <View style={styles.card}>
        <BaseImage source={pictures.wheelPrizeCard} resizeMode="stretch" style={styles.ground} />
        <Text style={styles.title}>恭喜你</Text>
        <Text numberOfLines={1} style={styles.name}>{readable`获得了${prize.prizeName}`}</Text>
        <Text numberOfLines={1} style={styles.description}>
          {prize.prizeDesc}
        </Text>
        {prize.prizeType === prizeTypeConfig.REDEEN_CODE ? (
          <CodeLine prize={prize} onCopy={this.copy} />
        ) : (
          <BaseImage source={prize.prizeImg} size={getPt(160)} style={styles.picture} />
        )}
        <TouchableOpacity role="button" hitSlop={getPt(20)} style={styles.buttonPlace} onPress={this.followPrize}>
          <Gradient
            colors={['#FF7A45', '#F5404F']}
            start={{ x: 0, y: 0.5 }}
            end={{ x: 1, y: 0.5 }}
            style={styles.button}
          >
            <Text style={styles.buttonText}>
              {prize.prizeType === prizeTypeConfig.PRIZE_OPPORTUNITY ? '继续抽奖' : '去查看'}
            </Text>
          </Gradient>
        </TouchableOpacity>
        <RingedClose size={54} style={styles.close} onPress={() => this.hide(closedBy.CROSS)} />
      </View>
    )
  }
}

/**
 * Shared by the card and its background picture, so that the picture covers the card exactly.
 */
const CARD = { width: getPt(600), height: getPt(642), borderRadius: getPt(24) }
/**
 * Widens the small copy button of 72 by 32 to a touch area of 172 by 112, the full height of the
 * code line. It is declared below its users, which works because they read it only when they
 * render.
 */
const COPY_MARGIN = { top: getPt(50), left: getPt(50), right: getPt(50), bottom: getPt(30) }
const RED = '#E8382F'
const BROWN = '#8C4919'

/**
 * Title, name and description take fixed heights, so the picture stays in place even without a
 * description: 44 + 68 + 52 + 44 + 50 puts its top at 258 and its end at 418. The button starts at
 * 642 - 65 - 80 = 497. The code line is placed absolutely and does not depend on that flow.
 */
const styles = StyleSheet.create({
  // The colour stands in until the picture has loaded.
  card: { ...CARD, alignSelf: 'center', alignItems: 'center', backgroundColor: '#FFF2DE' },
  ground: { ...CARD, position: 'absolute' },
  title: { marginTop: getPt(44), fontSize: getPt(48), lineHeight: getPt(68), fontWeight: 'bold', color: RED },
  name: { maxWidth: getPt(412), fontSize: FontSizes.f32, lineHeight: getPt(52), fontWeight: '500', color: BROWN },
  description: {
    maxWidth: getPt(508),
    height: getPt(44),
    fontSize: FontSizes.f28,
    lineHeight: getPt(44),
    color: BROWN,
    opacity: 0.7
  },
  picture: { position: 'relative', marginTop: getPt(50) },
  codeLine: {
    position: 'absolute',
    top: getPt(238),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: getPt(28),
    width: getPt(508),
    height: getPt(112)
  },
  codeRow: { flexDirection: 'row', alignItems: 'center', marginTop: getPt(8) },
  bold: { fontSize: FontSizes.f28, fontWeight: 'bold', color: BROWN },
  code: { width: getPt(232) },
  copy: { width: getPt(72), height: getPt(32), borderWidth: 1, borderColor: RED, borderRadius: getPt(16) },
  copyText: { fontSize: FontSizes.f20, lineHeight: getPt(26), color: RED },
  buttonPlace: { position: 'absolute', bottom: getPt(65) },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: getPt(402),
    height: getPt(80),
    borderRadius: getPt(40)
  },
  buttonText: { fontSize: FontSizes.f32, fontWeight: '500', color: Colors.white },
  close: { position: 'absolute', top: -getPt(86), right: 0 }
})
