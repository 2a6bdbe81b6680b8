import { Component, createRef } from 'react'
import { readable } from '../../foundation/util/unreadable'
import { type Answer, MyMessageDialog, type Question } from '../../kit/modal/MyMessageDialog'
import { openCoinZone } from './jumps'

const UNDERSTOOD = '我知道了'

/**
 * What a lottery says and asks. It stands in the lottery itself: a question that comes when the shopper has opened another
 * screen waits for their return.
 */
export class LotteryDialog extends Component {
  private readonly dialog = createRef<MyMessageDialog>()

  readonly showNotice = (message: string) => void this.ask(message, { yes: UNDERSTOOD, no: null })

  readonly showPrizesExhausted = () => this.showNotice('奖品已经抽完了，下次早点来哟')

  /** The draw may count all the same, and a prize has to be claimed. */
  readonly showLostResult = () => this.showNotice('抽奖结果未收到，请到中奖记录查看')

  readonly askToSpendCoins = (coins?: number | null) =>
    this.ask(readable`确定消耗${coins ?? ''}澜币抽奖？`, { yes: '确定抽奖', no: '我再想想' })

  /** A yes leads to where coins are earned. */
  async offerToEarnCoins() {
    const answer = await this.ask('你的澜币数量不足喔', { yes: '去赚澜币', no: UNDERSTOOD })
    if (answer) openCoinZone()
    return answer
  }

  private async ask(message: string, question: Question): Promise<Answer> {
    return this.dialog.current?.ask(message, question)
  }

  override render() {
    return <MyMessageDialog ref={this.dialog} />
  }
}
