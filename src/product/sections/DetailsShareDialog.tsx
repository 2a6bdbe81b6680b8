import { observer } from 'mobx-react'
import { Component, createRef } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { Price } from '../../kit/cards/Price'
import { ShareDialog, type ShareDialogProps, shareMode } from '../../kit/modal/ShareDialog'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { StyleSheet, Text, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { type ProductIds, reportedIds } from '../components/productIds'
import { POSTER_HEIGHT, SharePosterCard, type SharePosterCardProps } from '../components/SharePosterCard'
import type { ShareObj } from '../viewModels'

export interface DetailsShareDialogProps extends ProductIds {
  shareObj?: ShareObj
  sharePath?: string | null
  /** The picture of the code that leads to `sharePath`, once it has arrived. */
  miniCode?: string
  /** The most that a distributor earns on the SKU. */
  profit?: number
  /** The reduced price, where there is one, and the regular price. */
  price?: number
  oriPrice?: number
}

const TO_MOMENTS = 0

function Hint({ profit }: { profit?: number }) {
  if (!profit) return <Text style={[styles.hint, styles.heading]}>分享到</Text>
  return (
    <View style={styles.hint}>
      <Text style={styles.heading}>
        最高可赚
        <Price value={profit} size={44} signSize={28} />
      </Text>
      <Text style={styles.pill}>预估收益0～¥{profit}，以购买者实付价格为准</Text>
    </View>
  )
}

const OwnPoster = observer(function OwnPoster(props: SharePosterCardProps) {
  const { userInfo } = loginStore
  return <SharePosterCard {...props} nickname={userInfo?.nickName} headImg={userInfo?.headImg} />
})

/** The poster of a product, and the ways to pass it on. */
export class DetailsShareDialog extends Component<DetailsShareDialogProps> {
  private readonly dialog = createRef<ShareDialog>()
  private readonly poster = createRef<View>()

  onShowShareDialog() {
    this.dialog.current?.show(shareMode.POSTER_ONLY)
    reportClick(categoryConf.DETAIL_SHARE_POSTER, reportedIds(this.props))
  }

  /** Without its code a poster leads nowhere. */
  private get finishedPoster() {
    return this.props.miniCode ? this.poster.current : undefined
  }

  private readonly hide = () => this.dialog.current?.hide()

  private readonly getShareObj: ShareDialogProps['getShareObj'] = (callback, kind) => {
    const { shareObj, sharePath } = this.props
    reportClick(categoryConf.DETAIL_SHARETO_WECHAT, reportedIds(this.props))
    callback({
      title: shareObj?.title,
      desc: '',
      hdImageUri: kind === TO_MOMENTS ? shareObj?.posterImg : shareObj?.shareImg,
      path: sharePath ?? '',
      imageUri: this.finishedPoster
    })
  }

  private readonly onShareResult: ShareDialogProps['onShareResult'] = (success, answer) => {
    this.hide()
    if (success) Toast.show('分享成功！')
    else Toast.show((typeof answer === 'string' && answer) || '分享失败')
  }

  override render() {
    const { shareObj, miniCode, profit, price, oriPrice } = this.props
    // A pre-sale has a picture for the card only.
    const picture = shareObj?.posterImg || shareObj?.shareImg
    return (
      <ShareDialog
        ref={this.dialog}
        hint={<Hint profit={profit} />}
        hideModal={this.hide}
        getShareObj={this.getShareObj}
        getSavePosterObj={(callback) => callback(this.finishedPoster)}
        onShareResult={this.onShareResult}
        onSaveResult={(success, message = '') => Toast.show(success ? '保存成功！' : `保存失败，${message}`)}
      >
        <View style={styles.fitted}>
          <View ref={this.poster}>
            <OwnPoster
              desc={shareObj?.title}
              dataImg={picture}
              price={price || oriPrice}
              marketPrice={oriPrice}
              codeUrl={miniCode}
            />
          </View>
        </View>
      </ShareDialog>
    )
  }
}

/** What a low screen leaves for the poster above the ways. */
const ROOM = screen.height - screen.statusBarHeight - screen.bottomInset - getPt(440)

const styles = StyleSheet.create({
  fitted: { transform: [{ scale: Math.min(1, ROOM / POSTER_HEIGHT) }] },
  hint: { alignItems: 'center', gap: getPt(8), paddingTop: getPt(34) },
  heading: { fontSize: getPt(30), fontWeight: '500', textAlign: 'center', color: Colors.text.titleGray },
  pill: {
    paddingHorizontal: getPt(24),
    borderRadius: getPt(22),
    fontSize: getPt(22),
    lineHeight: getPt(44),
    color: Colors.priceRed,
    backgroundColor: Colors.color_FEF5F3
  }
})
