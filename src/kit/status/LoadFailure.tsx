import { InvalidLayout, type InvalidLayoutProps, statusType } from './InvalidLayout'

interface LoadFailureProps extends Pick<InvalidLayoutProps, 'style' | 'contentContainerStyle'> {
  desc?: string
  onRetry: () => void
}

/** In place of what could not be loaded. */
export const LoadFailure = ({ desc, onRetry, ...look }: LoadFailureProps) => (
  <InvalidLayout
    {...look}
    status={statusType.HTTP_ERROR}
    contentConf={{ httpError: () => ({ desc, onBtnPress: () => onRetry() }) }}
  />
)
