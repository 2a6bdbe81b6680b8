import { action, observableRef } from 'mobx'
import { latestGuard } from '../../../foundation/stores/latest'
import { Toast } from '../../../shell/overlay/Toast'
import { Animated, Easing } from '../../../toolkit'
import { NETWORK_FAILURE } from '../../stores/productServices'
import { type Participant, ParticipantInfoHandler, type WinnerLine } from './ParticipantInfoHandler'

/** The `status` by which the services tell their two lists apart. */
export const participantStatus = { VIEWING: 1, WON: 2 } as const

export interface ParticipantSource {
  /** Answers the outcome of asking for one of the lists. */
  ask(status: number): Promise<{ kind: string; ok: boolean; result?: Participant[] | null }>
  winnerSuffix: string
  /** Without it winners are always asked for. */
  canHaveWinners?(): boolean
  /** While nobody has won, it is asked again every minute. */
  waitsForWinners?: boolean
}

const VIEWERS_EVERY = 300_000
const WINNER_EVERY = 60_000

const ENTRY = { toValue: 1, duration: 1500, easing: Easing.in(Easing.cubic) }
const EXIT = { toValue: 2, duration: 3000, easing: Easing.out(Easing.cubic) }
const BEFORE_LATER_ENTRY = 2000
const BEFORE_EXIT = 3000

/** Keeps the ticker's two lists current, and brings the winners one after the other. */
export class ParticipantFeed {
  @observableRef accessor viewerData: string[] = []
  /** Those still to be shown; the first is the one on show. */
  @observableRef accessor winnerData: WinnerLine[] = []
  /** The winner's line is coming from 0 to 1, and going from 1 to 2. */
  readonly progress = new Animated.Value(0)

  private readonly handler: ParticipantInfoHandler
  private readonly beginViewers = latestGuard()
  private readonly beginWinners = latestGuard()
  private viewerTimer?: ReturnType<typeof setTimeout>
  /** Waits for whatever comes next in the winners' round. */
  private winnerTimer?: ReturnType<typeof setTimeout>
  private hasShownWinner = false

  constructor(private readonly source: ParticipantSource) {
    this.handler = new ParticipantInfoHandler(source.winnerSuffix)
  }

  initData() {
    this.clearAction()
    this.getWinnerData()
    this.getViewerData()
  }

  /** Replies that are still on their way start nothing either. */
  clearAction() {
    this.beginViewers()
    this.beginWinners()
    clearTimeout(this.viewerTimer)
    clearTimeout(this.winnerTimer)
    this.progress.setValue(0)
  }

  async getViewerData() {
    const users = await this.ask(participantStatus.VIEWING, this.beginViewers())
    if (!users?.length) return
    this.showViewers(this.handler.rebuildViewerData(users))
    clearTimeout(this.viewerTimer)
    this.viewerTimer = setTimeout(() => this.getViewerData(), VIEWERS_EVERY)
  }

  private async getWinnerData() {
    if (this.source.canHaveWinners?.() === false) return
    const users = await this.ask(participantStatus.WON, this.beginWinners())
    if (users?.length) {
      this.showWinners(this.handler.rebuildWinnerData(users))
      this.startAnim()
    } else if (users && this.source.waitsForWinners) this.after(WINNER_EVERY, () => this.getWinnerData())
  }

  /** Nothing after a failure, and for a reply that has been overtaken. */
  private async ask(status: number, isLatest: () => boolean) {
    const { kind, ok, result } = await this.source.ask(status)
    if (!isLatest()) return undefined
    if (kind === 'noReply') Toast.show(NETWORK_FAILURE)
    return ok ? (result ?? []) : undefined
  }

  private startAnim() {
    if (this.winnerData.length === 0) return void this.getWinnerData()
    this.progress.setValue(0)
    this.after(this.hasShownWinner ? BEFORE_LATER_ENTRY : 0, () => {
      this.progress.glide(ENTRY)
      this.after(ENTRY.duration + BEFORE_EXIT, () => this.seeWinnerOut())
    })
  }

  private seeWinnerOut() {
    this.progress.glide(EXIT)
    this.after(EXIT.duration, () => {
      this.showWinners(this.winnerData.slice(1))
      this.hasShownWinner = true
      this.after(WINNER_EVERY, () => this.startAnim())
    })
  }

  private after(milliseconds: number, step: () => void) {
    this.winnerTimer = setTimeout(step, milliseconds)
  }

  @action private showViewers(avatars: string[]) {
    this.viewerData = avatars
  }

  @action private showWinners(lines: WinnerLine[]) {
    this.winnerData = lines
  }
}
