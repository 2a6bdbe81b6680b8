import { action, actionBound, computed, flow, makeObservable, observable, observableRef, runInAction } from 'mobx'
import { platformDetector } from '../bridge/platformDetector'

const mobx = { action, actionBound, computed, flow, makeObservable, observable, observableRef, runInAction }

/** The base stores take their state from here: another build of the business logic brings a library of its own. */
export const stateLibrary = platformDetector.platform === platformDetector.platformType.RN ? mobx : ({} as typeof mobx)
