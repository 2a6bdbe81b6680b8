import { Component, createRef } from 'react'
import { readable } from '../../foundation/util/unreadable'
import { MyMessageDialog } from '../../kit/modal/MyMessageDialog'
import { openCoinZone } from './jumps'

const UNDERSTOOD = '我知道了'

/** "dismissed": closed with the backdrop or the back key, or gone with its lottery. */
type Answer = 'yes' | 'no' | 'dismissed'

/**
 * What a lottery says and asks. It stands in the lottery itself: a question that comes when the shopper has opened another
 * screen waits for their return.
 */
export class LotteryDialog extends Component {
  private readonly dialog = createRef<MyMessageDialog>()
  private resolve?: (answer: Answer) => void

  override componentWillUnmount() {
    this.resolve?.('dismissed')
  }

  readonly showNotice = (message: string) => void this.ask(message, UNDERSTOOD)

  readonly showPrizesExhausted = () => this.showNotice('奖品已经抽完了，下次早点来哟')

  readonly askToSpendCoins = (coins?: number | null) =>
    this.ask(readable`确定消耗${coins ?? ''}澜币抽奖？`, '我再想想', '确定抽奖')

  /** A yes leads to where coins are earned. */
  async offerToEarnCoins() {
    const answer = await this.ask('你的澜币数量不足喔', UNDERSTOOD, '去赚澜币')
    if (answer === 'yes') openCoinZone()
    return answer
  }

  private ask(message: string, no: string, yes?: string) {
    return new Promise<Answer>((resolve) => {
      this.resolve = resolve
      const button = (title: string, answer: Answer) => ({
        title,
        onPress: () => {
          resolve(answer)
          this.dialog.current?.hide()
        }
      })
      const buttons = yes ? [button(no, 'no'), button(yes, 'yes')] : [button(no, 'no')]
      this.dialog.current?.show(undefined, message, undefined, buttons)
    })
  }

  override render() {
    return <MyMessageDialog ref={this.dialog} onDismiss={() => this.resolve?.('dismissed')} />
  }
}
