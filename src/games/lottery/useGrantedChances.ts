import { useEffect } from 'react'
import { EVENT_NAME } from '../../foundation/enums/EventEmitterEnums'
import type { Id } from '../../foundation/util/ids'
import { deviceEvents } from '../../toolkit/events'

/** Tells a lottery's store of each chance that a task grants, in whichever campaign. */
export function useGrantedChances(store: { getRestTimes(defId: Id): unknown }) {
  useEffect(() => {
    const subscription = deviceEvents.addListener<{ defId?: Id } | undefined>(
      EVENT_NAME.LOTTERYDRAW_WIDGET,
      (event) => {
        if (event?.defId) store.getRestTimes(event.defId)
      }
    )
    return () => subscription.remove()
  }, [store])
}
