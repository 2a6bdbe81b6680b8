/*
 * Draws at most one floating element over a tab page, from what the layout has put into
 * PagePartsStore. Being an observer, it redraws by itself when those details are replaced.
 */
import { observer } from 'mobx-react'
import type { Ref } from 'react'
import { FloatIcon } from '../../layout/page/FloatIcon'
import { HoverButton } from '../../layout/page/HoverButton'
import type { PagePartsStore } from './PagePartsStore'

interface FloatingEntryProps {
  pageParts: PagePartsStore
  floatIcon: Ref<FloatIcon>
}

/** The layout's picture that floats over the page, or else its round button. */
export const FloatingEntry = observer(function FloatingEntry({ pageParts, floatIcon }: FloatingEntryProps) {
  const { layoutId, floatIconInfo, operationInfo } = pageParts
  // An object whose fields are all empty counts as no picture, as does the store's initial {}.
  if (Object.values(floatIconInfo).some(Boolean))
    return <FloatIcon ref={floatIcon} layoutId={layoutId} floatIconObj={floatIconInfo} />
  if (!operationInfo.showHoverButton) return null
  return (
    <HoverButton
      layoutId={layoutId}
      image={operationInfo.hoverButtonImg}
      name={operationInfo.hoverButtonName}
      content={operationInfo.hoverButtonContent}
    />
  )
})
