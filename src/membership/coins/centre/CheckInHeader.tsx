/*
 * Draws the head of the coupon list on top of a background picture: the coin total with the guide
 * beside it, the banner of the wheel and, if there are coupons, their heading. The total comes
 * from lanCoinStore, which this component watches but does not fill; fetching is left to the page.
 * The way to the coin details needs a login, while the wheel opens without one.
 */
import { observer } from 'mobx-react'
import { SHARE_DOMAIN } from '../../../foundation/net/hostAddresses'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { NavBarStyles } from '../../../foundation/theme/NavBarStyles'
import { getPt } from '../../../foundation/theme/Theme'
import { TopImagePageContainer } from '../../../kit/bars/TopImagePageContainer'
import { numberStyle } from '../../../kit/images/BrandFonts'
import { pictures } from '../../../settings'
import { loginStore } from '../../../shell/login/loginStore'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import arrow from '../../../sources/icons/arrow-right.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { openCoinGuide } from '../coinGuide'
import { lanCoinStore } from '../lanCoinStore'
import { RulesTab } from '../RulesTab'

/**
 * Lets a visitor sign in first. If there is still no login after that, the press ends here without
 * opening the list.
 */
async function onCoinDetailPress() {
  const login = await loginStore.checkLogin({ autoPull: true })
  if (login?.isLogin) NavigationHelper.open('LanCoinDetailListPage')
}

function onCoinRulesPress() {
  reportClick(categoryConf.CHECK_IN_QA)
  openCoinGuide()
}

async function openBigWheel() {
  // Without autoPull a visitor is not held up: the optional chain then yields undefined, and
  // headImg is left empty in the address.
  const login = await loginStore.checkLogin()
  // The wheel's page takes all that follows as the picture's address, without decoding it.
  const sourceUrl = `${SHARE_DOMAIN}act/bigWheel/dist/index.html#/?headImg=${login?.userInfo?.headImg ?? ''}`
  NavigationHelper.open('WebViewPage', { title: '大转盘抽奖', sourceUrl })
}

/**
 * The banner is nothing but a picture, so the label gives a screen reader its name.
 */
const BigWheelBanner = () => (
  <TouchableOpacity accessibilityLabel="大转盘抽奖" style={styles.banner} onPress={openBigWheel}>
    <Image source={pictures.bigWheelBanner} style={styles.bannerPicture} />
  </TouchableOpacity>
)

/** What stands over the coupons of the older centre: the total, the guide and the way to the wheel. */
export const CheckInHeader = observer(function CheckInHeader({ hasCoupons }: { hasCoupons: boolean }) {
  // The ground is drawn first, so that the later children lie over it. A total of null or
  // undefined shows as 0. The heading depends on hasCoupons, so it does not stand over an empty
  // list.
  return (
    <View>
      <View style={styles.ground}>
        <TopImagePageContainer needBgIcon={pictures.coinCentreGround} extraHeight={getPt(60)} />
      </View>
      <View style={styles.totalLine}>
        <TouchableOpacity style={styles.row} onPress={onCoinDetailPress}>
          <Text style={styles.white}>当前</Text>
          <Image source={pictures.coin} style={styles.coin} />
          <Text style={[styles.total, numberStyle]}>{lanCoinStore.totalCoin ?? 0}</Text>
          <Image source={arrow} style={styles.icon} />
        </TouchableOpacity>
        <RulesTab text="指南" onPress={onCoinRulesPress} />
      </View>
      <BigWheelBanner />
      {hasCoupons && (
        <View style={[styles.row, styles.heading]}>
          <Image source={pictures.coinHeadingMark} style={styles.mark} />
          <Text style={styles.headingText}>会员专属福利</Text>
          <Image source={pictures.coinHeadingMark} style={[styles.mark, styles.mirrored]} />
        </View>
      )}
    </View>
  )
})

/**
 * Because ground is absolute it takes no room, and totalLine has to move down by the height of the
 * navigation bar itself, or the title bar would cover it. The mirrored style flips the heading's
 * mark with scaleX -1, so one picture serves both sides.
 */
const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, left: 0, right: 0 },
  totalLine: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: getPt(150),
    marginTop: NavBarStyles.General.TotalNavHeight,
    paddingLeft: getPt(40)
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: getPt(10) },
  white: { fontSize: FontSizes.f26, color: Colors.white },
  coin: { width: getPt(44), height: getPt(44) },
  total: { fontSize: FontSizes.f68, color: Colors.white },
  icon: { width: getPt(28), height: getPt(28), tintColor: Colors.white },
  banner: { alignSelf: 'center' },
  bannerPicture: { width: getPt(710), height: getPt(172) },
  heading: { justifyContent: 'center', height: getPt(108) },
  headingText: { fontSize: FontSizes.f32, fontWeight: 'bold', color: Colors.text.titleGray },
  mark: { width: getPt(56), height: getPt(24) },
  mirrored: { transform: [{ scaleX: -1 }] }
})
