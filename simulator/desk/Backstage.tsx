import { useState } from 'react'
import type { DeskStep } from '../services/deskSteps'

type Step = Omit<DeskStep, 'run'>

/** What the warehouse, the merchant and other shoppers can do now to the records of the signed-in user. */
export function Backstage({ userId }: { userId: string }) {
  const [steps, setSteps] = useState<Step[]>()
  const [refusal, setRefusal] = useState('')
  const ask = async (path: string, step?: Step) => {
    const reply = await fetch(`/services/desk/${path}?userId=${userId}`, { method: 'POST', body: JSON.stringify(step) })
    return (await reply.json()).mobBaseRes
  }
  const load = async () => setSteps((await ask('steps')).result)
  const run = async (step: Step) => {
    setRefusal((await ask('run', step)).desc)
    await load()
  }
  // The records change on the phone, so the list is read again whenever the hand comes back from there.
  return (
    <details className="backstage" onToggle={load} onPointerEnter={() => steps && load()}>
      <summary>后台操作</summary>
      {refusal && <p role="alert">{refusal}</p>}
      {steps?.length === 0 && <p>没有待处理的记录</p>}
      <ul>
        {steps?.map((step) => (
          <li key={JSON.stringify(step)}>
            <span title={step.subject}>{step.subject}</span>
            <button type="button" onClick={() => run(step)}>{`${step.actor}${step.action}`}</button>
          </li>
        ))}
      </ul>
    </details>
  )
}
