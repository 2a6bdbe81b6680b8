/*
 * Renders the banner widgets and the refresh header, and reads colours and heights from the inline
 * styles of the outermost elements.
 */
import { render } from '@testing-library/react'
import { expect, test } from 'vitest'
import { withBannerColor } from '../../kit/status/BannerRefreshHeader'
import { RefreshHeader } from '../../kit/status/RefreshHeader'
import { Animated } from '../../toolkit'
import type { Banner } from './BannerSwiper'
import { BannerWidget, type BannerWidgetProps } from './BannerWidget'
import { LayoutBannerWidget } from './LayoutBannerWidget'

const BannerHeader = withBannerColor(RefreshHeader)
const [red, green, blue] = ['rgba(255, 0, 0, 1.00)', 'rgba(0, 255, 0, 1.00)', 'rgba(0, 0, 255, 1.00)']
const colors = ['#f00', '#0f0', '#00f']
/**
 * Gives undefined when there is no element and an empty string when the element has no background
 * colour of its own.
 */
const groundOf = (element?: Element | null) => (element as HTMLElement | null)?.style.backgroundColor

// Position 1.5 mixes green and blue by halves, and 127.5 is rounded to 128. Position 3 is one past
// the last of three banners and shows the first colour again.
test.each<[string, string[] | undefined, number, string]>([
  ['the first banner', colors, 0, red],
  ['between two banners', colors, 1.5, 'rgba(0, 128, 128, 1.00)'],
  ['the last banner', colors, 2, blue],
  ['the first banner again', colors, 3, red],
  ['banners of one colour', ['#0f0'], 2, green],
  ['a banner whose colour can not be read', ['#f00', 'gren'], 1, red],
  ['banners without colours', undefined, 1, 'rgba(0, 0, 0, 0.00)']
])('the refresh header above %s', (_name, bgColorArr, position, expected) => {
  const { container } = render(<BannerHeader animtor={new Animated.Value(position)} bgColorArr={bgColorArr} />)
  expect(groundOf(container.firstElementChild)).toBe(expected)
})

const itemList = [1, 2, 3].map((key) => ({ key, img: `https://pictures.example/${key}.png` }))

// The ground, if there is one, is the first child of the frame. Four colours for three banners
// draw none, so the swiper is found there instead, without a colour. An empty list renders
// nothing, hence undefined.
test.each<[string, BannerWidgetProps<Banner>, string | undefined]>([
  ['a colour for each', { bannerBgColorArr: colors }, red],
  ['one colour for all', { bannerBgColorArr: ['#00f'] }, blue],
  ['more colours than banners', { bannerBgColorArr: [...colors, '#fff'] }, ''],
  ['a picture behind them', { bannerBgColorArr: colors, bannerBgImg: 'https://pictures.example/ground.png' }, ''],
  ['no pictures', { itemList: [], bannerBgColorArr: colors }, undefined]
])('banners with %s', (_name, props, expected) => {
  const { container } = render(<BannerWidget itemList={itemList} {...props} />)
  expect(groundOf(container.firstElementChild?.firstElementChild)).toBe(expected)
})

// The expected pixels are half the design units: the usual 324 gives 162, 710 * 300 / 750 = 284
// gives 142, and 750 * 300 / 750 = 300 gives 150. A picture height of 0 counts as unknown and
// leads back to 324.
test.each([
  ['usual', 1, '?width=750&height=300', '162px'],
  ['as high as its picture', 2, '?width=750&height=300', '142px'],
  ['edge to edge', 3, '?width=750&height=300', '150px'],
  ['edge to edge with a picture of unknown height', 3, '?width=750&height=0', '162px']
])('the height of a banner between widgets: %s', (_name, styleType, size, expected) => {
  const { container } = render(
    <LayoutBannerWidget styleType={styleType} itemList={[{ key: 1, img: `a.png${size}` }]} />
  )
  expect((container.firstElementChild as HTMLElement).style.height).toBe(expected)
})
