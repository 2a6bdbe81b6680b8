import { pressBackKey, reportAppState, tellShop } from '../../src/hosting'
import { EventChannel } from '../../src/toolkit/events'
import type { HostRecord } from '../../src/toolkit/hostModules'
import { people, tokenOf } from '../people'
import { openAlbum } from './calls/album'
import { scanCode } from './calls/pay'
import { HostPages } from './HostPages'
import { type HomeDevice, sampleDevices } from './homeDevices'
import { hostEvents } from './hostEvents'
import { ShopViews } from './ShopViews'
import { changeSettings, type HostSettings, readSettings } from './settings'

/** The running host app: who is signed in, the shop's views, and the pages that the host lays over them. */
export class Host {
  settings = readSettings()
  /** Pictures that the shop saved, the newest first. */
  album: string[] = []
  isInBackground = false
  /** The home tab's button scrolls to the top. */
  showsFastTop = false
  private readonly homes = sampleDevices()
  private readonly drawings = new EventChannel()

  redraw = () => this.drawings.emit('redraw')
  onRedraw = (listener: () => void) => this.drawings.addListener('redraw', listener)

  readonly views = new ShopViews(this.redraw)
  readonly pages = new HostPages((covered) => this.views.cover(covered), this.redraw)

  get user() {
    const who = people.find((one) => one.userId === this.settings.userId)
    return who && { ...who, token: tokenOf(who, this.settings.renewals) }
  }

  /** Of the signed-in user. */
  get devices(): HomeDevice[] {
    return this.homes[this.settings.userId] ?? []
  }

  change(part: Partial<HostSettings>) {
    this.settings = changeSettings(part)
    this.redraw()
  }

  /** Records go over as JSON text on Android and as they are on iOS. */
  record = <T extends object>(value: T): HostRecord<T> => (this.settings.kind === 'ios' ? value : JSON.stringify(value))

  pressBack = () => {
    const page = this.pages.stack.at(-1)
    if (page) page.goBack()
    else if (!pressBackKey()) this.views.close()
  }

  /** Somebody else is signed in when the user comes back to the shop. */
  signIn = (userId: string) => {
    this.views.cover(true)
    this.change({ userId })
    this.views.cover(false)
  }

  /** The phone goes to somebody else, who doesn't find what the last one had open: it may not be theirs to see. */
  handTo = (userId: string) => {
    if (this.user) this.views.closeOpened()
    this.signIn(userId)
  }

  /** An action from outside, a push message for example. The stand-alone shop runs it itself. */
  runAction = (action: string) => {
    const view = this.views.showing
    if (view?.initInfo) tellShop(hostEvents.triggerAction, { identifier: view.identifier, info: JSON.parse(action) })
    else this.views.open(action)
  }

  showAlbum = () => openAlbum(this)

  scanCode = scanCode

  toggleBackground = () => {
    this.isInBackground = !this.isInBackground
    reportAppState(this.isInBackground ? 'background' : 'active')
    this.redraw()
  }
}
