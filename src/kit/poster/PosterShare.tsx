import { observableRef, runInAction } from 'mobx'
import { observer } from 'mobx-react'
import { Component, createRef } from 'react'
import { codeStore } from '../../foundation/stores/codeStore'
import type { Id } from '../../foundation/util/ids'
import { Toast } from '../../shell/overlay/Toast'
import { PosterSheet, type PosterSheetProps } from './PosterSheet'
import { askSharer, type ShareCode, type Sharer, type ShareScene, shareCodeOf } from './shareCode'

interface PosterShareProps extends Omit<PosterSheetProps, 'codeUrl'> {
  /** What the card and the code open. It is asked once for each sharer and subject. */
  getScene: (sharer: Sharer) => ShareScene
  /** For a page that shows one thing after another: the one that is shared now. */
  subject?: Id
  /** Path and code key have been made. */
  onPrepared?: () => void
}

class Prepared {
  @observableRef accessor code: (ShareCode & { madeFor: string }) | undefined
}

/** The whole share of a page: the path, its code and the sheet. The page calls `open` from its share button. */
@observer
export class PosterShare extends Component<PosterShareProps> {
  private readonly sheet = createRef<PosterSheet>()
  private readonly prepared = new Prepared()
  private hasAnnounced = false

  override componentDidMount() {
    this.prepare()
  }

  /** Who signs in on the page shares in their own name from then on. */
  async prepare(): Promise<ShareCode> {
    const sharer = await askSharer()
    const { getScene, subject, onPrepared } = this.props
    const madeFor = `${sharer.sharedBy}_${subject}`
    if (this.prepared.code?.madeFor === madeFor) return this.prepared.code
    const code = { ...shareCodeOf(getScene(sharer)), madeFor }
    runInAction(() => {
      this.prepared.code = code
    })
    onPrepared?.()
    return code
  }

  readonly open = async () => {
    const { codeKey } = await this.prepare()
    if (!this.sheet.current) return
    codeStore.getMiniCode(codeKey)
    if (!this.hasAnnounced) Toast.show('分享图已生成')
    this.hasAnnounced = true
    this.sheet.current.show()
  }

  override render() {
    const { code } = this.prepared
    return (
      <PosterSheet
        {...this.props}
        ref={this.sheet}
        codeUrl={code && codeStore.miniCodeObj[code.codeKey]}
        getContent={(way) => ({ ...this.props.getContent(way), path: code?.sharePath })}
      />
    )
  }
}
