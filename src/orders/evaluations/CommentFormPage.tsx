/*
 * Lets a buyer write the first evaluation of an order line or append to it, with text, stars and
 * pictures. On opening, load fetches the line and then what is already stored; if nothing more can
 * be added it moves on to another scene, otherwise it gives the handler the line and the mode.
 * Text and stars live twice, in the state that the fields show and in CommentSubmitHandler, which
 * judges them and builds the data to send. submit brings both into step, uploads the pictures and
 * only then sends.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { BusiType } from '../../foundation/enums/ImageUploadUtilEnums'
import { uploadPictures } from '../../foundation/inject/pictures'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { StringUtil } from '../../foundation/util/StringUtil'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { ClearableTextField } from '../../kit/controls/ClearableTextField'
import { FootButton } from '../../kit/controls/FootButton'
import { PictureGrid } from '../../kit/images/PictureGrid'
import { LeaveGuard } from '../../kit/modal/LeaveGuard'
import { LoadFailure } from '../../kit/status/LoadFailure'
import { WidgetActionMapper } from '../../shell/action/WidgetActionMapper'
import { Toast } from '../../shell/overlay/Toast'
import { BasePage } from '../../shell/page/BasePage'
import type { ReportPage } from '../../shell/page/BaseRouteWrapper'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { ScrollView, StyleSheet, View } from '../../toolkit'
import { keyboard } from '../../toolkit/keyboard'
import { joinSpecs } from '../core/joinSpecs'
import { KeptForm } from '../core/KeptForm'
import { OrderGoodsItem } from '../core/OrderGoodsItem'
import { CommentContentBox, ScorePicker } from './CommentContentBox'
import { CommentFormStore, type EvaluatedLine } from './CommentFormStore'
import { CommentSubmitHandler } from './CommentSubmitHandler'
import { evaluateType } from './records'

interface State {
  text: string
  score: number
  canSave: boolean
  /** The line, or what has been written about it, could not be loaded. */
  hasFailed: boolean
}

const EVALUATION_DETAIL = 114003

/**
 * Looked up with the store's isAdditional, which despite its name holds one of these two
 * evaluateType values and not a boolean.
 */
const modes = {
  [evaluateType.FIRST]: { title: '评价', placeholder: '说说值得推荐的理由，请不要超过250个字', button: '提交' },
  [evaluateType.APPENDED]: { title: '追加评价', placeholder: '追加一下你的使用体验吧～', button: '追加评价' }
}

/** A text without emoji keeps its blanks in the field. */
const withoutEmoji = (text: string) => (StringUtil.removeEmoji(text) === text ? text : StringUtil.filterEmoji(text))

/** The first evaluation of a line, or the one that may be appended to it: which, the stored ones decide. */
@observer
class CommentFormPage extends BasePage<Partial<EvaluatedLine> & { orderCode?: string }, State> {
  override state: State = { text: '', score: 0, canSave: false, hasFailed: false }

  /**
   * The store and the page share this one handler.
   */
  private readonly handler = new CommentSubmitHandler()
  private readonly store = new CommentFormStore(this.handler)
  /**
   * The chosen pictures stay in the grid and are asked for only on submitting.
   */
  private readonly pictures = createRef<PictureGrid>()
  private readonly guard = createRef<LeaveGuard>()

  override onLoad() {
    super.onLoad()
    this.afterInteractions(() => this.load())
  }

  autoShowStatistics(report: ReportPage) {
    report({ order_id: this.props.orderId })
  }

  autoHideStatistics(report: ReportPage) {
    report({ order_id: this.props.orderId })
  }

  /** Until it has ended, the handler lacks the ids without which nothing is sent. */
  private readonly load = oneAtATime(async () => {
    // Clearing the mark first takes the failure notice away while a retry runs.
    this.setState({ hasFailed: false })
    const line = await this.store.getOrderData(this.props.orderCode, this.props)
    // The ids come from the line that was found, because those in the props are optional.
    const { orderId, skuId } = line ?? {}
    const isComplete = line && (await this.store.getCommentData(orderId, skuId, { onlyIfOpen: true }))
    if (isComplete)
      return this.schedule.whenShown(() =>
        new WidgetActionMapper().jump({ actionID: EVALUATION_DETAIL, orderId, skuId, type: 'replace' })
      )
    // The result has three outcomes: true has already left through the jump above, false means the
    // form may be filled in, and undefined means that loading failed.
    this.setState({ hasFailed: isComplete === undefined })
    if (!line || isComplete === undefined) return
    // Line and mode go in before setScore below, because its callback asks isReady, which depends
    // on what the handler knows.
    this.handler.initData(line)
    this.handler.setIsAdditional(this.store.isAdditional)
    // Stars that were chosen before the answer don't belong to an appended evaluation.
    this.setScore(this.store.firstComment ? 0 : this.state.score)
  })

  private get isReady() {
    // Both are needed: the handler must not bar sending, and it must have data to hand out.
    return !this.handler.logicObj.submitDisabled && Boolean(this.handler.getSubmitData())
  }

  /** The handler hears of typing only after a pause. */
  private readonly isModified = () => this.state.text.trim() !== '' || this.handler.getModify()

  /**
   * Copies the handler's verdict into the state, as the render looks at canSave and not at the
   * handler.
   */
  private readonly followHandler = () => this.setState({ canSave: this.isReady })

  /**
   * The stars change at once through the state; canSave follows when the handler calls back.
   */
  private readonly setScore = (score: number) => {
    this.setState({ score })
    this.handler.setScore(score, this.followHandler)
  }

  /**
   * The field shows each keystroke immediately, while the handler's verdict may lag behind it.
   */
  private readonly setText = (text: string) => {
    this.setState({ text })
    this.handler.setContent(text, this.followHandler)
  }

  private readonly submit = oneAtATime(async () => {
    // The last typing may not have reached the handler, and the field may not have been left.
    this.handler.getInputInBlurCheckValue(this.state.text)
    // The stars are handed over again as well, so that the check below judges what is on the
    // screen.
    this.setScore(this.state.score)
    // This asks the handler directly, since canSave may still hold an earlier verdict.
    if (!this.isReady || !this.isOnTop) return
    keyboard.dismiss()
    // Without pictures the list is empty and the evaluation is still sent.
    const chosen = this.pictures.current?.getCurrentImgs() ?? []
    const uploaded = await uploadPictures(BusiType.COMMENT, chosen, () => Toast.show('上传图片失败'))
    // A failed upload ends here, before anything is sent; text, stars and pictures remain for
    // another try.
    if (!uploaded) return
    this.handler.setPicList(uploaded.map(({ url }) => url).filter(Boolean))
    // The data is built anew, because the picture addresses have only now reached the handler.
    const data = this.handler.getSubmitData()
    // The page closes only if the store reports success. Leaving goes through whenShown, like the
    // jump in load, since the buyer may have moved elsewhere during the wait.
    if (data && (await this.store.submitComment(data))) this.schedule.whenShown(() => NavigationHelper.pop())
  })

  override renderPageContent() {
    const { skuInfoData: line, firstComment, isAdditional, isLoading } = this.store
    const { text, score, canSave } = this.state
    const { title, placeholder, button } = modes[isAdditional]
    // Only the look depends on this. A pale button still calls submit, which hands over the last
    // typing first and may then find the form ready after all.
    const isLit = canSave && !this.submit.isRunning
    return (
      <View style={styles.page}>
        <NavigationBar
          title={title}
          loading={isLoading || this.submit.isRunning}
          noLine
          style={styles.white}
          onLeftPress={() => this.guard.current?.leave()}
        />
        <KeptForm instead={this.state.hasFailed && <LoadFailure onRetry={this.load} />}>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
            <OrderGoodsItem
              img={line?.imgUrl}
              name={line?.name}
              attrs={joinSpecs(line?.specifications)}
              style={styles.goods}
            />
            {firstComment ? (
              <CommentContentBox comment={firstComment} />
            ) : (
              <ScorePicker score={score} setScore={this.setScore} />
            )}
            <ClearableTextField
              accessibilityLabel="评价内容"
              value={text}
              placeholder={placeholder}
              maxLength={250}
              multiline
              blurOnSubmit
              enterKeyHint="done"
              containerStyle={styles.field}
              style={styles.input}
              cleanOnLeave={withoutEmoji}
              onLeave={(left) => this.handler.getInputInBlurCheckValue(left)}
              onChangeText={this.setText}
            />
            <PictureGrid ref={this.pictures} imgLength={4} imgPaddingRight={20} />
          </ScrollView>
          <FootButton text={button} look={isLit ? 'ready' : 'pale'} onPress={() => this.submit()} />
        </KeptForm>
        <LeaveGuard ref={this.guard} isModified={this.isModified} />
      </View>
    )
  }
}

export default defineScene(CommentFormPage, { own: ['skuInfoData'] })

/**
 * Without growth and with an automatic basis, the field stays as high as its content instead of
 * filling free space.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  white: { backgroundColor: Colors.white },
  form: { paddingHorizontal: getPt(32), paddingBottom: getPt(32) },
  goods: { minHeight: getPt(232), paddingTop: getPt(24) },
  field: {
    flexGrow: 0,
    flexBasis: 'auto',
    marginBottom: getPt(24),
    padding: getPt(24),
    borderRadius: getPt(12),
    backgroundColor: Colors.background
  },
  input: { height: getPt(252), lineHeight: getPt(42) }
})
