import { Delayed } from '../../toolkit/Delayed'
import { LoadingView } from './LoadingView'

/** For a white screen that nearly always passes at once: it says only after a while that something is on its way. */
export const LateLoadingView = () => (
  <Delayed by={1000}>
    <LoadingView />
  </Delayed>
)
