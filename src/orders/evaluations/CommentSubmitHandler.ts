/*
 * Collects the input of one evaluation form and decides whether it may be submitted. Text reaches
 * the shared state through a throttle, while the other values are written to it at once. A change
 * of text or score also works out the submit state anew and passes it to the caller's listener.
 */
import { StringUtil } from '../../foundation/util/StringUtil'
import { ThrottleUtil } from '../../foundation/util/ThrottleUtil'
import { evaluateType, type OrderEvaluateRecord, splitEvaluations } from './records'

export interface CommentSubmitData {
  orderId: number | string
  skuId: number | string
  content: string
  score: number
  isAdditional: (typeof evaluateType)[keyof typeof evaluateType]
  picList: string[]
}

type ContentListener = (state: { content: string; submitDisabled: boolean }) => void

const TYPING_PAUSE = 300

/** The input of one evaluation form. */
export class CommentSubmitHandler {
  readonly logicObj: CommentSubmitData & { submitDisabled: boolean } = {
    orderId: '',
    skuId: '',
    content: '',
    score: 0,
    isAdditional: evaluateType.FIRST,
    picList: [],
    submitDisabled: true
  }

  /** What stands in the field. A keystroke that was held back reads it here, so it can't undo the filter. */
  private typed = ''

  /**
   * The first keystroke of a burst gets through at once and the last one after the pause. It reads
   * the field's text when it runs, not when it was called.
   */
  private readonly takeTyped = ThrottleUtil.throttle(
    TYPING_PAUSE,
    (callback?: ContentListener) => {
      this.logicObj.content = this.typed
      const submitDisabled = this.checkSubmit()
      callback?.({ content: this.typed, submitDisabled })
    },
    { toggleLastArg: true }
  )

  initData({ orderId, skuId }: Partial<Pick<CommentSubmitData, 'orderId' | 'skuId'>>) {
    // The ids are taken only as a pair. With { orderId: 5 } alone nothing changes, and
    // getSubmitData still gives undefined.
    if (orderId && skuId) Object.assign(this.logicObj, { orderId, skuId })
  }

  initResponseData(records: OrderEvaluateRecord[]) {
    return splitEvaluations(records)
  }

  setIsAdditional(value: CommentSubmitData['isAdditional']) {
    this.logicObj.isAdditional = value
  }

  setContent(text: string, callback?: ContentListener) {
    this.typed = text
    this.takeTyped(callback)
  }

  /** The text without emoji and blanks, which it is from now on. */
  getInputInBlurCheckValue(text: string) {
    // Both copies must change: were `typed` left alone, a held-back keystroke would write the
    // unfiltered text back.
    this.typed = StringUtil.filterEmoji(text)
    this.logicObj.content = this.typed
    return this.typed
  }

  setScore(score: number, callback?: (state: { score: number; submitDisabled: boolean }) => void) {
    this.logicObj.score = score
    const submitDisabled = this.checkSubmit()
    callback?.({ score, submitDisabled })
  }

  setPicList(addresses: string[]) {
    this.logicObj.picList = addresses
  }

  /** Whether leaving now would lose input. */
  getModify() {
    const { content, score, isAdditional } = this.logicObj
    // Stars count only for a first evaluation. An appended one with score 3 and no text has
    // nothing to lose.
    return content !== '' || (isAdditional === evaluateType.FIRST && score > 0)
  }

  getSubmitData(): CommentSubmitData | undefined {
    const { orderId, skuId, content, score, isAdditional, picList } = this.logicObj
    return orderId && skuId ? { orderId, skuId, content, score, isAdditional, picList } : undefined
  }

  private checkSubmit() {
    const { content, score, isAdditional } = this.logicObj
    // A first evaluation needs text and at least one star, an appended one just text. So '好' with
    // score 0 is held back as a first evaluation but accepted as an appended one.
    this.logicObj.submitDisabled = content === '' || (isAdditional === evaluateType.FIRST && score <= 0)
    return this.logicObj.submitDisabled
  }
}
