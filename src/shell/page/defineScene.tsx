import type { ComponentType, Ref } from 'react'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { drawAtOnce } from '../../toolkit/roots'
import { whenNextUser } from '../login/whenNextUser'
import { NavigationHelper } from '../router/NavigationHelper'
import type { PageProps } from './BasePage'
import { BaseRouteWrapper, type RoutedPage } from './BaseRouteWrapper'

interface SceneState {
  users: number
  hasBegun: boolean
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
      return hasBegun && <Page key={users} {...this.props} {...(users > 1 && { isInherited: true })} ref={this.hold} />
    }
  }
}

/** The page inside a scene. */
export const pageOf = (scene?: RoutedPage): RoutedPage | undefined =>
  scene instanceof BaseRouteWrapper ? scene._basePageGetObject() : scene
