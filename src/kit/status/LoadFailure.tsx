import { InvalidLayout, type InvalidLayoutProps, statusType } from './InvalidLayout'

interface LoadFailureProps extends Pick<InvalidLayoutProps, 'style' | 'contentContainerStyle' | 'imageStyle'> {
  desc?: string
  /** Pulling it down tries again too. */
  canRefresh?: boolean
  onRetry: () => void
}

/** In place of what could not be loaded. */
export const LoadFailure = ({ desc, onRetry, ...look }: LoadFailureProps) => (
  <InvalidLayout
    {...look}
    status={statusType.HTTP_ERROR}
    onRefresh={onRetry}
    contentConf={{ httpError: () => ({ desc, onBtnPress: () => onRetry() }) }}
  />
)
