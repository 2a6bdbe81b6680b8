import { useEffect } from 'react'
import type { PageProps } from '../page/BasePage'
import { defineScene } from '../page/defineScene'
import { NavigationHelper } from '../router/NavigationHelper'
import type { SceneKey } from '../router/sceneTable'

interface MiddlePageProps extends PageProps {
  __pageName?: SceneKey
  __originParams?: object
}

/** An invisible step between two heavy pages: the old one has gone before the new one takes this one's place. */
function MiddlePage({ __pageName, __originParams, routeKey: replaces }: MiddlePageProps) {
  useEffect(() => {
    if (!__pageName) return
    const step = setTimeout(() => NavigationHelper.open(__pageName, { ...__originParams, type: 'replace', replaces }))
    return () => clearTimeout(step)
  }, [__pageName, __originParams, replaces])
  return null
}

export default defineScene(MiddlePage)
