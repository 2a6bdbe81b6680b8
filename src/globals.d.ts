import type { ReactNode } from 'react'
import type { appConf as AppConf } from './foundation/bridge/appConf'
import type { ImageSource } from './toolkit/Image'
import type { StatusBarStyle } from './toolkit/StatusBar'

/** What the start-up installs for every screen, and the few values that pages and router share. */
declare global {
  interface ModalOptions {
    position?: 'center' | 'bottom' | 'top'
    /** Only false keeps the modal open on a press beside it. */
    backgroundHide?: boolean
    /** The back key. Without it the key closes the modal and goes on to the screen. */
    onRequestClose?: () => void
  }

  type AlertBox = (
    detail?: string,
    title?: string | null,
    btnDesc?: string | null,
    callback?: () => void,
    btnCancelDesc?: string | null,
    cancelCallback?: () => void,
    options?: ModalOptions
  ) => void

  interface MessageButton {
    title: string
    /** Without it the button closes the dialog. */
    onPress?: () => void
    color?: string
  }

  var appConf: typeof AppConf
  var isTestEnv: () => boolean
  var styleConf: { devices: { width: number; height: number }; getPt: (designUnits: number) => number }
  /** Height of the bottom that the device keeps free. */
  var iphoneXAdaptorHeight: number
  // `getPt` is installed too. It has no type here, so that a file which forgets to import it doesn't pass the check.
  var deviceWidth: number
  var deviceHeight: number

  /** Answers the way to end this very mark, which does no harm when it has ended. */
  var showGlobalLoading: (canBackgroundTouch?: boolean) => () => void
  /** With `force` ends all marks that the shopper sees, else the oldest. */
  var hideGlobalLoading: (force?: boolean) => void
  /** Answers the way to close this very modal, also from behind another screen. */
  var showModal: (content: ReactNode, options?: ModalOptions) => () => void
  /** Closes the modal that the shopper sees. */
  var hideModal: () => void
  var myAlert: AlertBox
  var alert2: AlertBox
  var svAlert: {
    show(
      title?: string,
      message?: string,
      icon?: ImageSource,
      buttons?: MessageButton[],
      onDismiss?: (fromBackground: boolean) => void
    ): void
    hide(): void
  }

  /** Key of the router's top route. */
  var currentPageName: string | undefined
  var statusBarSet: Record<string, StatusBarStyle | undefined> | undefined
}
