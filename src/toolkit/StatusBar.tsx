import { useEffect } from 'react'
import { device } from './device'
import { EventChannel } from './events'

export type StatusBarStyle = 'default' | 'light-content' | 'dark-content'

const channel = new EventChannel()

interface Look {
  style: StatusBarStyle
  hidden: boolean
  translucent: boolean
}

/** Every page sets its bar as it starts, mostly to what it is already. */
function change<Key extends keyof Look>(key: Key, value: Look[Key]) {
  const look: Look = statusBar
  if (look[key] === value) return
  look[key] = value
  channel.emit('change')
}

/** The system's status bar. The host draws it and follows what is set here. */
export const statusBar = {
  style: 'dark-content' as StatusBarStyle,
  hidden: false,
  translucent: true,
  setStyle: (style: StatusBarStyle) => change('style', style),
  setHidden: (hidden: boolean) => change('hidden', hidden),
  /** iOS always draws below the bar, so the request means something on Android only. */
  setTranslucent: (translucent: boolean) => device.os === 'android' && change('translucent', translucent),
  subscribe: (listener: () => void) => channel.addListener('change', listener)
}

export function StatusBar({ barStyle, hidden }: { barStyle?: StatusBarStyle; hidden?: boolean }) {
  useEffect(() => {
    if (barStyle) statusBar.setStyle(barStyle)
  }, [barStyle])
  useEffect(() => {
    if (hidden !== undefined) statusBar.setHidden(hidden)
  }, [hidden])
  return null
}
