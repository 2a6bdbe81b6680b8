/*
 * Openings of the countdown days: the list, the details of a day and the form, blank or filled in
 * beforehand.
 */
import type { SceneSample } from './samples'

/**
 * Its syncDidList holds one device, hence "已同步1台设备" in the preset form, where the blank form shows
 * two. The remindTime lies far ahead, so that the day is still to come.
 */
const presetDay = {
  countDownId: 1703,
  name: '滤芯更换',
  remindTime: '2040-06-01 10:00:00',
  eventDateType: 0,
  isRemind: 1,
  syncDidList: ['fridge-605'],
  status: 2
}

export const samples: SceneSample[] = [
  { scene: 'CountdownDayPage', shows: '妈妈的生日' },
  { scene: 'CountdownDayPage', name: 'none', user: '10002', shows: '快来创建第一个倒数日吧' },
  { scene: 'CountdownDayDetailsPage', params: { countDownId: 1701 }, shows: '妈妈的生日' },
  { scene: 'CountdownDayDetailsPage', name: 'today', params: { countDownId: 1702 }, shows: '朵朵的钢琴演出' },
  { scene: 'CountdownDayDetailsPage', name: 'passed', params: { countDownId: 1706 }, shows: '起始日' },
  { scene: 'CountdownDayFormPage', shows: '已同步2台设备' },
  { scene: 'CountdownDayFormPage', name: 'preset', params: { editData: presetDay }, shows: '已同步1台设备' }
]
