import { action, computed, observable } from 'mobx'
import { observer } from 'mobx-react'
import { LoadingView } from '../../kit/status/LoadingView'
import { ModalWindow } from '../../toolkit'
import { runAfterInteractions } from '../../toolkit/interactions'

/**
 * How many calls want the overlay. One count serves all shop views of a run: a call may begin in one view and end when
 * another is in front.
 */
class LoadingCount {
  @observable accessor loadingCount = 0
  canBackgroundTouch = false

  @computed get isShown() {
    return this.loadingCount > 0
  }

  show(canBackgroundTouch: boolean) {
    if (!this.isShown) this.canBackgroundTouch = canBackgroundTouch
    this.loadingCount++
  }

  hide(force: boolean) {
    this.loadingCount = force ? 0 : Math.max(0, this.loadingCount - 1)
  }
}

const loading = new LoadingCount()

globalThis.showGlobalLoading = (canBackgroundTouch = true) => {
  runAfterInteractions(action(() => loading.show(canBackgroundTouch)))
}
globalThis.hideGlobalLoading = (force = false) => {
  runAfterInteractions(action(() => loading.hide(force)))
}

/** Lies over open modals too: the call that it guards may come from one. */
export const LoadingLayout = observer(function LoadingLayout() {
  return (
    <ModalWindow transparent passesTouches visible={loading.isShown}>
      <LoadingView canBackgroundTouch={loading.canBackgroundTouch} />
    </ModalWindow>
  )
})
