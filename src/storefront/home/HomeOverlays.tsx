/*
 * Gathers what floats above the home page: the guide with its way back to the top, the floating
 * entry and the popups. The page owns both refs and pushes the scroll offset through them, so
 * scrolling needn't render anything here. layoutId is read from the store under observer and
 * handed on as it changes.
 */
import { observer } from 'mobx-react'
import { type RefObject, useEffect } from 'react'
import { PAGE_TYPE } from '../../foundation/enums/Guide4LoginEnums'
import type { FloatIcon } from '../../layout/page/FloatIcon'
import { GuideAndGoTop } from '../../layout/page/GuideAndGoTop'
import { loginStore } from '../../shell/login/loginStore'
import { FloatingEntry } from '../tabs/FloatingEntry'
import type { PagePartsStore } from '../tabs/PagePartsStore'
import { HomePopupManager } from './HomePopupManager'

interface HomeOverlaysProps {
  pageParts: PagePartsStore
  /** The id of the layout's own popup. */
  popupId?: number
  guide: RefObject<GuideAndGoTop | null>
  floatIcon: RefObject<FloatIcon | null>
  goToTop: () => void
}

/** All that lies over the home page. Its code comes after the first screen. */
export const HomeOverlays = observer(function HomeOverlays(props: HomeOverlaysProps) {
  const { pageParts, popupId, guide, floatIcon, goToTop } = props
  const { layoutId } = pageParts
  // Refs are attached before effects run, so the guide is there at the first call already.
  useEffect(() => guide.current?.setLayoutId(layoutId), [guide, layoutId])
  return (
    <>
      <GuideAndGoTop ref={guide} pageType={PAGE_TYPE.SHOP_PAGE} isLogin={loginStore.isLogin} goToTop={goToTop} />
      <FloatingEntry pageParts={pageParts} floatIcon={floatIcon} />
      <HomePopupManager layoutId={layoutId} popupId={popupId} />
    </>
  )
})
