import { EventChannel } from './events'

export type AppStateName = 'active' | 'background'

const channel = new EventChannel()

/** Whether the whole app is in front. The host reports changes. */
export const appState = {
  current: 'active' as AppStateName,
  addListener: (listener: (state: AppStateName) => void) => channel.addListener('change', listener)
}

export function reportAppState(state: AppStateName) {
  if (state === appState.current) return
  appState.current = state
  channel.emit('change', state)
}

/** Ends the app. A page can't do that by itself, so the host around it hears the wish. */
export const exitApp = () => channel.emit('exit')
export const onExitApp = (listener: () => void) => channel.addListener('exit', listener)
