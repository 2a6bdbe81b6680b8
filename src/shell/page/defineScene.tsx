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

/** Parameters that one user has chosen or won: the next one's page begins without them. */
const withoutChoices = { initialAddress: undefined, isEstimated: undefined, hasSubmitQualification: undefined }
/** Parameters that are one user's own: a page that was opened with one of them is nothing to the next user. */
const ownParameters = ['countDownId', 'couponData', 'editData', 'oId', 'profitAmount', 'rechargeAccount']

/** Takes the place of such a page, and gives way to the page before it. */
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
 * address, the orders or the money of the last.
 */
export function defineScene<Props extends object>(page: ComponentType<Props>) {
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
      const given = this.props as Record<string, unknown>
      const isForeign = isNext && ownParameters.some((name) => given[name] != null)
      const Shown = (isForeign ? LeavingPage : Page) as typeof Page
      return hasBegun && <Shown key={users} {...this.props} {...(isNext && withoutChoices)} ref={this.hold} />
    }
  }
}

/** The page inside a scene. */
export const pageOf = (scene?: RoutedPage): RoutedPage | undefined =>
  scene instanceof BaseRouteWrapper ? scene._basePageGetObject() : scene
