import type { ComponentType, Ref } from 'react'
import { BaseRouteWrapper, type RoutedPage } from './BaseRouteWrapper'

/** Makes a page a scene: `export default defineScene(DetailsPage)`. */
export function defineScene<Props extends object>(page: ComponentType<Props>) {
  const Page = page as ComponentType<Props & { ref?: Ref<RoutedPage> }>
  return class extends BaseRouteWrapper<Props> {
    private hold = (target: RoutedPage | null) => {
      this.target = this.getRealComponent(target)
    }

    override render() {
      return <Page {...this.props} ref={this.hold} />
    }
  }
}

/** The page inside a scene. */
export const pageOf = (scene?: RoutedPage): RoutedPage | undefined =>
  scene instanceof BaseRouteWrapper ? scene._basePageGetObject() : scene
