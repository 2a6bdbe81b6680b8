import { type ReactNode, useEffect, useRef } from 'react'
import { View } from 'react-native'

interface WatchedOnScreenProps {
  /** Called at first and then whenever the content comes into view or goes out of it. */
  onChange: (visible: boolean) => void
  children: ReactNode
}

export function WatchedOnScreen({ onChange, children }: WatchedOnScreenProps) {
  const box = useRef<View>(null)
  const latest = useRef(onChange)
  latest.current = onChange
  useEffect(() => {
    const observer = new IntersectionObserver((entries) => latest.current(entries.at(-1)?.isIntersecting ?? false))
    observer.observe(box.current as unknown as Element)
    return () => observer.disconnect()
  }, [])
  return <View ref={box}>{children}</View>
}
