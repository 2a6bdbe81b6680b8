import { type PropsWithChildren, useEffect, useState } from 'react'

/** Draws its children when it has been on the page for so many milliseconds. */
export function Delayed({ by, children }: PropsWithChildren<{ by: number }>) {
  const [isDue, setDue] = useState(false)
  useEffect(() => {
    const timer = setTimeout(setDue, by, true)
    return () => clearTimeout(timer)
  }, [by])
  return isDue && children
}
