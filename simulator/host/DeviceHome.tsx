import { type CSSProperties, useEffect, useImperativeHandle } from 'react'
import { type DeviceHomeViewProps, NativeModules } from '../../src/toolkit/hostModules'
import { photo } from '../services/samples/drawing'
import './deviceHome.css'
import type { Host } from './Host'
import homeMap from './homeMap.svg'
import { useRedraw } from './useRedraw'

/**
 * On the refrigerator everything is larger, the shop's own part too. The toolkit's `toPoints` would say the same. But
 * whatever the host imports loads before the host has described the device, and `screen` would keep another's status bar.
 */
const SCALE = window.innerWidth / 375
const MAP_HEIGHT = 320
const HEADING_HEIGHT = 28
const ROW_HEIGHT = 88

/** The host's own view of the user's home, which the shop lays into a page: a map, and below it a card for each device. */
export default function DeviceHome({ host, style, ref, ...reports }: DeviceHomeViewProps & { host: Host }) {
  const { onDeviceHomeViewHeightChange, onRefreshDataFinish } = reports
  useRedraw(host.onRedraw)
  const { devices, user } = host
  // The last card adds a further device.
  const deviceCardHeight = devices.length && HEADING_HEIGHT + Math.ceil((devices.length + 1) / 2) * ROW_HEIGHT

  useEffect(() => {
    onDeviceHomeViewHeightChange({ homeMapHeight: MAP_HEIGHT * SCALE, deviceCardHeight: deviceCardHeight * SCALE })
  }, [onDeviceHomeViewHeightChange, deviceCardHeight])

  useImperativeHandle(ref, () => ({
    refreshData() {
      host.redraw()
      setTimeout(() => onRefreshDataFinish?.())
    }
  }))

  const { openAddDeviceController, openLoginPage } = NativeModules.DEZoduROR
  const add = () => (user ? openAddDeviceController : openLoginPage)(undefined)
  return (
    <div className="device-home" style={{ ...style, '--row': `${ROW_HEIGHT}px` } as CSSProperties}>
      <div style={{ zoom: SCALE }}>
        {devices.length > 0 ? (
          <div className="cards" style={{ top: MAP_HEIGHT }}>
            <h2 style={{ height: HEADING_HEIGHT }}>我的设备 · {devices.length} 台在线</h2>
            {devices.map(({ name, art, state }) => (
              <div key={name} className="card">
                <img src={photo(art, 'pearl')} alt="" />
                <span>
                  {name}
                  <small>{state}</small>
                </span>
              </div>
            ))}
            <button type="button" className="card" onClick={add}>
              ＋ 添加新设备
            </button>
          </div>
        ) : (
          <div className="map" style={{ height: MAP_HEIGHT }}>
            <img src={homeMap} alt="" />
            <button type="button" onClick={add}>
              添加设备，点亮你的家
            </button>
          </div>
        )}
      </div>
    </div>
  )
}
