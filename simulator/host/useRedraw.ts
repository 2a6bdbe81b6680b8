import { useEffect, useReducer } from 'react'

/** Draws the component again at every call of the listener. */
export function useRedraw(subscribe: (redraw: () => void) => { remove(): void }) {
  const [, redraw] = useReducer((count: number) => count + 1, 0)
  useEffect(() => {
    const subscription = subscribe(redraw)
    return () => subscription.remove()
  }, [subscribe])
}
