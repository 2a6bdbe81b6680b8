import { Children, type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from '../../toolkit'
import { Pager, type PagerRef } from '../../toolkit/Pager'
import { DotIndicator } from './DotIndicator'
import type { IndicatorLook, IndicatorProps } from './indicators'
import { PageIndicator } from './PageIndicator'
import { ScrollBarIndicator } from './ScrollBarIndicator'

export interface BaseSwiperProps {
  autoplay?: boolean
  /** Only true turns from the last page to the first. */
  loop?: boolean
  /** Milliseconds between two turns. */
  interval?: number
  /** Without it the swiper fills the space it is given. */
  height?: number
  style?: StyleProp<ViewStyle>
  indicatorProps?: IndicatorLook
  showIndicator?: boolean
  scrollEnabled?: boolean
  onChange?: (index: number) => void
  /** Where the pages stand while they move: 1.5 is half-way from the second to the third. */
  onScroll?: (position: number) => void
  /** The pages. One that isn't in a list has no indicator. */
  children?: ReactNode
  ref?: Ref<BaseSwiperRef>
}

export interface BaseSwiperRef {
  /** At once, without sliding. */
  scrollToIndex(index: number): void
}

const indicators: Record<string, typeof ScrollBarIndicator | undefined> = { dot: DotIndicator, page: PageIndicator }

function Indicator({ type = '', ...props }: IndicatorLook & IndicatorProps) {
  const Chosen = indicators[type] ?? ScrollBarIndicator
  return <Chosen {...props} />
}

/** Pages to swipe through, with a mark of where one is. */
export function BaseSwiper(props: BaseSwiperProps) {
  const { autoplay, interval, height, style, indicatorProps, showIndicator = true, scrollEnabled, children } = props
  const { onChange, onScroll, ref } = props
  const loop = props.loop === true
  const pager = useRef<PagerRef>(null)
  const [current, setCurrent] = useState(0)
  useImperativeHandle(ref, () => ({ scrollToIndex: (index) => pager.current?.scrollTo(index, false) }))

  const select = (index: number) => {
    setCurrent(index)
    onChange?.(index)
  }
  const total = Array.isArray(children) ? Children.toArray(children).length : 0
  return (
    <View style={[style, height ? { height } : styles.filling]}>
      <Pager
        ref={pager}
        autoplay={autoplay ? interval || 5000 : 0}
        loop={loop}
        scrollEnabled={scrollEnabled}
        onPageSelected={select}
        onPageScroll={onScroll}
        style={styles.filling}
      >
        {children}
      </Pager>
      {showIndicator && <Indicator {...indicatorProps} current={current} total={total} />}
    </View>
  )
}

const styles = StyleSheet.create({ filling: { flex: 1 } })
