/*
 * Opens a sheet with the venue's poster and reports the ways in which it is shared. `open`, called
 * from outside through a ref, builds the share code, stores it as state and shows the sheet. As an
 * observer the component draws the mini code whenever `codeStore` has it for the current key.
 */
import { observer } from 'mobx-react'
import { Component, createRef } from 'react'
import { appConf } from '../../../foundation/bridge/appConf'
import { codeStore } from '../../../foundation/stores/codeStore'
import { PosterSheet } from '../../../kit/poster/PosterSheet'
import { askSharer, type ShareCode, shareCodeOf } from '../../../kit/poster/shareCode'
import { SharePosterCard } from '../../../product/components/SharePosterCard'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'

const VENUES = 105001

const clickKeys = {
  save: categoryConf.SECKILL_VENUES_SHARE_SAVE,
  moments: categoryConf.SECKILL_VENUES_SHARE_MOMENT,
  friend: categoryConf.SECKILL_VENUES_SHARE_FRIEND
}

/** The venue's poster. `session` is what its statistics say of the chosen slot. */
@observer
export class VenueShare extends Component<{ session: object; posterImg: string }, Partial<ShareCode>> {
  /**
   * Empty until the first `open`, so `render` has to do without a key and a path.
   */
  override state: Partial<ShareCode> = {}

  private readonly sheet = createRef<PosterSheet>()

  async open() {
    const code = shareCodeOf({ actionID: VENUES, ...(await askSharer()), sourceChannel: appConf.sourceChannel })
    // The component may have gone while the sharer was being asked. Then nothing is reported
    // either.
    if (!this.sheet.current) return
    this.setState(code)
    reportClick(categoryConf.SECKILL_VENUES_SHARE_IMG, this.props.session)
    // Not waited for: the sheet opens at once, and the code may follow.
    codeStore.getMiniCode(code.codeKey)
    this.sheet.current.show()
    reportClick(categoryConf.SECKILL_VENUES_SHARE, this.props.session)
  }

  override render() {
    const { posterImg, session } = this.props
    const { sharePath: path, codeKey = '' } = this.state
    return (
      <PosterSheet
        ref={this.sheet}
        codeUrl={codeStore.miniCodeObj[codeKey]}
        renderPoster={(poster) => <SharePosterCard {...poster} reversal dataImg={posterImg} />}
        getContent={() => ({ title: '澜朵好物秒杀，快来抢购吧!', desc: '', hdImageUri: posterImg, path })}
        onWayChosen={(way) => reportClick(clickKeys[way], session)}
      />
    )
  }
}
