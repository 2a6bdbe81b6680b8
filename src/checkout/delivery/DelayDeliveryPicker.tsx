import { Component, createRef } from 'react'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { getPt } from '../../foundation/theme/Theme'
import { serverNow } from '../../foundation/util/serverNow'
import { formatTimeStamp, formatTimeStampToDate, readTime, type Time } from '../../foundation/util/time'
import { ask } from '../../kit/modal/ask'
import { DatePickerDialog } from '../../kit/modal/DatePickerDialog'
import { Toast } from '../../shell/overlay/Toast'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { type StyleProp, StyleSheet, type ViewStyle } from '../../toolkit'
import { ChoiceLine } from '../ChoiceLine'
import { failureText } from '../failureText'

/** Days are time stamps, or "YYYY-MM-DD" in local time. */
export interface DelayDeliveryPickerProps {
  /** The day in force, until another is chosen. */
  delayDeliverCurrentTime?: Time | null
  delayDeliveryBeginTime?: Time | null
  delayDeliveryEndTime?: Time | null
  /** The owner's choice, for an order that doesn't exist yet. */
  selectedTime?: Time | null
  /** With it each day is sent to the order service, and the line keeps the last one that was accepted. */
  orderCode?: string
  /** How often the order's day has been changed. */
  delayDeliverTimes?: number
  canTimeChange?: boolean
  /** 1 offers to reset the day, any other type to cancel. */
  type?: number
  /** Null after a reset. */
  onDeliverySelected?: (day: Date | null) => void
  /** The order's day may have been changed or not: only the order service knows. */
  onNoReply?: () => void
  style?: StyleProp<ViewStyle>
}

interface DelayDeliveryPickerState {
  acceptedTime?: Time | null
  changes: number
}

const MAX_CHANGES = 3
const TITLE = '延迟发货'

const CONSENT = [
  '延迟发货仅支持澜朵电器产品，若您选择延迟发货，视为您同意：',
  '1、在商品缺货时，我们为您在有货时尽快发出或为您办理退款；',
  '2、在商品下市时，我们为您关闭订单并办理退款。'
].join('\n')

const resetButtons = [{ title: '重置' }, { title: '完成' }]
const cancelButtons = [{ title: '取消' }, { title: '确认' }]

/** The line with which the shopper asks for an order to be shipped on a later day. */
export class DelayDeliveryPicker extends Component<DelayDeliveryPickerProps, DelayDeliveryPickerState> {
  override state: DelayDeliveryPickerState = { changes: this.props.delayDeliverTimes ?? MAX_CHANGES }

  private readonly dialog = createRef<DatePickerDialog>()

  override componentDidUpdate(before: DelayDeliveryPickerProps) {
    const { delayDeliverTimes, delayDeliverCurrentTime: acceptedTime } = this.props
    if (delayDeliverTimes !== before.delayDeliverTimes)
      this.setState({ changes: delayDeliverTimes ?? MAX_CHANGES, acceptedTime })
  }

  open() {
    if (this.state.changes >= MAX_CHANGES) Toast.show('每张订单最多支持修改3次发货时间！')
    else this.openDatePicker()
  }

  readonly openDatePicker = () => {
    const begin = readTime(this.props.delayDeliveryBeginTime || serverNow())
    const end = readTime(this.props.delayDeliveryEndTime || begin)
    this.dialog.current?.show(begin, end, readTime(this.shownTime || begin))
    reportClick(categoryConf.SETTLE_RESERVATE)
  }

  private get chosenTime() {
    return this.props.orderCode ? this.state.acceptedTime : this.props.selectedTime
  }

  private get shownTime() {
    return this.chosenTime || this.props.delayDeliverCurrentTime
  }

  private get offersReset() {
    return (this.props.type ?? 1) === 1
  }

  /** The close icon has no index. */
  private readonly onPress = (index: number | undefined, date: Date) => {
    if (index === 1) this.verifyNewTime(date)
    // The day of an existing order can be changed, but not taken back.
    else if (index === 0 && this.offersReset && !this.props.orderCode) this.props.onDeliverySelected?.(null)
    this.dialog.current?.hide()
  }

  private verifyNewTime(date: Date) {
    const { chosenTime } = this
    const { changes } = this.state
    if (chosenTime && formatTimeStampToDate(chosenTime) === formatTimeStampToDate(date)) return
    if (!this.props.orderCode) this.props.onDeliverySelected?.(date)
    else if (changes === MAX_CHANGES - 1) this.warnOfLastChange(date)
    else if (changes < MAX_CHANGES) this.putNewDelayDeliveryTime(date)
  }

  private async warnOfLastChange(date: Date) {
    const warning = '每张订单最多支持修改3次发货时间，\n本次为最后一次，请谨慎操作'
    if (await ask(warning, { title: '温馨提示', yes: '确认' })) this.putNewDelayDeliveryTime(date)
  }

  private async putNewDelayDeliveryTime(day: Date) {
    const { orderCode } = this.props
    const { year, month, date } = formatTimeStamp(day)
    const query = { operation: 1, delayDeliverTime: `${year}-${month}-${date}`, orderCode }
    const { kind, error } = await outcomeOf(httpClient.put(ApiCatalog.PUT_DELAY_DELIVERY_TIME, query, { orderCode }))
    if (kind === 'refusal') return Toast.show('修改延迟发货时间失败，请联系客服！')
    if (kind === 'noReply') {
      this.props.onNoReply?.()
      return Toast.show(`修改延迟发货时间失败，${failureText(error) || '请联系客服！'}`)
    }
    this.setState(({ changes }) => ({ acceptedTime: day, changes: changes + 1 }))
    this.props.onDeliverySelected?.(day)
  }

  override render() {
    const { orderCode, canTimeChange = true, style } = this.props
    const isChangeable = !orderCode || (canTimeChange && this.state.changes < MAX_CHANGES)
    return (
      <>
        <ChoiceLine
          title={TITLE}
          choice={this.shownTime ? formatTimeStampToDate(this.shownTime) : undefined}
          placeholder="去选择"
          style={style}
          onPress={isChangeable ? this.openDatePicker : undefined}
        />
        <DatePickerDialog
          ref={this.dialog}
          title={TITLE}
          titleStyle={styles.title}
          limit={CONSENT}
          limitStyle={styles.consent}
          buttons={this.offersReset ? resetButtons : cancelButtons}
          onPress={this.onPress}
        />
      </>
    )
  }
}

const styles = StyleSheet.create({
  title: { marginTop: getPt(44), fontSize: getPt(32) },
  consent: { marginTop: getPt(24), paddingHorizontal: getPt(24), lineHeight: getPt(38), textAlign: 'left' }
})
