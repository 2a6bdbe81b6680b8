import { useEffect } from 'react'
import { NavigationHelper } from '../router/NavigationHelper'
import type { SceneKey } from '../router/sceneTable'

interface MiddlePageProps {
  __pageName?: SceneKey
  __originParams?: object
}

/** An invisible step between two heavy pages: the old one has gone before the new one takes this one's place. */
export default function MiddlePage({ __pageName, __originParams }: MiddlePageProps) {
  useEffect(() => {
    if (!__pageName) return
    const step = setTimeout(() => NavigationHelper.open(__pageName, { ...__originParams, type: 'replace' }))
    return () => clearTimeout(step)
  }, [__pageName, __originParams])
  return null
}
