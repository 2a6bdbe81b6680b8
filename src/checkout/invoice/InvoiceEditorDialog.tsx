/*
 * Lets a shopper fill in the wish for an invoice in a sheet that slides up, and hands the result
 * to the owner. The form lives in an InvoiceEditorStore made from the first props; the observed
 * render reads it, and the inputs write back through the store's actions. Confirming lets the
 * store check the form, then waits for the owner's answer, and a yes closes the sheet. A
 * KeyboardRoom follows scrolling, focus and keyboard between mounting and unmounting, and scrolls
 * the form when a field would be covered.
 */
import { observer } from 'mobx-react'
import { Component, createRef } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import { GradientButton } from '../../kit/controls/GradientButton'
import { ToggleSwitch } from '../../kit/controls/ToggleSwitch'
import { BottomPanel } from '../../kit/modal/BottomPanel'
import { PanelHead } from '../../kit/modal/PanelHead'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { Animated, Easing, ModalWindow, ScrollView, type ScrollViewRef, StyleSheet, Text, View } from '../../toolkit'
import { EditorItemList } from './controls/EditorItemList'
import { GroupTitle, TitledRadioGroup } from './controls/TitledRadioGroup'
import { InvoiceEditorStore, type InvoiceStart } from './InvoiceEditorStore'
import { InvoiceNotes } from './InvoiceNotes'
import { fieldsOf, type InvoiceChoice } from './invoiceForm'
import { KeyboardRoom } from './KeyboardRoom'
import { ReceiverBlock } from './ReceiverBlock'

export interface InvoiceEditorDialogProps extends InvoiceStart {
  /** There is no switch to do without an invoice. */
  closeSwitch?: boolean
  /** "invoice" on the page of the shopper's invoices. */
  source?: string
  /** Removes the editor. Without it the editor stands in the global modal. */
  hideOperation?: () => void
  /** Answers whether the choice was taken. Only then does the editor close. */
  editInvoiceForm: (choice: InvoiceChoice) => boolean | Promise<boolean | undefined>
  /** A choice is being sent. */
  isSending?: boolean
}

/**
 * The form computes selectedIndex as 0 for electronic and 1 for the other type, so true has to
 * stay first.
 */
const types = [
  { value: true, desc: '电子普通发票' },
  { value: false, desc: '增值税专用发票' }
]
/**
 * The same rule holds here: a personal invoice is index 0, a company's is index 1.
 */
const objects = [
  { value: true, desc: '个人' },
  { value: false, desc: '公司' }
]

/** The sheet in which an invoice is asked for. The address list opens over it. */
@observer
export class InvoiceEditorDialog extends Component<InvoiceEditorDialogProps> {
  /**
   * Built once per mounted editor. A later change of invoiceObj or of the saved receiver's address
   * doesn't reach the form, so another invoice needs a newly mounted editor.
   */
  private readonly store = new InvoiceEditorStore(this.props)
  private readonly scroller = createRef<ScrollViewRef>()
  /**
   * The ref is still empty at this point, so the callback looks it up at each scroll instead of
   * holding on to its value.
   */
  private readonly keyboardRoom = new KeyboardRoom((y) => this.scroller.current?.scrollTo({ y, animated: true }))
  /**
   * The distance by which the sheet starts below its place; mounting animates it to 0.
   */
  private readonly shift = new Animated.Value(getPt(200))
  private stopListening?: () => void
  /**
   * Nothing drawn depends on this, so it is a plain field. It is read only after the owner's
   * answer has arrived.
   */
  private isGone = false

  override componentDidMount() {
    // The answer of listen is the only way to remove both keyboard subscriptions, so it is kept
    // for unmounting.
    this.stopListening = this.keyboardRoom.listen()
    Animated.timing(this.shift, { toValue: 0, duration: 200, easing: Easing.out(Easing.ease) }).start()
  }

  override componentWillUnmount() {
    this.stopListening?.()
    this.isGone = true
  }

  private readonly close = () => {
    // The default is looked up at each call, so an owner that passes hideOperation decides alone
    // how the editor goes away.
    const { hideOperation = hideModal } = this.props
    hideOperation()
  }

  private readonly onInvoiceSubmit = async () => {
    const { orderId, source, editInvoiceForm } = this.props
    // Called by hand to put the keyboard away before any message or answer appears. On Android it
    // returns at once, as it does within half a second of moving to the next field.
    this.keyboardRoom.keyboardDidHideHandler()
    const choice = this.store.submit()
    // The store has already shown the reason, so the sheet just stays open with what was typed.
    if (!choice) return
    // Reported before the owner answers, so it counts valid submissions, including those the owner
    // then turns down.
    if (source === 'invoice') reportClick(categoryConf.INVOICE_CONFIRM, { OrderID: orderId, SubmitResults: 1 })
    // The order id isn't part of the store's choice and is added here. A plain boolean works as
    // well as a promise, since await takes both.
    const isTaken = await editInvoiceForm({ ...choice, orderId })
    // The shopper may have closed it meanwhile, and opened another.
    if (isTaken && !this.isGone) this.close()
  }

  /**
   * Runs inside render, so the observer tracks what is read here, and each new form object draws
   * the fields again. Changing the type replaces the form, which changes the list from fieldsOf
   * and decides whether the receiver block shows.
   */
  private renderForm() {
    const { store, keyboardRoom } = this
    // At most one field is marked at a time: errorKey holds the key of the single fault found by
    // the last check.
    const { form, errorKey } = store
    const { currentAddress, orderId } = this.props
    return (
      <>
        <TitledRadioGroup
          title="发票类型："
          list={types}
          isButton
          selectedIndex={form.isElectType ? 0 : 1}
          onSelect={(_index, isElectType) => store.changeType(isElectType)}
        />
        <InvoiceNotes about={form.isElectType ? 'electronic' : 'vatSpecial'} />
        {form.isElectType ? (
          <TitledRadioGroup
            title="发票对象："
            list={objects}
            selectedIndex={form.isPersonalElectType ? 0 : 1}
            onSelect={(_index, isPersonal) => store.changeObject(isPersonal)}
          />
        ) : (
          <GroupTitle text="发票信息" />
        )}
        <EditorItemList
          list={fieldsOf(form).map((field) => ({ ...field, isRequire: true, error: field.key === errorKey }))}
          onChange={store.changeText}
          onMoveOn={keyboardRoom.onMoveOn}
          onFocusPageY={keyboardRoom.onFocus}
        />
        {!form.isElectType && <ReceiverBlock {...{ store, currentAddress, orderId }} />}
        <GroupTitle text="发票须知：" />
        <InvoiceNotes about="general" />
      </>
    )
  }

  override render() {
    // The store starts with the invoice enabled, so with closeSwitch the form shows and can't be
    // turned off. Being a bound action, setEnabled may be handed over without its store.
    const { enableInvoice, setEnabled } = this.store
    return (
      <ModalWindow transparent onRequestClose={this.close}>
        <View style={styles.mask}>
          <Animated.View style={[styles.fill, { transform: [{ translateY: this.shift }] }]}>
            <BottomPanel style={styles.fill}>
              <PanelHead title="发票" onClose={this.close} />
              <ScrollView
                ref={this.scroller}
                keyboardShouldPersistTaps="handled"
                contentContainerStyle={styles.form}
                onScroll={this.keyboardRoom.onScroll}
              >
                {!this.props.closeSwitch && (
                  <View style={styles.switchLine}>
                    <Text style={styles.switchText}>开具发票</Text>
                    <ToggleSwitch accessibilityLabel="开具发票" value={enableInvoice} onValueChange={setEnabled} />
                  </View>
                )}
                {enableInvoice && this.renderForm()}
              </ScrollView>
              <GradientButton
                desc="确定"
                enable={!this.props.isSending}
                containerStyle={styles.button}
                textStyle={styles.buttonText}
                onPress={this.onInvoiceSubmit}
              />
            </BottomPanel>
          </Animated.View>
        </View>
      </ModalWindow>
    )
  }
}

/** What a notch adds to the usual status bar. */
const NOTCH = Math.max(0, NavBarStyles.General.StatusBarHeight - 20)

/**
 * The top padding leaves a strip of the page visible above the sheet. A status bar of 44 adds 24
 * to it, and one of 20 or less adds nothing.
 */
const styles = StyleSheet.create({
  mask: {
    ...StyleSheet.absoluteFill,
    paddingTop: getPt(272) + NOTCH,
    overflow: 'hidden',
    backgroundColor: Colors.transparent40
  },
  fill: { flex: 1 },
  form: { paddingHorizontal: getPt(32), paddingBottom: getPt(32) },
  switchLine: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: getPt(100),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.color_EEEEEE
  },
  switchText: { fontSize: getPt(28), fontWeight: 'bold', color: Colors.text.titleGray },
  button: { marginHorizontal: getPt(32), marginVertical: getPt(20), borderRadius: getPt(44) },
  buttonText: { fontSize: getPt(32), fontWeight: 'bold' }
})
