import { readable } from '../../foundation/util/unreadable'
import { openCoinZone } from './jumps'

const UNDERSTOOD = '我知道了'

/** "dismissed": closed with the backdrop or the back key. */
type Answer = 'yes' | 'no' | 'dismissed'

/** There is one dialog for all. A second lottery on the page may take it over, and the first must not wait for ever. */
let answerOpen: ((answer: Answer) => void) | undefined

function ask(message: string, no: string, yes?: string) {
  answerOpen?.('dismissed')
  return new Promise<Answer>((resolve) => {
    answerOpen = resolve
    const button = (title: string, answer: Answer) => ({
      title,
      onPress() {
        resolve(answer)
        svAlert.hide()
      }
    })
    const buttons = yes ? [button(no, 'no'), button(yes, 'yes')] : [button(no, 'no')]
    svAlert.show(undefined, message, undefined, buttons, () => resolve('dismissed'))
  })
}

export const showNotice = (message: string) => void ask(message, UNDERSTOOD)

export const showPrizesExhausted = () => showNotice('奖品已经抽完了，下次早点来哟')

export const askToSpendCoins = (coins?: number | null) =>
  ask(readable`确定消耗${coins ?? ''}澜币抽奖？`, '我再想想', '确定抽奖')

/** A yes leads to where coins are earned. */
export async function offerToEarnCoins() {
  const answer = await ask('你的澜币数量不足喔', UNDERSTOOD, '去赚澜币')
  if (answer === 'yes') openCoinZone()
  return answer
}
