/*
 * Shows the pickers and sliders: dates, check boxes, wheels and temperature sliders, with short,
 * very long and missing data. Dialogs are opened through refs from labelled buttons, and most
 * answer through `tell`, which puts the result into a toast. The date dialogs write to state
 * instead, and the inline wheel and sliders are controlled: each change sets state, which comes
 * back as their value.
 */
import { useRef, useState } from 'react'
import { Colors } from '../../src/foundation/theme/Colors'
import { DAY } from '../../src/foundation/util/time'
import { SliderDialog } from '../../src/kit/controls/SliderDialog'
import { SliderMultiDialog } from '../../src/kit/controls/SliderMultiDialog'
import { SVButtonSlider } from '../../src/kit/controls/SVButtonSlider'
import { SVSlider } from '../../src/kit/controls/SVSlider'
import { CheckBoxPickerDialog, type ChoiceItem } from '../../src/kit/modal/CheckBoxPickerDialog'
import { DatePickerDialog } from '../../src/kit/modal/DatePickerDialog'
import { WheelPickDialog } from '../../src/kit/modal/WheelPickDialog'
import { Toast } from '../../src/shell/overlay/Toast'
import { StyleSheet, Text, View } from '../../src/toolkit'
import { WheelView } from '../../src/toolkit/WheelView'
import type { Samples } from './Gallery'
import { Openers } from './Openers'

/**
 * Keys start at 1, so they are one more than the position in the list: `choices('a', 'b')` gives
 * keys 1 and 2.
 */
const choices = (...values: string[]): ChoiceItem[] => values.map((value, key) => ({ key: key + 1, value }))

const reasons = choices(
  '不想要了',
  '商品信息填错了',
  '地址或电话信息填写错误',
  '没用或少用优惠',
  '商品缺货',
  '其他原因'
)
/**
 * Splitting at single spaces gives seven banks; a doubled space would add an empty choice.
 */
const banks = choices(
  ...'中国工商银行 中国农业银行 中国银行 中国建设银行 交通银行 招商银行 中国邮政储蓄银行'.split(' ')
)
const couriers = choices(...Array.from({ length: 300 }, (_, index) => `快递公司 ${index + 1}`))
/**
 * 18,250 entries with keys from 0 to 18,249, here equal to their index. Counting from `Date.UTC`
 * and cutting the ISO text to its first ten characters keeps the local time zone and daylight
 * saving from shifting a day.
 */
const days = Array.from({ length: 50 * 365 }, (_, day) => ({
  key: day,
  value: new Date(Date.UTC(1976, 0, 1) + day * DAY).toISOString().slice(0, 10)
}))

/**
 * Receives whatever the dialogs pass as a result. For `undefined` the text still works: `tell(0,
 * undefined)` shows "0: undefined".
 */
const tell = (index: number, result: unknown) => Toast.show(`${index}: ${JSON.stringify(result)}`)

function Dates() {
  const delivery = useRef<DatePickerDialog>(null)
  const month = useRef<DatePickerDialog>(null)
  const [date, setDate] = useState('')
  // Shared by both date dialogs. A date is kept only for index 1 and when one was chosen; any
  // other answer leaves the old text. Both dialogs are told to hide, since the handler doesn't
  // know which one called.
  const take = (index?: number, chosen?: Date) => {
    if (index === 1 && chosen) setDate(chosen.toLocaleString('zh-CN'))
    delivery.current?.hide()
    month.current?.hide()
  }
  // Months count from 0, so this is 15 March 2024 at 9:30. Starting in the middle of a month and a
  // day tries a first date that doesn't fall on a round boundary.
  const first = new Date(2024, 2, 15, 9, 30)
  return (
    <Openers
      actions={{
        // The same mounted dialog serves this range and the fifty years below, as the dates go in
        // with each `show`.
        配送日期: () => delivery.current?.show(first, new Date(2025, 4, 10), new Date(2024, 11, 31)),
        // The third date is 29 February 2024, a leap day inside the range.
        五十年: () => delivery.current?.show(new Date(1976, 0, 1), new Date(2026, 5, 20), new Date(2024, 1, 29)),
        年月: () => month.current?.show(first, new Date(2026, 1, 1))
      }}
    >
      <Text style={styles.result}>{date || '还没有选择'}</Text>
      <DatePickerDialog ref={delivery} title="延迟发货" limit="延迟发货后，优惠以发货时为准" onPress={take} />
      <DatePickerDialog ref={month} type="yymm" title="账单月份" onPress={take} />
    </Openers>
  )
}

function Choices() {
  // Three dialogs with a ref each: a plain choice, one with several choices and the first two
  // banks preselected, and one with 300 entries. Preselected entries are taken from `banks`
  // itself, so they are the very same objects as in `data`.
  const single = useRef<CheckBoxPickerDialog>(null)
  const several = useRef<CheckBoxPickerDialog>(null)
  const long = useRef<CheckBoxPickerDialog>(null)
  return (
    <Openers
      actions={{
        取消原因: () => single.current?.show(),
        可多选: () => several.current?.show(),
        很长的列表: () => long.current?.show(2)
      }}
    >
      <CheckBoxPickerDialog ref={single} title="请选择取消原因" data={reasons} onPress={tell} />
      <CheckBoxPickerDialog
        ref={several}
        multiselect
        remember
        title="常用银行"
        data={banks}
        defaultSelected={banks.slice(0, 2)}
        onPress={tell}
      />
      <CheckBoxPickerDialog ref={long} title="快递公司" data={couriers} onPress={tell} />
    </Openers>
  )
}

function Wheels() {
  const bank = useRef<WheelPickDialog>(null)
  const empty = useRef<WheelPickDialog>(null)
  // The second dialog gets no `data` at all, to show what an empty wheel looks like.
  return (
    <Openers actions={{ 开户行: () => bank.current?.showWithValue(4), 没有数据: () => empty.current?.show() }}>
      <WheelPickDialog ref={bank} title="开户行" data={banks} onPress={tell} />
      <WheelPickDialog ref={empty} title="开户行" onPress={tell} />
    </Openers>
  )
}

function Days() {
  // Starts near the middle of the 18,250 days, so there is a long way to turn in both directions.
  const [index, setIndex] = useState(9000)
  return (
    <View style={styles.white}>
      <Text>停在 {days[index]?.value}</Text>
      <WheelView data={days} activeIndex={index} onActiveChange={setIndex} />
    </View>
  )
}

function Sliders() {
  const [value, setValue] = useState(16)
  // All four sliders are spread from this object, so they share one value and moving any enabled
  // one moves the rest, the disabled one included. It starts at the minimum of 16.
  const slider = { value, minValue: 16, maxValue: 30, unit: '℃', onValueChange: setValue }
  return (
    <View style={[styles.white, styles.column]}>
      <SVSlider {...slider} rangeValuesTopColor="#fff" rangeValuesBottomColor={Colors.brand} />
      <SVSlider {...slider} showTouchButton showValue isTouchFullSize />
      <SVSlider {...slider} disabled />
      <SVButtonSlider {...slider} />
    </View>
  )
}

function SliderDialogs() {
  const one = useRef<SliderDialog>(null)
  const several = useRef<SliderMultiDialog>(null)
  // 25 lies within the range of 16 to 30 that the dialog is given.
  return (
    <Openers actions={{ 温度: () => one.current?.showWithValue(25), 模式: () => several.current?.show() }}>
      <SliderDialog ref={one} title="冷藏温度" minValue={16} maxValue={30} unit="℃" unitType="up" onPress={tell} />
      <SliderMultiDialog ref={several} onPress={tell} />
    </Openers>
  )
}

export default {
  DatePickerDialog: Dates,
  CheckBoxPickerDialog: Choices,
  WheelPickDialog: Wheels,
  'SVSlider, SVButtonSlider': Sliders,
  'SliderDialog, SliderMultiDialog': SliderDialogs,
  'WheelView: fifty years of days': Days
} satisfies Samples

const styles = StyleSheet.create({
  white: { padding: 12, backgroundColor: '#fff' },
  column: { alignItems: 'center', gap: 12 },
  result: { alignSelf: 'center' }
})
