import { pictures } from '../../../settings'

/** Design units; `top` counts from the lower edge of the status bar. */
const step = (url: string, [width, height]: [number, number], top: number, left: number) => ({
  url,
  width,
  height,
  top,
  left
})

export const guideConfig = {
  CATEGORY: {
    background: { url: pictures.schemeGuideList, height: 1478, backgroundColor: '#F6F7F8' },
    footer: pictures.schemeGuideFooter,
    steps: [
      step(pictures.schemeGuideTabs, [688, 262], 406, 32),
      step(pictures.schemeGuideAdd, [550, 204], 516, 170),
      step(pictures.schemeGuideSwipe, [722, 356], 556, 14)
    ]
  },
  SPACE: {
    background: { url: pictures.schemeGuideRooms, height: 2068, backgroundColor: '#ebebeb' },
    footer: pictures.schemeGuideFooter,
    steps: [
      step(pictures.schemeGuideSpaces, [686, 558], 432, 4),
      step(pictures.schemeGuideSpaceAdd, [580, 246], 422, 158),
      step(pictures.schemeGuideSpaceSwipe, [678, 296], 596, 46)
    ]
  }
}

/** Part of the key under which a device remembers that the guide was shown. */
export type GuideType = keyof typeof guideConfig
