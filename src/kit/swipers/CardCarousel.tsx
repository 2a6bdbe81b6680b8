/*
 * Lays cards in a pager and repeats the list in rounds, so that a short list can still loop.
 * Inside, a page is a place counted over all rounds, while callers give and get an index in their
 * own list; page % count leads from one to the other. The pager reports a turn to snap, which
 * keeps the page for the pagination and tells the caller. Turning by itself waits until useDelayed
 * says so.
 */
import { Fragment, type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, View } from '../../toolkit'
import { Pager, type PagerProps, type PagerRef } from '../../toolkit/Pager'

interface Card<Item> {
  item: Item
  index: number
}

export interface CardCarouselProps<Item> {
  carouselData?: Item[]
  itemContent?: (card: Card<Item>) => ReactNode
  /** Both in design units. */
  itemWidth?: number
  sliderWidth?: number
  /** The card that is in front at first. */
  firstItem?: number
  loop?: boolean
  autoplay?: boolean
  /** Milliseconds until the cards begin to turn by themselves, and between two turns. */
  autoplayDelay?: number
  autoplayInterval?: number
  inactiveSlideOpacity?: number
  inactiveSlideScale?: number
  activeSlideAlignment?: PagerProps['align']
  scrollEnabled?: boolean
  /** Anything but "bar" draws no pagination. */
  paginationType?: string | null
  onSnapToItem?: (card: Card<Item>) => void
  ref?: Ref<CardCarouselRef>
}

export interface CardCarouselRef {
  snapToItem(index: number): void
}

/**
 * True once isWanted has held for the whole delay. The cleanup also takes the result back, so a
 * change of either argument starts the wait afresh.
 */
function useDelayed(isWanted: boolean, delay: number) {
  const [isDue, setDue] = useState(false)
  useEffect(() => {
    const timer = isWanted && setTimeout(() => setDue(true), delay)
    return () => {
      if (timer) clearTimeout(timer)
      setDue(false)
    }
  }, [isWanted, delay])
  return isDue
}

/** A few cards go round only if they come several times: there has to be one wherever another leaves. */
const roundsOf = (cards: number, inView: number) =>
  cards > 1 && Number.isFinite(inView) ? Math.ceil((inView + 1) / cards) : 1

/** Cards of which one is in front, and the others smaller beside it. */
export function CardCarousel<Item>(props: CardCarouselProps<Item>) {
  const { carouselData = [], itemContent, itemWidth = 0, sliderWidth = 0, loop = true, onSnapToItem } = props
  const { autoplay = false, autoplayDelay = 1000, autoplayInterval = 3000, paginationType = 'bar', ref } = props
  const pager = useRef<PagerRef>(null)
  const [page, setPage] = useState(props.firstItem ?? 0)
  const isTurning = useDelayed(autoplay, autoplayDelay)
  const count = carouselData.length
  // With cards of 280 in a slider of 710 about 2.54 are in view, so two cards need ceil(3.54 / 2)
  // = 2 rounds. Without widths 0 / 0 is not finite, which gives one round.
  const rounds = loop ? roundsOf(count, sliderWidth / itemWidth) : 1

  // Stays in the round that is in front: on page 4 of three cards, index 2 leads to 4 - 1 + 2 = 5.
  // The handle is renewed at each render because it reads page.
  useImperativeHandle(ref, () => ({ snapToItem: (index) => pager.current?.scrollTo(page - (page % count) + index) }))
  if (count === 0) return null

  const snap = (next: number) => {
    const index = next % count
    const item = carouselData[index]
    // A place without a record changes neither the page nor the caller's state.
    if (item === undefined) return
    setPage(next)
    onSnapToItem?.({ item, index })
  }
  return (
    <View>
      <Pager
        ref={pager}
        initialPage={props.firstItem}
        loop={loop}
        autoplay={isTurning ? autoplayInterval : 0}
        align={props.activeSlideAlignment}
        scrollEnabled={props.scrollEnabled}
        pageSize={getPt(itemWidth)}
        inactiveScale={props.inactiveSlideScale ?? 0.83}
        inactiveOpacity={props.inactiveSlideOpacity}
        onPageSelected={snap}
        style={{ width: getPt(sliderWidth) }}
      >
        {Array.from({ length: rounds * count }, (_, place) => {
          // The same card comes once a round, so the place has to be the key; the index would
          // occur twice.
          const index = place % count
          return <Fragment key={place}>{itemContent?.({ item: carouselData[index] as Item, index })}</Fragment>
        })}
      </Pager>
      {paginationType === 'bar' && (
        <View style={[styles.track, { width: count * SEGMENT }]}>
          <View style={[styles.segment, { left: (page % count) * SEGMENT }]} />
        </View>
      )}
    </View>
  )
}

const SEGMENT = getPt(28)

const styles = StyleSheet.create({
  track: {
    alignSelf: 'center',
    height: getPt(6),
    marginVertical: getPt(20),
    overflow: 'hidden',
    backgroundColor: 'rgba(200, 200, 200, 0.19)'
  },
  segment: { position: 'absolute', width: SEGMENT, height: '100%', backgroundColor: Colors.brand }
})
