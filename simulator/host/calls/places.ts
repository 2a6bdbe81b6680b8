import type { HostMethods } from '../../../src/toolkit/hostModules'
import type { Host } from '../Host'

/** Pages of the host that the shop only opens. */
export function placeCalls(host: Host) {
  const opens = (title: string, note: string) => () => host.pages.open(() => ({ title, note }))

  return {
    openScanCodePage: opens('扫一扫', '真实手机会打开相机，扫描设备或商品上的二维码。'),
    openAppSystemSettingPage: opens('系统设置', '真实设备会打开系统里本应用的设置：网络、通知和相册权限。'),
    showMoreModulesPopupView: opens('更多应用', '真实应用会弹出设备的更多功能。'),
    openNearbyStoresPage: opens('附近门店', '真实应用会在地图上显示附近的门店。'),
    openWaterMapPage: opens('水质地图', '真实应用会在地图上显示各地的水质数据。'),
    openPartnerMapPage: opens('第三方平台', '真实应用会列出可以连接的合作平台。'),
    openShareDevicePage: opens('共享设备', '真实应用会列出其他用户共享给您的设备。'),
    openAppleWidgetPage: opens('桌面小组件', '真实手机会说明怎样把小组件放到桌面。'),
    openVideoCallPage: opens('视频通话', '真实应用会呼叫家里的冰箱屏。'),
    openMsgBoardPage: opens('家庭留言板', '真实应用会显示家人的留言。'),
    toSpeechSkillCenter: opens('语音技能中心', '真实应用会列出全部语音技能。'),
    toSpeechDeviceSkillList: (_identifier, model, name) =>
      host.pages.open(() => ({
        title: '设备语音技能',
        note: '真实应用会列出这台设备的语音技能。',
        facts: { model, name }
      }))
  } satisfies Partial<HostMethods>
}
