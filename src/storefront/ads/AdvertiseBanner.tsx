/*
 * Loads the picture ads of one slot on mounting and draws them above its children. The children
 * stay hidden until the store's wait is over, which comes with the end of the request or after
 * `PATIENCE`, whichever is first. A press on an ad follows its jump record and, in two of the
 * slots, also sends a click report.
 */
import { observer } from 'mobx-react'
import type { ReactNode } from 'react'
import { PATIENCE } from '../../foundation/stores/ShortWait'
import { getPt } from '../../foundation/theme/Theme'
import { VerifyUtil } from '../../foundation/util/VerifyUtil'
import { BaseImage } from '../../kit/images/BaseImage'
import { readJumpRecord } from '../../shell/action/jumpRecord'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { PageLifeComponent } from '../../shell/page/PageLifeComponent'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { type AdRecord, AdvertiseStore } from './AdvertiseStore'
import { AD_CATEGORY, AD_TYPE } from './adSlots'

interface AdvertiseBannerProps {
  /** One of `AD_TYPE`. Without it there are no ads. */
  adType?: number
  /** Style of each ad. */
  adStyle?: StyleProp<ViewStyle>
  /** Stands below the ads, and waits a moment for them. */
  children?: ReactNode
}

/** The picture ads of a slot, one under the other. */
@observer
export class AdvertiseBanner extends PageLifeComponent<AdvertiseBannerProps> {
  private readonly store = new AdvertiseStore()
  private patience?: ReturnType<typeof setTimeout>

  override componentDidMount() {
    super.componentDidMount()
    this.getAdInfo()
    // Without a valid `adType` no request runs, and this timer alone ends the wait and lets the
    // children show.
    if (this.props.children) this.patience = setTimeout(this.store.wait.end, PATIENCE)
  }

  override componentWillUnmount() {
    super.componentWillUnmount()
    // With no children there was no timer; clearing an undefined handle does nothing.
    clearTimeout(this.patience)
  }

  async getAdInfo() {
    const { adType } = this.props
    // `fetchAdvertise` falls back to the MINE slot when it gets undefined, so a missing `adType`
    // has to be stopped here.
    if (VerifyUtil.isValid(adType)) await this.store.fetchAdvertise(adType)
  }

  private open({ id, adTitle, appJumpUrl }: AdRecord) {
    const { adType } = this.props
    const content = appJumpUrl?.content
    RouterMapper.jump(readJumpRecord(content))
    // Each of the two slots has its own key and its own fields. A press in another slot, such as
    // CATEGORY, jumps without a report from here.
    if (adType === AD_TYPE.MINE) reportClick(categoryConf.CLICK_ME_ADS, { 'ads-id': id, 'ads-title': adTitle })
    if (adType === AD_TYPE.PAY)
      reportClick(categoryConf.CLICK_RODIZEDEZ_PIC_AD, { jump_instruction: content, page_name: AD_CATEGORY[adType] })
  }

  override render() {
    const { adList, wait } = this.store
    const ads = adList.map((ad) => (
      <TouchableOpacity
        key={ad.id}
        accessibilityLabel={ad.adTitle}
        style={[styles.ad, this.props.adStyle]}
        onPress={() => this.open(ad)}
      >
        <BaseImage source={ad.adContent} needDefault resizeMode="stretch" style={styles.picture} />
      </TouchableOpacity>
    ))
    return (
      <>
        {ads}
        {wait.isOver && this.props.children}
      </>
    )
  }
}

const styles = StyleSheet.create({
  ad: { alignItems: 'center', width: screen.width, height: getPt(146), marginBottom: getPt(16) },
  picture: { width: getPt(710), height: getPt(146), borderRadius: getPt(16), overflow: 'hidden' }
})
