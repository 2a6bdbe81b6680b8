import { useEffect } from 'react'
import { device } from './device'
import { EventChannel } from './events'

export type StatusBarStyle = 'default' | 'light-content' | 'dark-content'

const channel = new EventChannel()

/** The system's status bar. The host draws it and follows what is set here. */
export const statusBar = {
  style: 'dark-content' as StatusBarStyle,
  hidden: false,
  translucent: true,
  setStyle(style: StatusBarStyle) {
    statusBar.style = style
    channel.emit('change')
  },
  setHidden(hidden: boolean) {
    statusBar.hidden = hidden
    channel.emit('change')
  },
  /** iOS always draws below the bar, so the request means something on Android only. */
  setTranslucent(translucent: boolean) {
    if (device.os !== 'android') return
    statusBar.translucent = translucent
    channel.emit('change')
  },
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
