import type { ComponentType, Ref } from 'react'
import { whenNextUser } from '../login/whenNextUser'
import { BaseRouteWrapper, type RoutedPage } from './BaseRouteWrapper'

/**
 * Makes a page a scene: `export default defineScene(DetailsPage)`. It begins anew for the next user, who must not see the
 * address, the orders or the money of the last.
 */
export function defineScene<Props extends object>(page: ComponentType<Props>) {
  const Page = page as ComponentType<Props & { ref?: Ref<RoutedPage> }>
  return class extends BaseRouteWrapper<Props, { users: number }> {
    override state = { users: 1 }
    private stopWatching?: () => void

    override componentDidMount() {
      this.stopWatching = whenNextUser(() => this.setState(({ users }) => ({ users: users + 1 })))
    }

    override componentWillUnmount() {
      this.stopWatching?.()
    }

    private hold = (target: RoutedPage | null) => {
      this.target = this.getRealComponent(target)
    }

    override render() {
      const { users } = this.state
      return <Page key={users} {...this.props} {...(users > 1 && { isInherited: true })} ref={this.hold} />
    }
  }
}

/** The page inside a scene. */
export const pageOf = (scene?: RoutedPage): RoutedPage | undefined =>
  scene instanceof BaseRouteWrapper ? scene._basePageGetObject() : scene
