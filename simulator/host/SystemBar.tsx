/*
 * Draws the phone's status bar with the time and fixed signs, and follows the shop's settings for
 * it by subscribing to them.
 */
import { statusBar } from '../../src/hosting'
import { device } from '../../src/toolkit/device'
import { useRedraw } from './useRedraw'

/**
 * Shared by all drawings; format without an argument takes the time of that moment, such as 09:05.
 */
const clock = new Intl.DateTimeFormat('zh-CN', { hour: '2-digit', minute: '2-digit' })

/** The shop sets how it looks, except while a page of the host lies below it. */
export function SystemBar({ onHostPage }: { onHostPage: boolean }) {
  useRedraw(statusBar.subscribe)
  // A device without a status bar never gets one. Hiding it counts only while the shop is in
  // front: over a host page the bar shows, without the shop's style.
  if (device.statusBarHeight === 0 || (statusBar.hidden && !onHostPage)) return null
  return (
    <div className={`system-bar ${onHostPage ? '' : statusBar.style}`} style={{ height: device.statusBarHeight }}>
      <span>{clock.format()}</span>
      <svg viewBox="0 0 62 14" aria-hidden="true">
        <path d="M0 9h3v4H0zM5 6h3v7H5zM10 3h3v10h-3zM15 0h3v13h-3z" />
        <path d="M30 2q5 0 8.5 3.5L30 14l-8.5-8.5Q25 2 30 2z" />
        <path d="M45 1h13v11H45z" />
        <path className="frame" d="M43.5.5h16v12h-16zM61.5 4v5" />
      </svg>
    </div>
  )
}
