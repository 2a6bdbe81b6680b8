import { Component } from 'react'
import { runAfterInteractions } from '../../toolkit/interactions'

export type ReportPage = (value: unknown) => void

/** What the router asks of a page. All of it is optional: a screen may be any component. */
export interface RoutedPage {
  /** The screen may be seen from now on. */
  appear?(): void
  onRouterBack?(): void
  onRouterGo?(): void
  onTabRouterShow?(): void
  onTabRouterHide?(): void
  /** The page reports its show itself, with a value of its own. */
  autoShowStatistics?(report: ReportPage): void
  autoHideStatistics?(report: ReportPage): void
  /** The component inside, where the page is wrapped. */
  wrappedInstance?: RoutedPage
}

type RouterStep = 'onRouterBack' | 'onRouterGo' | 'onTabRouterShow' | 'onTabRouterHide'

/** The thin component that stands in the stack for a page, and passes the router's calls on to it. */
export class BaseRouteWrapper<Props = object, State = object> extends Component<Props, State> {
  target: RoutedPage | null = null

  onRouterBack() {
    this.forward('onRouterBack')
  }

  onRouterGo() {
    this.forward('onRouterGo')
  }

  onTabRouterShow() {
    this.forward('onTabRouterShow')
  }

  onTabRouterHide() {
    this.forward('onTabRouterHide')
  }

  _basePageGetObject(): RoutedPage | undefined {
    return this.target?.wrappedInstance ?? this.target ?? undefined
  }

  getRealComponent(component: RoutedPage | null): RoutedPage | null {
    return component?.wrappedInstance ? this.getRealComponent(component.wrappedInstance) : component
  }

  /** A page may be gone when the slide has ended. */
  private forward(step: RouterStep) {
    runAfterInteractions(() => this._basePageGetObject()?.[step]?.())
  }
}
