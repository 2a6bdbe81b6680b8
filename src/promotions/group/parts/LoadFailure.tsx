/*
 * Shows the layout for an HTTP error and calls onRetry, without arguments, when its button is
 * pressed.
 */
import { InvalidLayout, statusType } from '../../../kit/status/InvalidLayout'

export const LoadFailure = ({ onRetry }: { onRetry: () => void }) => (
  <InvalidLayout status={statusType.HTTP_ERROR} contentConf={{ httpError: () => ({ onBtnPress: () => onRetry() }) }} />
)
