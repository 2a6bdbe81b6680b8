/*
 * Opens host pages with fixed sample content, such as stores or speech skills, and pages with
 * switches for permissions and partner platforms. Fixed pages go through `opens`, which describes
 * them with the same object again and again. Pages that depend on a switch or on the call's
 * arguments are built by a function instead. None of these calls answers the shop.
 */
import type { HostMethods } from '../../../src/toolkit/hostModules'
import type { Host } from '../Host'
import type { HostPage, HostRow } from '../HostPages'
import { switches } from './switches'

/**
 * Short notation for rows without a press. Entries left out become undefined, so `rows(['能耗统计'])`
 * gives one row with just a label.
 */
const rows = (...lines: [label: string, text?: string, detail?: string][]): HostRow[] =>
  lines.map(([label, text, detail]) => ({ label, text, detail }))

const skills = rows(
  ['“小朵小朵，打开速冻”', '冰箱'],
  ['“小朵小朵，把空调调到26度”', '空调'],
  ['“小朵小朵，衣服还要洗多久”', '洗衣机']
)

/**
 * The drawing has to be encoded: a bare `#` in the stroke colour would start the fragment of the
 * data URL and cut the picture off there.
 */
const VIEWFINDER = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 220 220" width="220" height="220" fill="none" stroke="#28BECA" stroke-width="4" stroke-linecap="round"><path d="M4 34V4h30M186 4h30v30M216 186v30h-30M34 216H4v-30"/><path d="M16 110h188" stroke-width="2"/></svg>'
)}`

const scanner: HostPage = {
  title: '扫一扫',
  isDark: true,
  head: { icon: VIEWFINDER, text: '将二维码放入框内，即可自动扫描' }
}

/** Pages of the host that the shop only opens. */
export function placeCalls(host: Host) {
  // The outer call happens once, while the object of calls is built, and the inner one each time
  // the shop calls. The page is therefore a single object that must not depend on later state.
  const opens = (page: HostPage) => () => host.pages.open(() => page)

  // `switches` writes into these objects, so a flipped switch is still flipped when the page is
  // opened again. Here nothing else reads them.
  const permissions = { network: true, messages: true, camera: true, album: true }
  // The keys of the names decide which rows appear and in what order. A permission without a name
  // would get no row.
  const permissionNames = { network: '无线数据', messages: '通知', camera: '相机', album: '照片' }
  const partners = { music: true, recipes: false, health: false }
  const partnerNames = { music: '音乐平台', recipes: '菜谱平台', health: '健康平台' }

  return {
    openScanCodePage: opens(scanner),
    // `opens` wouldn't do here: `switches` reads each value while it builds the rows, so a page
    // built once would go on showing the old position after a press.
    openAppSystemSettingPage: () =>
      host.pages.open(() => ({
        title: '系统设置',
        rows: switches(host, permissionNames, permissions),
        note: '允许“澜朵”使用的权限。'
      })),
    showMoreModulesPopupView: opens({
      title: '更多功能',
      isSheet: true,
      rows: rows(['智能场景'], ['能耗统计'], ['固件升级'])
    }),
    openNearbyStoresPage: opens({
      title: '附近门店',
      rows: rows(
        ['澜朵体验店（中心广场店）', '人民路 28 号 · 10:00–21:00', '1.2 公里'],
        ['澜朵体验店（火车站店）', '站前路 9 号 · 10:00–22:00', '3.8 公里'],
        ['澜朵专卖店（大学城店）', '学院路 66 号 · 9:00–20:00', '7.5 公里']
      )
    }),
    openWaterMapPage: opens({
      title: '水质地图',
      rows: rows(
        ['上海', '硬度 82 毫克/升', '水质优'],
        ['北京', '硬度 310 毫克/升', '水质良'],
        ['广州', '硬度 65 毫克/升', '水质优']
      )
    }),
    openPartnerMapPage: () =>
      host.pages.open(() => ({
        title: '第三方平台',
        rows: switches(host, partnerNames, partners),
        note: '连接后，可以在家电上使用这些平台的内容。'
      })),
    openShareDevicePage: opens({
      title: '共享设备',
      rows: rows(['客厅空调', '来自爸妈的家', '运行中'], ['电热水器', '来自爸妈的家', '已关闭'])
    }),
    openAppleWidgetPage: opens({
      title: '桌面小组件',
      rows: rows(
        ['第一步', '长按手机桌面的空白处，点左上角的加号'],
        ['第二步', '搜索“澜朵”，选择小组件的样式'],
        ['第三步', '点“添加小组件”，再点“完成”']
      )
    }),
    openVideoCallPage: opens({ title: '视频通话', isDark: true, head: { title: '厨房冰箱屏', text: '正在呼叫…' } }),
    openMsgBoardPage: opens({
      title: '家庭留言板',
      rows: rows(['妈妈', '汤在冰箱第二层，热一下再喝', '12:08'], ['爸爸', '晚上七点到家', '昨天'])
    }),
    toSpeechSkillCenter: opens({ title: '语音技能中心', rows: skills }),
    // With the name 空调 the title is 空调的语音技能 and the two rows tell how to turn it on and off. The
    // model only appears among the facts.
    toSpeechDeviceSkillList: (_identifier, model, name) =>
      host.pages.open(() => ({
        title: `${name}的语音技能`,
        facts: { 型号: model },
        rows: rows([`“小朵小朵，打开${name}”`], [`“小朵小朵，关闭${name}”`])
      }))
  } satisfies Partial<HostMethods>
}
