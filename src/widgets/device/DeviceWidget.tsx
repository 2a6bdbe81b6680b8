/*
 * Sizes the host's home view by the heights that the host itself reports, and lays the ad over the
 * map while there are no cards. An accepted report moves the page's background by an event, is
 * remembered in reported, and goes into the state for the next layout. After each render another
 * event tells whether there are devices. On a logout the height of the last reported map is
 * announced again.
 */
import { Component, createRef } from 'react'
import { EventNames } from '../../foundation/bridge/EventNames'
import { getPt } from '../../foundation/theme/Theme'
import type { LoginResult } from '../../foundation/types'
import type { RendererProps } from '../../layout/container/renderer'
import { StyleSheet, View } from '../../toolkit'
import { gentleChange } from '../../toolkit/animated'
import { DeviceHomeView } from '../../toolkit/DeviceHomeView'
import { device } from '../../toolkit/device'
import { deviceEvents, type Subscription } from '../../toolkit/events'
import type { DeviceHomeHeights, DeviceHomeViewRef } from '../../toolkit/hostModules'
import { screen } from '../../toolkit/screen'
import { DeviceAdOverlay } from './DeviceAdOverlay'

/** Android lays out no view without a height, and leaves a seam below the map. */
const ANDROID_POINT = device.os === 'android' ? 1 : 0

const placeBackground = (height: number) => deviceEvents.emit(EventNames.DEVICE_WIDGET_HEIGHT_CHANGED, { height })

/** The host's view of the user's home: the cards of the devices or, without any, a map with an ad over it. */
export class DeviceWidget extends Component<Omit<RendererProps<'DEVICE'>, 'ref'>, DeviceHomeHeights> {
  override state = { homeMapHeight: ANDROID_POINT, deviceCardHeight: 0 }
  private readonly hostView = createRef<DeviceHomeViewRef>()
  /**
   * Kept apart from the state, whose first height on Android is the widget's own and not the
   * host's. A first report of 1 therefore still counts as a change.
   */
  private reported: DeviceHomeHeights = { homeMapHeight: 0, deviceCardHeight: 0 }
  /**
   * A plain field: setting it draws nothing, and the glide begins with the next render that
   * changes the height.
   */
  private adViewLoadEnd = false
  private login?: Subscription

  override componentDidMount() {
    // React does not call componentDidUpdate for the first render, so the listeners get their
    // first answer, false, from here.
    this.componentDidUpdate()
    this.login = deviceEvents.addListener<LoginResult>(EventNames.CHECK_LOGIN_STATE_RESULT, ({ result }) => {
      if (result === EventNames.LOGIN_STATE_CHANGE_TO_LOGOUT)
        placeBackground(this.reported.homeMapHeight - ANDROID_POINT)
    })
  }

  override componentDidUpdate() {
    deviceEvents.emit(EventNames.DEVICE_COUNT_CHANGED, this.state.deviceCardHeight > 0)
  }

  override componentWillUnmount() {
    this.login?.remove()
  }

  refreshData() {
    // Does nothing while the host view is not mounted.
    this.hostView.current?.refreshData()
  }

  private readonly onDeviceHomeViewHeightChange = ({ homeMapHeight, deviceCardHeight }: DeviceHomeHeights) => {
    const { reported, state } = this
    // Reports are compared by their sum: 300 and 20 after 320 and 0 changes nothing, as both make
    // 320.
    if (homeMapHeight + deviceCardHeight === reported.homeMapHeight + reported.deviceCardHeight) return
    // True also if the map keeps its height but the cards leave it: going from 320 and 280 to 320
    // and 0 has to bring the background back.
    const isMapUncovered = homeMapHeight !== state.homeMapHeight || state.deviceCardHeight > 0
    // Cards send the background to 0. A map of one point or less does not move it.
    if (deviceCardHeight > 0) placeBackground(0)
    else if (isMapUncovered && homeMapHeight > 1) placeBackground(homeMapHeight - ANDROID_POINT)
    // Set at once, while setState may wait, so a report that comes before the next render is
    // compared with this one.
    this.reported = { homeMapHeight, deviceCardHeight }
    this.setState(this.reported)
  }

  private readonly noteAdLoaded = () => {
    this.adViewLoadEnd = true
  }

  override render() {
    const { layoutId, adImg, deviceWidgetId, onAdHide, onAdPress } = this.props
    const { homeMapHeight, deviceCardHeight } = this.state
    const showsCards = deviceCardHeight > 0
    // Changes of height are animated only on iOS, and only once the ad's picture has loaded.
    const glides = this.adViewLoadEnd && device.os === 'ios'
    // The box is as high as the cards or, without any, the map, while the host view keeps the
    // height of both. With 320 and 280 the view is 600 high and moved up by 320, so the box of 280
    // shows just the cards. The ad's height is rounded up, so a fraction leaves no strip of map
    // uncovered.
    return (
      <View
        style={[
          styles.box,
          { height: deviceCardHeight || homeMapHeight },
          !showsCards && styles.spaced,
          glides && styles.gliding
        ]}
      >
        <DeviceHomeView
          ref={this.hostView}
          layoutId={layoutId}
          style={{
            width: screen.width,
            height: homeMapHeight + deviceCardHeight,
            marginTop: showsCards ? -homeMapHeight : 0
          }}
          onDeviceHomeViewHeightChange={this.onDeviceHomeViewHeightChange}
          onRefreshDataFinish={() => console.debug('数据刷新完成')}
        />
        {adImg && homeMapHeight > 0 && !showsCards ? (
          <DeviceAdOverlay
            {...{ layoutId, adImg, onAdHide }}
            adHeight={Math.ceil(homeMapHeight)}
            onLoad={this.noteAdLoaded}
            onPress={() => onAdPress(deviceWidgetId)}
          />
        ) : null}
      </View>
    )
  }
}

/**
 * The hidden overflow is what cuts off the map once the host view is pulled up behind the cards.
 */
const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  spaced: { marginBottom: getPt(20) },
  gliding: gentleChange('height')
})
