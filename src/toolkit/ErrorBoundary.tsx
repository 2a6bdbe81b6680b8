import { Component, type ReactNode } from 'react'

type Props = {
  children?: ReactNode
  /** What stands in place of children that threw; nothing by default. `retry` draws them anew. */
  fallback?: (retry: () => void) => ReactNode
  onError?: () => void
  /** Children that threw get another try when this changes, as with fresh data. */
  resetKey?: unknown
}

type State = { failed: boolean; resetKey?: unknown }

/** Keeps an error that is thrown while drawing from blanking everything around it. */
export class ErrorBoundary extends Component<Props, State> {
  override state: State = { failed: false, resetKey: this.props.resetKey }

  static getDerivedStateFromError() {
    return { failed: true }
  }

  static getDerivedStateFromProps({ resetKey }: Props, state: State) {
    return Object.is(resetKey, state.resetKey) ? null : { failed: false, resetKey }
  }

  override componentDidCatch(error: unknown) {
    console.error('Drawing failed:', error)
    this.props.onError?.()
  }

  private retry = () => this.setState({ failed: false })

  override render() {
    return this.state.failed ? this.props.fallback?.(this.retry) : this.props.children
  }
}
