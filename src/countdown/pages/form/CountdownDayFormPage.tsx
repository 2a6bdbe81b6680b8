/*
 * Shows the form for a countdown day and sends it to the store, as a new day or as a change,
 * depending on whether `editData` carries a `countDownId`. The values live in one
 * `CountdownFormStore`, which the row components read and write directly, while the page does the
 * loading, the saving and the reporting. Loading starts in `onLoad`, and `save` waits for it
 * before it lets the form check itself. A successful save shows a toast and leaves the page a
 * little later; a refused name goes back to the form, which stays open.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { NativeInterface } from '../../../foundation/bridge/NativeInterface'
import { parseHostRecord } from '../../../foundation/bridge/parseHostRecord'
import { TaskType } from '../../../foundation/enums/WidgetEnums'
import { oneAtATime } from '../../../foundation/stores/oneAtATime'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import type { Id } from '../../../foundation/util/ids'
import { serverNow } from '../../../foundation/util/serverNow'
import { TaskStore } from '../../../games/tasks/TaskStore'
import { NavigationBar } from '../../../kit/bars/NavigationBar'
import { ClearableTextField } from '../../../kit/controls/ClearableTextField'
import { GradientButton } from '../../../kit/controls/GradientButton'
import { ToggleSwitch } from '../../../kit/controls/ToggleSwitch'
import { Toast } from '../../../shell/overlay/Toast'
import { BasePage } from '../../../shell/page/BasePage'
import { defineScene } from '../../../shell/page/defineScene'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportEvent } from '../../../shell/statistics/statisticsReporter'
import { ScrollView, StyleSheet, Text, View } from '../../../toolkit'
import type { TextInputRef } from '../../../toolkit/TextInput'
import { CountdownCode, type CountdownDay, type CountdownDayBody } from '../../model/CountdownDay'
import { CountdownFormStore } from '../../model/CountdownFormStore'
import { countdownDayStore as store } from '../../model/countdownDayStore'
import { DateRow } from './DateRow'
import { DeviceRow } from './DeviceRow'
import { FormCard, FormRow } from './FormRow'
import type { FormPartProps } from './formPart'
import { ReminderRow } from './ReminderRow'

interface CountdownDayFormProps {
  /** The day to change. Without a `countDownId` in it a new one is made. */
  editData?: CountdownDay
}

/**
 * The same number stands in the field's placeholder text, so change both together.
 */
const LONGEST_NAME = 12
const FOCUS_AFTER = 1000
/**
 * Leaves the success toast a moment on this page before it closes.
 */
const LEAVE_AFTER = 300

/** Makes a countdown day or changes one. */
@observer
class CountdownDayFormPage extends BasePage<CountdownDayFormProps> {
  /**
   * Undefined for a new day. It chooses the initial values, the store call, the title, the toast
   * and the reported page name. It has to stand above `form`, whose initializer reads it.
   */
  private readonly countDownId = this.props.editData?.countDownId
  /**
   * An `editData` without an id isn't used to fill the form; the store then starts as for a new
   * day.
   */
  private readonly form = new CountdownFormStore(this.countDownId ? this.props.editData : undefined)
  private readonly taskStore = new TaskStore()
  private readonly nameField = createRef<TextInputRef>()
  /**
   * What `save` has to wait for: the server time that starts the form, and the device list.
   */
  private loading?: Promise<unknown>
  private cancelFocus?: () => void
  /**
   * Set once the server has accepted the day. The page stays for `LEAVE_AFTER` after that, and
   * without this flag another press on the button in that time would send the day again.
   */
  private isSaved = false

  override onLoad() {
    super.onLoad()
    // Both requests run side by side, and each one fills its part of the form as soon as it
    // answers.
    this.loading = Promise.all([store.getTimeStamp().then((time) => this.form.start(time)), this.loadDevices()])
    if (!this.countDownId) reportEvent(categoryConf.SHOW_COUNTDOWN_LIST_ADD_FROM, 'show', {})
    this.readSwitch()
    this.cancelFocus = this.schedule.after(FOCUS_AFTER, () => this.nameField.current?.focus())
  }

  /**
   * Picks up what may have changed while the page wasn't shown: devices that are still missing are
   * asked for again, and the message switch is read anew, with a toast if the form reports that it
   * has been turned on.
   */
  override onLaterShow() {
    super.onLaterShow()
    // The earlier promise stays in the new one, so a save still waits for the date if that hasn't
    // arrived yet.
    if (this.form.hasMissedDevices) this.loading = Promise.all([this.loading, this.loadDevices()])
    this.readSwitch(() => Toast.show('开启成功'))
  }

  override onUnLoad() {
    super.onUnLoad()
    reportEvent(categoryConf.HIDE_COUNTDOWN_LIST_ADD_FROM, 'hide', {})
  }

  /** Every press in the form is reported. Who has begun with another row isn't sent back to the name. */
  private readonly report: FormPartProps['report'] = (key, action = 'click') => {
    // The delayed focus would otherwise pull the user back to the name field, for example out of a
    // dialog opened within the first second.
    this.cancelFocus?.()
    reportEvent(key, action, { page_name: this.countDownId ? 'edition' : 'addition' })
  }

  private readonly loadDevices = oneAtATime(async () => this.form.takeDevices(await store.getCountDownDevList()))

  /**
   * Asks the host app for its main message switch and hands it to the form. `onSwitchedOn` runs
   * only if `takeSwitch` returns true; an answer that can't be parsed changes nothing.
   */
  private readSwitch(onSwitchedOn?: () => void) {
    try {
      NativeInterface.getMessageCenterSettingParam((answer) => {
        const settings = parseHostRecord(answer)
        if (settings && this.form.takeSwitch(Boolean(settings.mainSwitch))) onSwitchedOn?.()
      })
    } catch (error) {
      // Reached when the bridge call itself throws. The form then gets `undefined`, which is
      // neither on nor off.
      console.warn(error)
      this.form.takeSwitch(undefined)
    }
  }

  private readonly pin = (isTop: boolean) => {
    this.form.setTop(isTop)
    this.report(categoryConf.CLICK_COUNTDOWN_FROM_TOP)
  }

  /**
   * Runs in a fixed order: leave the field, wait for loading, check, send, then finish or mark the
   * name. Each early return leaves the form open with its values, so the user can correct them and
   * press again.
   */
  private readonly save = oneAtATime(async () => {
    if (this.isSaved) return
    this.nameField.current?.blur()
    this.report(categoryConf.CLICK_COUNTDOWN_SAVE_BTN)
    // A quick user may be done before the date and the devices are there.
    if (this.form.canSave) await this.loading
    // Checked only after the wait, and against the server's time at this moment, because the form
    // may have been open for long. The result holds either a `problem` to show or a `body` to
    // send.
    const checked = this.form.check(serverNow())
    if ('problem' in checked) return Toast.show(checked.problem)
    const { ok, code, id } = await this.send(checked.body)
    // Only a code listed in `NAME_REFUSED` marks the name as wrong. After any other failure this
    // method does nothing more, and as `isSaved` is still false the button can be pressed again.
    if (ok) this.finish(id)
    else if (CountdownCode.NAME_REFUSED.some((refusal) => refusal === code)) this.form.refuseName()
  })

  /**
   * The id is added to the body only for a change; its presence alone decides between updating and
   * adding.
   */
  private send(body: CountdownDayBody): Promise<{ ok: boolean; code?: number; id?: Id }> {
    const { countDownId } = this
    return countDownId ? store.upCountDownDay({ ...body, countDownId }) : store.addCountDownDay(body)
  }

  /**
   * Blocks further saves first, then tells the user and plans the way out. The task for adding a
   * day is reported only if the answer brought an id.
   */
  private finish(newId?: Id) {
    this.isSaved = true
    Toast.show(this.countDownId ? '更新成功' : '保存成功')
    this.schedule.after(LEAVE_AFTER, () => {
      if (newId) this.taskStore.reportBrowerTask({ type: TaskType.ADD_COUNTDOWN_DAY, businessId: newId })
      // The delay may run out while another page covers this one, so the pop is left to
      // `whenShown` instead of being done at once.
      this.schedule.whenShown(() => NavigationHelper.pop())
    })
  }

  /**
   * A locked name is drawn as plain text. `nameField` then stays null, which is why focusing and
   * blurring it use `?.`.
   */
  private renderName() {
    const { titleName, titleNameError, disableEdit, setName } = this.form
    return (
      <FormRow
        label="事件"
        mark={<Text style={styles.required}>*</Text>}
        isWrong={titleNameError}
        isLocked={disableEdit}
      >
        {disableEdit ? (
          <Text numberOfLines={1} style={[styles.name, styles.lockedName]}>
            {titleName}
          </Text>
        ) : (
          <ClearableTextField
            ref={this.nameField}
            accessibilityLabel="事件"
            placeholder="请输入名称，最多不超过12个字"
            value={titleName}
            maxLength={LONGEST_NAME}
            editError={titleNameError}
            style={styles.name}
            containerStyle={styles.field}
            onChangeText={setName}
          />
        )}
      </FormRow>
    )
  }

  /**
   * The save button is only dimmed while `canSave` is false, not disabled: a press still reaches
   * `save`, which skips the wait and shows the problem that the check finds.
   */
  override renderPageContent() {
    const { form, report } = this
    return (
      <View style={styles.page}>
        <NavigationBar
          title={this.countDownId ? '编辑日子' : '添加新日子'}
          loading={store.isLoading}
          noLine
          style={styles.bar}
        />
        <ScrollView>
          <FormCard>
            {this.renderName()}
            <DateRow form={form} report={report} />
          </FormCard>
          <FormCard>
            <FormRow label="置顶">
              <Text style={styles.note}>开启后将自动替换原置顶</Text>
              <ToggleSwitch accessibilityLabel="置顶" value={form.switchVal} onValueChange={this.pin} />
            </FormRow>
            <ReminderRow form={form} report={report} />
            <DeviceRow form={form} report={report} />
          </FormCard>
          <GradientButton
            desc="保存"
            containerStyle={[styles.save, !form.canSave && styles.dimmed]}
            textStyle={styles.saveText}
            onPress={this.save}
          />
        </ScrollView>
      </View>
    )
  }
}

export default defineScene(CountdownDayFormPage, { own: ['editData'] })

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  bar: { backgroundColor: Colors.background },
  required: { fontSize: getPt(30), color: Colors.priceRed },
  field: { alignSelf: 'stretch' },
  name: { flex: 1, textAlign: 'right' },
  lockedName: { color: Colors.text.tipsGrayLight },
  note: { flex: 1, fontSize: getPt(24), color: Colors.text.tipsGray },
  save: { marginVertical: getPt(96), marginHorizontal: getPt(48), borderRadius: getPt(44) },
  saveText: { fontSize: getPt(32), fontWeight: '500' },
  dimmed: { opacity: 0.4 }
})
