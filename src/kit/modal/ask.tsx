import { useEffect, useRef } from 'react'
import { closeWindow, openWindow } from '../../toolkit/windowLayer'
import { type Answer, MyMessageDialog } from './MyMessageDialog'

type Words = Parameters<MyMessageDialog['ask']>

function QuestionWindow({ words, onAnswer }: { words: Words; onAnswer: (answer: Answer) => void }) {
  const dialog = useRef<MyMessageDialog>(null)
  useEffect(() => void dialog.current?.ask(...words).then(onAnswer), [words, onAnswer])
  return <MyMessageDialog ref={dialog} />
}

/**
 * Asks on the screen on top, and goes with it: `if (await ask('确定删除吗？', { yes: '删除' })) …`. What may fall due
 * when the shopper has gone on is asked by a `MyMessageDialog` that the page draws, which waits for their return.
 */
export const ask = (...words: Words) =>
  new Promise<Answer>((resolve) => {
    const onAnswer = (answer: Answer) => {
      closeWindow(window)
      resolve(answer)
    }
    const window = openWindow(<QuestionWindow words={words} onAnswer={onAnswer} />, true)
  })
