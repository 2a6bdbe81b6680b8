/*
 * Shares a battle in two ways, called from outside through a ref: shareFriend sends a card,
 * shareLineComment a web page or, on hosts without that ability, a poster. The owner has to call
 * getMiniShareInfo beforehand, because the path of the card and the key of the poster's code come
 * from it. Both ways report the press first and stop when there is no shareInfo. The component
 * draws nothing itself except the poster sheet, and that only in poster mode.
 */
import { observer } from 'mobx-react'
import { Component, createRef } from 'react'
import { ContentSharePoster } from '../../../content/article/ContentSharePoster'
import { ContentUrlUtil, contentType } from '../../../content/article/ContentUrlUtil'
import { contentEnv } from '../../../content/web/contentAddress'
import { AbilityId } from '../../../foundation/bridge/AbilityId'
import { AbilityTable } from '../../../foundation/bridge/AbilityTable'
import { appConf } from '../../../foundation/bridge/appConf'
import { isFridge } from '../../../foundation/bridge/callHost'
import { NativeShareType, nativeShareManager, type ShareRecord } from '../../../foundation/bridge/nativeShareManager'
import { SourceChannel } from '../../../foundation/bridge/SourceChannel'
import { codeStore } from '../../../foundation/stores/codeStore'
import type { Id } from '../../../foundation/util/ids'
import { PosterSheet, toastShareResult } from '../../../kit/poster/PosterSheet'
import { type ShareCode, shareCodeOf } from '../../../kit/poster/shareCode'
import { Toast } from '../../../shell/overlay/Toast'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import type { TopicBattleShareInfo } from '../TopicBattleStore'

interface BattleShareProps {
  articleId?: Id
  /** Nothing is shared without it. */
  shareInfo: TopicBattleShareInfo | null
}

/**
 * Goes into the share code as its actionID.
 */
const BATTLE_PAGE = 120004
/** Milliseconds in which the press is drawn before the host takes over. */
const BEFORE_SHARE = 48

/** An older host posts nothing but pictures to the moments. */
const isPosterMode = () => !AbilityTable.checkAbility(AbilityId.WX_SHARE_HTML_OR_VIDEO)

/** Passes a battle on: as a card to a friend, and as a web page or a poster to the moments. */
@observer
export class BattleShare extends Component<BattleShareProps, { code?: ShareCode }> {
  /**
   * Without a code the card has no path and the poster no code picture.
   */
  override state: { code?: ShareCode } = {}

  private readonly sheet = createRef<PosterSheet>()
  /**
   * A plain field and not state, as a change needs no redraw. It limits the toast to the first
   * poster of this instance.
   */
  private hasAnnounced = false

  /** Makes the path and, where a poster will need it, asks for its code. Once is enough. */
  getMiniShareInfo() {
    // The code is made once and then kept, so a later change of articleId would not renew it.
    if (this.state.code) return
    const { articleId } = this.props
    const code = shareCodeOf({ sourceChannel: appConf.sourceChannel, actionID: BATTLE_PAGE, articleId })
    this.setState({ code })
    // The code's key is taken from the local value, because this.state.code is not sure to be set
    // right after setState.
    if (isFridge || isPosterMode()) codeStore.getMiniCode(code.codeKey)
  }

  shareFriend() {
    // Reported before the check, so a press counts even when there is nothing to share yet.
    this.reportPress(1)
    if (!this.props.shareInfo) return
    // getCard runs now and not after the delay, since it is an argument of setTimeout. The card
    // therefore holds the texts and the path as they were at the press.
    setTimeout(nativeShareManager.shareCard, BEFORE_SHARE, this.getCard(), toastShareResult)
  }

  shareLineComment() {
    this.reportPress(2)
    if (!this.props.shareInfo) return
    // Poster mode goes first because the link is of use only to a host that can post a page.
    if (isPosterMode()) return this.showPoster()
    const link = ContentUrlUtil.handleWebViewUrl({
      env: contentEnv(),
      articleId: this.props.articleId,
      sourceChannel: SourceChannel.WECHAT,
      articleType: contentType.TOPIC_BATTLE
    })
    // Here the link takes the place that the path has in a card.
    const page = { ...this.texts, link }
    setTimeout(nativeShareManager.shareTimeLineWithCustom, BEFORE_SHARE, NativeShareType.HTML, page, toastShareResult)
  }

  private reportPress(place: number) {
    reportClick(categoryConf.CLICK_TOPIC_ACT_SHARE_BTN, { topic_id: this.props.articleId, loc_id: place })
  }

  /**
   * Asks for the code again on each opening, then shows the sheet at once without waiting; the
   * sheet gets the code's address on a later render.
   */
  private showPoster() {
    // The first request for the code may have failed.
    if (this.state.code) codeStore.getMiniCode(this.state.code.codeKey)
    if (!this.hasAnnounced) Toast.show('分享图已生成')
    this.hasAnnounced = true
    this.sheet.current?.show()
  }

  /**
   * Without shareInfo each of the three fields is undefined, though both share methods return
   * before that can happen.
   */
  private get texts(): ShareRecord {
    const { shareTitle, shareDesc, shareImgUrl } = this.props.shareInfo ?? {}
    return { title: shareTitle, desc: shareDesc, hdImageUri: shareImgUrl }
  }

  /**
   * An arrow function because the sheet calls it by itself, without this component as its object.
   */
  private readonly getCard = () => ({ ...this.texts, path: this.state.code?.sharePath })

  override render() {
    const { shareInfo } = this.props
    const { code } = this.state
    // Outside poster mode no sheet exists and its ref stays null. The check for shareInfo also
    // lets the poster below read the title and the picture directly.
    if (!shareInfo || !isPosterMode()) return null
    return (
      <PosterSheet
        ref={this.sheet}
        codeUrl={code && codeStore.miniCodeObj[code.codeKey]}
        getContent={this.getCard}
        renderPoster={(poster) => (
          <ContentSharePoster
            {...poster}
            desc={shareInfo.shareTitle}
            dataImg={shareInfo.shareImgUrl}
            tipsLabel="邀请你一起站队赢好礼"
            codeTips="长按识别加入站队"
          />
        )}
      />
    )
  }
}
