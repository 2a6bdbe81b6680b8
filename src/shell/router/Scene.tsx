import { type ComponentType, memo, type Ref } from 'react'
import { ErrorBoundary } from '../../toolkit/ErrorBoundary'
import { statusBar } from '../../toolkit/StatusBar'
import type { RoutedPage } from '../page/BaseRouteWrapper'
import { FailedScreen } from '../pages/FailedScreen'
import { NavigationHelper } from './NavigationHelper'

export interface Route {
  /** Key of the scene. */
  routeName: string
  /** Names this one entry of the stack. */
  key: string
  params: Record<string, unknown>
  component: ComponentType<Record<string, unknown>>
}

interface SceneProps {
  route: Route
  pages: Map<string, RoutedPage>
  canGoBack: boolean
}

/** Drawn anew only when its own parameters change, however often screens come and go above it. */
export const Scene = memo(function Scene({ route, pages, canGoBack }: SceneProps) {
  const Component = route.component as ComponentType<Record<string, unknown> & { ref?: Ref<RoutedPage> }>
  const hold = (page: object | null) => {
    if (page) pages.set(route.key, page)
    else pages.delete(route.key)
  }
  const renderFailure = (retry: () => void) => (
    <FailedScreen ref={hold} status="httpError" canGoBack={canGoBack} onRetry={retry} />
  )
  // The page may have left white signs, and the plain bar is light.
  const darkenStatusBar = () => {
    if (NavigationHelper.router?.top?.key === route.key) statusBar.setStyle('dark-content')
  }
  return (
    <ErrorBoundary fallback={renderFailure} onError={darkenStatusBar}>
      <Component {...route.params} routeKey={route.key} ref={hold} />
    </ErrorBoundary>
  )
})
