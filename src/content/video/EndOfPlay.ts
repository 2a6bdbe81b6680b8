import { action, actionBound, observable } from 'mobx'

const SECONDS = 5

/** What follows the end of a video: the overlay, and the seconds until the feed goes on by itself. */
export class EndOfPlay {
  @observable accessor showModal = false
  @observable accessor countdown = SECONDS
  private nextVideoTimer?: ReturnType<typeof setInterval>

  constructor(private readonly onTimeUp: () => void) {}

  @actionBound begin() {
    this.cancel()
    this.showModal = true
    this.countdown = SECONDS
    this.nextVideoTimer = setInterval(this.tick, 1000)
  }

  /** The seconds go on without the overlay. */
  @actionBound hide() {
    this.showModal = false
  }

  @action cancel() {
    clearInterval(this.nextVideoTimer)
    this.hide()
  }

  @actionBound private tick() {
    if (this.countdown > 0) this.countdown--
    else {
      clearInterval(this.nextVideoTimer)
      this.onTimeUp()
    }
  }
}
