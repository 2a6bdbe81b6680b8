/*
 * Draws the card of one membership level as seen by a user of a given grade. The pair of grade and
 * level selects a configuration, whose flags, colours and pictures decide what appears; without a
 * configuration nothing is drawn. The balance and expiry date come from the parent, while the
 * grade and the permission to buy are read from identityStore. Being an observer, the card redraws
 * when an observable it reads while rendering changes.
 */
import { observer } from 'mobx-react'
import { NativeInterface } from '../../../foundation/bridge/NativeInterface'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { CenterTouchable } from '../../../kit/controls/CenterTouchable'
import { numberStyle } from '../../../kit/images/BrandFonts'
import { pictures } from '../../../settings'
import { identityStore } from '../../../shell/identity/identityStore'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import arrow from '../../../sources/icons/arrow-right.svg'
import info from '../../../sources/membership/info.svg'
import pointer from '../../../sources/membership/pointer.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { NewPlusMemberCardHandler, type PlusCardConfig } from '../NewPlusMemberCardHandler'
import { cardFigures } from '../OpenCardBar'

/**
 * One handler serves all the cards, since grade and level are passed in with each call.
 */
const handler = new NewPlusMemberCardHandler()

interface PlusLevelCardProps {
  /** One of UserGradeType. */
  cardLevel: number
  /**
   * Shown as 0 when left out, and only on a card whose configuration sets showLanCoin.
   */
  lanCoin?: number
  /**
   * Left out or empty, it hides the expiry note even if showArrivalDate is set, so the word for
   * expiry never stands alone.
   */
  expiredTimeStr?: string
  /**
   * Called from the open-card button, which needs both openBtn in the configuration and
   * identityStore.mayBuyCard.
   */
  onOpenPlusPress?: () => void
}

/**
 * These three handlers need nothing from a render, so they stand outside the components and remain
 * the same functions throughout.
 */
const onLanCoinPress = () => NavigationHelper.open('LanCoinZonePage')
const onInfoPress = (layoutId: number) => NavigationHelper.open('SpecialPage', { layoutId })
const onBindDevicePress = () => NativeInterface.openAddDeviceController()

/**
 * The title, the notes and the info icon all take titleColor, so they stay in keeping with the
 * card's background. The date note ends in null instead of using &&, which would put an empty
 * expiredTimeStr straight into the View as a string.
 */
function TopLine({ config, expiredTimeStr }: { config: PlusCardConfig; expiredTimeStr?: string }) {
  const tone = { color: config.titleColor }
  return (
    <View style={styles.line}>
      <Image source={config.levelIcon} style={styles.level} />
      <Text style={[styles.title, tone]}>{config.title}</Text>
      {config.showOverLevel && <Text style={[styles.note, tone]}>你已超越该等级</Text>}
      {config.showInfo && (
        <TouchableOpacity
          accessibilityLabel="会员说明"
          hitSlop={getPt(20)}
          onPress={() => onInfoPress(config.infoLayoutId)}
        >
          <Image source={info} style={[styles.small, { tintColor: config.titleColor }]} />
        </TouchableOpacity>
      )}
      {config.showArrivalDate && expiredTimeStr ? (
        <Text style={[styles.note, tone]}>{readable`${expiredTimeStr}到期`}</Text>
      ) : null}
      {config.showSave && (
        <Text style={[styles.note, tone]}>{readable`开通全年预计省¥${cardFigures.yearlySaving}`}</Text>
      )}
    </View>
  )
}

/** One level of membership, as it stands to the user's own. */
export const PlusLevelCard = observer(({ cardLevel, lanCoin, expiredTimeStr, onOpenPlusPress }: PlusLevelCardProps) => {
  // Looked up anew on each render, so a change of grade can alter all the cards, not just the
  // user's own level.
  const config = handler.getConfig(identityStore.userGradeType, cardLevel)
  if (!config) return null
  // The open-card button and the device link share one corner, so a configuration that showed both
  // would lay one over the other. showSave governs two parts that belong together: the saving note
  // in the top line and the pointer below the card.
  return (
    <View style={styles.card}>
      <Image source={config.bgImg} style={styles.ground} />
      <TopLine config={config} expiredTimeStr={expiredTimeStr} />
      {config.showLabel && (
        <Text style={[styles.badge, { backgroundColor: config.labelColor }]}>{config.labelDesc}</Text>
      )}
      {config.showLanCoin && (
        <TouchableOpacity accessibilityLabel="我的澜币" style={[styles.line, styles.coins]} onPress={onLanCoinPress}>
          <Image source={pictures.memberCardCoin} style={styles.coin} />
          <Text style={[styles.balance, numberStyle, { color: config.titleColor }]}>{lanCoin ?? 0}</Text>
          <Image source={arrow} style={[styles.small, { tintColor: config.titleColor }]} />
        </TouchableOpacity>
      )}
      {config.openBtn && identityStore.mayBuyCard && (
        <CenterTouchable style={[styles.corner, styles.button]} onPress={onOpenPlusPress}>
          <Text style={styles.buttonText}>立即开卡</Text>
        </CenterTouchable>
      )}
      {config.showBindDevice && (
        <TouchableOpacity accessibilityLabel="绑定设备" style={styles.corner} onPress={onBindDevicePress}>
          <Image source={pictures.bindDevice} style={styles.bind} />
        </TouchableOpacity>
      )}
      {config.showSave && <Image source={pointer} style={styles.pointer} />}
    </View>
  )
})

/**
 * Shared by the background and the badge, so that the badge's outer corner follows the card's.
 */
const RADIUS = getPt(20)

/**
 * The pointer is 14 high and starts 1 above the card's lower edge, so it hangs 13 below. The
 * card's bottom margin of 14 makes room for it with 1 to spare; a smaller margin would let it run
 * into what follows. The negative scale turns the picture upside down.
 */
const styles = StyleSheet.create({
  card: { width: getPt(668), height: getPt(216), marginBottom: getPt(14), padding: getPt(28) },
  ground: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%', borderRadius: RADIUS },
  line: { flexDirection: 'row', alignItems: 'center', gap: getPt(12) },
  level: { width: getPt(64), height: getPt(64) },
  title: { fontSize: FontSizes.f36, fontWeight: 'bold' },
  note: { fontSize: FontSizes.f22, opacity: 0.75 },
  small: { width: getPt(28), height: getPt(28) },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: getPt(18),
    borderTopRightRadius: RADIUS,
    borderBottomLeftRadius: RADIUS,
    fontSize: getPt(20),
    lineHeight: getPt(40),
    color: Colors.white
  },
  coins: { position: 'absolute', left: getPt(40), bottom: getPt(28) },
  coin: { width: getPt(40), height: getPt(40) },
  balance: { fontSize: getPt(48) },
  corner: { position: 'absolute', right: getPt(28), bottom: getPt(28) },
  button: { width: getPt(172), height: getPt(60), borderRadius: getPt(30), backgroundColor: Colors.color_3A3B3D },
  buttonText: { fontSize: FontSizes.f26, fontWeight: '500', color: Colors.color_FFD8C1 },
  bind: { width: getPt(294), height: getPt(50) },
  pointer: {
    position: 'absolute',
    left: getPt(400),
    bottom: -getPt(13),
    width: getPt(28),
    height: getPt(14),
    tintColor: Colors.color_F1C8AF,
    transform: [{ scaleY: -1 }]
  }
})
