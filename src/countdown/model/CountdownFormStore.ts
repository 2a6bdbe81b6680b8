import { action, actionBound, observable, observableRef } from 'mobx'
import { pad2 } from '../../foundation/util/time'
import {
  CountDownFormHandler,
  type DeviceChoice,
  dateType,
  type FormDate,
  type Reminder,
  type ReminderWindow,
  tipType
} from './CountDownFormHandler'
import {
  type CountdownDay,
  type CountdownDayBody,
  type CountdownDevice,
  EventDateType,
  PRESET_DAY
} from './CountdownDay'
import type { ConfirmedDate } from './dateWheels'
import { dayNumberOf, type SolarDate, writeDate } from './solarDate'

/** Without a time the reminder keeps the one that it has. */
export type ReminderChoice = Pick<Reminder, 'kind'> & Partial<Reminder>

export const reminderNames = {
  [tipType.NO_TIP]: '不提醒',
  [tipType.TOADY_TIP]: '当天提醒',
  [tipType.BEFORE_TIP]: '前一天提醒'
}

const writeTime = ({ hours, minutes }: Reminder) => `${pad2(hours)}:${pad2(minutes)}`

/** What has been entered into one form, and what follows from it. */
export class CountdownFormStore {
  @observable accessor titleName = ''
  @observable accessor titleNameError = false
  /** The day is pinned to the top. */
  @observable accessor switchVal = false
  /** Nothing until the server has told the time. */
  @observableRef accessor date: FormDate | undefined
  /** Nothing for a date that has passed. */
  @observableRef accessor window: ReminderWindow | undefined
  /** It keeps its time while there is no reminder: the service wants one with every date. */
  @observableRef accessor reminder: Reminder = { kind: tipType.NO_TIP, hours: 0, minutes: 0 }
  @observable accessor selectTimeError = false
  /** Whether the host shows notifications. Nothing while it hasn't said, which the refrigerator never does. */
  @observable accessor mainSwitch: boolean | undefined
  /** Nothing until the service has answered. */
  @observableRef accessor devList: CountdownDevice[] | undefined
  /** The ticks in the dialog, and what was last confirmed there. */
  @observableRef accessor selectDevList: DeviceChoice[] = []
  @observableRef private accessor confirmedDevices: DeviceChoice[] | undefined

  private readonly handler = new CountDownFormHandler()
  private hasSwitchBeenOn = false
  private stored?: { date: FormDate; reminder: Reminder }

  /** `record` is the day that is to be changed, if there is one. */
  constructor(private readonly record?: CountdownDay) {
    this.titleName = record?.name ?? ''
    this.switchVal = record?.isTop === 1
  }

  get disableEdit() {
    return this.record?.status === PRESET_DAY
  }

  get canSave() {
    return this.titleName !== ''
  }

  get dateText() {
    if (!this.date) return ''
    const { lunarType, year, month, day, week, ganzhi } = this.date
    return lunarType === dateType.LUNAR
      ? `${ganzhi} (${year})${month}${day} ${week}`
      : `${year}.${month}.${day} ${week}`
  }

  get reminderText() {
    const { kind } = this.reminder
    if (!this.mainSwitch || kind === tipType.NO_TIP) return reminderNames[tipType.NO_TIP]
    return `${reminderNames[kind]} ${writeTime(this.reminder)}`
  }

  get deviceText() {
    if (!this.devList) return ''
    if (this.devList.length === 0) return '暂无可同步设备'
    return this.syncDidList.length > 0 ? `已同步${this.syncDidList.length}台设备` : '去同步设备'
  }

  /** The list of devices couldn't be loaded, and shows as an empty one. */
  get hasMissedDevices() {
    return Boolean(this.devList && !this.confirmedDevices)
  }

  /** Without the list of devices the day stays on those that show it. */
  private get syncDidList() {
    return this.confirmedDevices?.filter(({ type }) => type).map(({ did }) => did) ?? this.record?.syncDidList ?? []
  }

  /** Takes the server's time; without it the device's. */
  @action start(timeStamp: number | null) {
    const stored = this.record && this.handler.initEditTimePicker(timeStamp, this.record)
    if (!stored) return this.takeDate(this.handler.getDefaultDate(timeStamp))
    this.stored = stored
    this.date = stored.date
    this.window = stored.window
    this.reminder = stored.reminder
  }

  /** Takes nothing when the list couldn't be loaded. */
  @action takeDevices(devices?: CountdownDevice[]) {
    const { handler, record } = this
    this.devList = devices ?? []
    if (!devices) return
    this.selectDevList = record ? handler.initSetDevList(record.syncDidList, devices) : handler.getAddDevList(devices)
    this.confirmDevices()
  }

  /** Takes nothing when the host has failed. Answers whether notifications are on for the first time in this visit. */
  @action takeSwitch(isOn: boolean | undefined) {
    const isFirstOn = isOn === true && !this.hasSwitchBeenOn
    this.mainSwitch = isOn
    this.hasSwitchBeenOn ||= isFirstOn
    return isFirstOn
  }

  @actionBound setName(name: string) {
    this.titleName = name
    this.titleNameError = false
  }

  @action refuseName() {
    this.titleName = ''
    this.titleNameError = true
  }

  @action setTop(isTop: boolean) {
    this.switchVal = isTop
  }

  @actionBound chooseDate(picked: ConfirmedDate) {
    this.takeDate(this.handler.dataPickerSelectVal(picked))
  }

  @action chooseReminder(choice: ReminderChoice) {
    this.reminder = { ...this.reminder, ...choice }
  }

  @action clearTimeError() {
    this.selectTimeError = false
  }

  @actionBound tickDevice(type: boolean, place: number) {
    this.selectDevList = this.selectDevList.map((choice, at) => (at === place ? { ...choice, type } : choice))
  }

  @action confirmDevices() {
    this.confirmedDevices = this.selectDevList
  }

  @action dropDeviceTicks() {
    this.selectDevList = this.confirmedDevices ?? []
  }

  /** What is to be sent, or what the user has to mend first. That is marked in the form then. */
  @action check(now: number): { body: CountdownDayBody } | { problem: string } {
    if (!this.canSave) {
      this.titleNameError = true
      return { problem: '请输入事件名称' }
    }
    const date = this.date ?? this.handler.getDefaultDate(now)
    const reminder = this.reminderToSend(date.solar, now)
    if (reminder.kind !== tipType.NO_TIP && !this.handler.checkNowTimeThanSaveTime(date.solar, reminder, now)) {
      this.selectTimeError = true
      return { problem: '当前时间已超过提醒时间，请重新设置' }
    }
    const time = `${writeDate(date.solar, '-')} ${writeTime(reminder)}:00`
    const body = {
      eventTime: time,
      remindTime: time,
      name: this.titleName,
      isTop: this.switchVal ? 1 : 0,
      isRemind: reminder.kind,
      syncDidList: this.syncDidList,
      eventDateType: date.lunarType === dateType.LUNAR ? EventDateType.LUNAR : EventDateType.SOLAR
    }
    return { body }
  }

  private reminderToSend(date: SolarDate, now: number): Reminder {
    if (this.hasSwitchBeenOn) return this.reminder
    // A save on the refrigerator, where no reminder can be chosen, must not delete the one that was set on the phone.
    const kept = this.mainSwitch === undefined && this.stored
    const isSameDate = kept && dayNumberOf(kept.date.solar) === dayNumberOf(date)
    if (isSameDate && this.handler.checkNowTimeThanSaveTime(date, kept.reminder, now)) return kept.reminder
    return { ...this.reminder, kind: tipType.NO_TIP }
  }

  /** Every date begins with a reminder on the day itself at the proposed time, or with none. */
  private takeDate(date: FormDate) {
    this.date = date
    this.window = this.handler.getPateChangeHourAndMinute(date.solar)
    const proposed = this.window?.nowSelectTime
    this.chooseReminder(
      proposed
        ? { kind: tipType.TOADY_TIP, hours: proposed.activeHour, minutes: proposed.activeMinutes }
        : { kind: tipType.NO_TIP }
    )
  }
}
