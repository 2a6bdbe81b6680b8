import type { ComponentType, Ref } from 'react'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { drawAtOnce } from '../../toolkit/roots'
import { whenNextUser } from '../login/whenNextUser'
import { NavigationHelper } from '../router/NavigationHelper'
import { BasePage, type PageProps } from './BasePage'
import { BaseRouteWrapper, type RoutedPage } from './BaseRouteWrapper'

interface SceneState {
  users: number
  hasBegun: boolean
}

/** Which parameters a page doesn't keep for the next user. */
interface Personal<Props> {
  /** They hold or name what is the last user's. A page that was opened with one of them gives way to the page before it. */
  own?: (keyof Props)[]
  /** The last user has chosen or won these: the next one's page begins without them. */
  chosen?: (keyof Props)[]
}

/** Takes the place of a page that was the last user's own. */
class LeavingPage extends BasePage {
  override onLoad() {
    super.onLoad()
    this.afterInteractions(() => this.schedule.whenShown(this.leave))
  }

  private readonly leave = () => {
    // Else a screen that the last user has asked for would be given up in place of this one.
    NavigationHelper.router?.cancelPush()
    NavigationHelper.pop()
  }
}

/**
 * Makes a page a scene: `export default defineScene(DetailsPage)`. The page is made when the shopper can see it: whatever
 * it does before would happen to the screen or the view in front. It begins anew for the next user, who must not see the
 * address, the orders or the money of the last: tell it which parameters hold such.
 */
export function defineScene<Props extends object>(
  page: ComponentType<Props>,
  { own = [], chosen = [] }: Personal<Props> = {}
) {
  const Page = page as ComponentType<Props & { ref?: Ref<RoutedPage> }>
  return class extends BaseRouteWrapper<Props, SceneState> {
    override state = { users: 1, hasBegun: this.isOnTop }
    private stopWatching?: () => void

    override componentDidMount() {
      this.stopWatching = whenNextUser(() => {
        // In a tab of the host pages report their visits themselves, and the last user's ends here.
        if (!NativeInterface.getPureRN()) this._basePageGetObject()?.onRouterGo?.()
        this.setState(({ users }) => ({ users: users + 1, hasBegun: this.isOnTop }))
      })
    }

    override componentWillUnmount() {
      this.stopWatching?.()
    }

    /** Drawn at once: the router reports the show next, and the page may have a value to add. */
    appear() {
      if (!this.state.hasBegun && this.isOnTop) drawAtOnce(() => this.setState({ hasBegun: true }))
    }

    override onTabRouterShow() {
      this.appear()
      super.onTabRouterShow()
    }

    private get isOnTop() {
      return NavigationHelper.isOnTop(this.props as PageProps)
    }

    private hold = (target: RoutedPage | null) => {
      this.target = this.getRealComponent(target)
    }

    override render() {
      const { users, hasBegun } = this.state
      const isNext = users > 1
      const given: Props = this.props
      const Shown = (isNext && own.some((name) => given[name] != null) ? LeavingPage : Page) as typeof Page
      const withoutChoices = isNext && Object.fromEntries(chosen.map((name) => [name, undefined]))
      return hasBegun && <Shown key={users} {...this.props} {...withoutChoices} ref={this.hold} />
    }
  }
}

/** The page inside a scene. */
export const pageOf = (scene?: RoutedPage): RoutedPage | undefined =>
  scene instanceof BaseRouteWrapper ? scene._basePageGetObject() : scene
