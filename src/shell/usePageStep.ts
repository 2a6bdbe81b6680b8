/*
 * Lets a component follow the life of the page around it: it listens to the shared page events and
 * passes on those that carry this page's time stamp and the wanted step.
 */
import { useContext, useEffect, useRef } from 'react'
import { EventNames } from '../foundation/bridge/EventNames'
import { deviceEvents } from '../toolkit/events'
import { type PageLife, type PageLifeEvent, PageTimeStampContext } from './page/PageLifeComponent'

/** Runs whenever the page around the component takes this step of its life. */
export function usePageStep(step: PageLife, run: (event: PageLifeEvent) => unknown) {
  const page = useContext(PageTimeStampContext)
  const latest = useRef(run)
  // Renewed on each render, so the listener calls the newest closure without a new subscription
  // when only `run` changes.
  latest.current = run
  useEffect(() => {
    const subscription = deviceEvents.addListener<PageLifeEvent>(EventNames.PAGE_LIFE, (event) => {
      if (event.time === page && event.type === step) latest.current(event)
    })
    return () => subscription.remove()
  }, [page, step])
}
