import { device } from '../../src/toolkit/device'
import { statusBar } from '../../src/toolkit/StatusBar'
import { useRedraw } from './useRedraw'

/** The shop sets how it looks, except while a page of the host lies below it. */
export function SystemBar({ onHostPage }: { onHostPage: boolean }) {
  useRedraw(statusBar.subscribe)
  if (device.statusBarHeight === 0 || (statusBar.hidden && !onHostPage)) return null
  const time = new Date().toLocaleTimeString('zh-CN', { hour: '2-digit', minute: '2-digit' })
  return (
    <div className={`system-bar ${onHostPage ? '' : statusBar.style}`} style={{ height: device.statusBarHeight }}>
      <span>{time}</span>
      <span>4G ▮▮▮</span>
    </div>
  )
}
