import { action, actionBound, computed, flow, makeObservable, observable, observableRef, runInAction } from 'mobx'
import { platformDetector } from '../bridge/platformDetector'

const mobx = { action, actionBound, computed, flow, makeObservable, observable, observableRef, runInAction }

/** The state library for business logic that other builds share. The stores of this build import MobX itself. */
export const stateLibrary = platformDetector.platform === platformDetector.platformType.RN ? mobx : ({} as typeof mobx)
