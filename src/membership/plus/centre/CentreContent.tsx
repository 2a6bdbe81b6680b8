/*
 * Puts the level cards above a scrolling area that holds the rights of the current card and, below
 * them, the page's own layout. The card level in the centre's store links the parts: a swipe
 * reports to the store, and carousel and panel both follow the level they read there. Each scroll
 * offset drives the fade of the panel and is passed on to the page.
 */
import { observer } from 'mobx-react'
import { type ReactNode, type Ref, useEffect, useRef, useState } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { CardCarousel, type CardCarouselRef } from '../../../kit/swipers/CardCarousel'
import {
  Animated,
  Easing,
  type ScrollEvent,
  ScrollView,
  type ScrollViewRef,
  StyleSheet,
  Text,
  View
} from '../../../toolkit'
import { staysAtTop } from '../../../toolkit/ScrollView'
import { NewPlusMemberHandler } from '../NewPlusMemberHandler'
import { newPlusMemberStore } from '../newPlusMemberStore'
import { OPEN_CARD_BAR_ROOM } from '../OpenCardBar'
import type { NewPlusMemberCenterStore } from './NewPlusMemberCenterStore'
import { PlusLevelCard } from './PlusLevelCard'
import { PlusRightsPanel } from './PlusRightsPanel'

/**
 * Made once for the module, so the carousel gets the same array at every draw.
 */
const cards = new NewPlusMemberHandler().getCardConfig()

/** What is left of the header when it has shrunk: the cards. */
const CARDS_HEIGHT = getPt(236)

interface CardsProps {
  store: NewPlusMemberCenterStore
  onOpenPlusPress: () => void
}

const Cards = observer(({ store, onOpenPlusPress }: CardsProps) => {
  const { points, expiredTimeStr } = newPlusMemberStore.userPlusDetail
  // The cards run ordinary, TOVRA, PLUS, so the PLUS level is place 2.
  const place = cards.findIndex(({ cardLevel }) => cardLevel === store.currentCardLevel)
  // Keeps the place of the first draw. Later changes reach the carousel through the effect, not
  // through a moving start index.
  const [firstItem] = useState(place)
  const carousel = useRef<CardCarouselRef>(null)
  // Serves levels changed from outside the carousel. It also runs on mount, with the place already
  // given as `firstItem`.
  useEffect(() => carousel.current?.snapToItem(place), [place])
  return (
    <View style={styles.cards}>
      <CardCarousel
        ref={carousel}
        carouselData={cards}
        itemContent={({ item }) => (
          <PlusLevelCard {...item} lanCoin={points} {...{ expiredTimeStr, onOpenPlusPress }} />
        )}
        firstItem={firstItem}
        itemWidth={668}
        sliderWidth={750}
        loop={false}
        inactiveSlideScale={0.95}
        paginationType={null}
        onSnapToItem={({ item }) => store.showCard(item.cardLevel)}
      />
    </View>
  )
})

/** The panel fades in steps while the layout slides over it. */
function usePanelFade() {
  // The initialiser runs once, so one animated value lasts as long as the component.
  const [opacity] = useState(() => new Animated.Value(1))
  // A ref and not state, because measuring and scrolling must not cause a redraw.
  const panel = useRef({ height: 0, covered: 0 })
  const fade = (offset: number) => {
    // The share of cards and panel that has been scrolled past, in tenths: with 120 for the cards,
    // 280 for the panel and an offset of 130, 0.325 becomes 0.3. Until the panel is measured its
    // height counts as 0, and the cards' height keeps the divisor above zero.
    const covered = Math.round((offset / (CARDS_HEIGHT + panel.current.height)) * 10) / 10
    // Many scroll events fall in the same tenth; leaving here starts one animation for each step
    // instead of one for each event. Past 1 the last step reached stands.
    if (covered < 0 || covered > 1 || covered === panel.current.covered) return
    panel.current.covered = covered
    // A share of 0.3 gives an opacity of 0.82, and the full share stops at 0.4, so the panel never
    // vanishes entirely.
    Animated.timing(opacity, { toValue: 1 - 0.6 * covered, duration: 200, easing: Easing.out(Easing.ease) }).start()
  }
  // A new height changes no opacity by itself; the next scroll event is the first to use it.
  const setHeight = (height: number) => {
    panel.current.height = height
  }
  return { opacity, fade, setHeight }
}

interface CentreContentProps extends CardsProps {
  listRef: Ref<ScrollViewRef>
  onScroll: (offset: number) => void
  /** The layout for the user's status. */
  children: ReactNode
}

/** The cards, the panel of the one in view, and the layout, which scrolls up over the panel. */
export const CentreContent = observer((props: CentreContentProps) => {
  const { store, onOpenPlusPress, listRef, onScroll, children } = props
  // Read inside the observer, so that a new package or status redraws the panel.
  const { plusPackage, userPlusStatus } = newPlusMemberStore
  const { opacity, fade, setHeight } = usePanelFade()
  const follow = ({ nativeEvent }: ScrollEvent) => {
    fade(nativeEvent.contentOffset.y)
    onScroll(nativeEvent.contentOffset.y)
  }
  return (
    <>
      <Cards {...{ store, onOpenPlusPress }} />
      <ScrollView ref={listRef} bounces={false} contentContainerStyle={styles.grow} onScroll={follow}>
        <View style={[staysAtTop, styles.panel]} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
          <Animated.View style={{ opacity }}>
            <PlusRightsPanel
              cardLevel={store.currentCardLevel}
              plusPackage={plusPackage}
              memberStatus={userPlusStatus}
            />
          </Animated.View>
        </View>
        <View style={[styles.grow, styles.sheet]}>
          {children}
          <Text style={styles.footer}>更多权益即将推出 敬请期待</Text>
        </View>
      </ScrollView>
    </>
  )
})

/**
 * `grow` on both the scrolled content and the sheet stretches a short layout to the foot of the
 * view, so its background leaves no gap. The sheet's bottom padding keeps the footer text clear of
 * the bar.
 */
const styles = StyleSheet.create({
  cards: { height: CARDS_HEIGHT, paddingTop: getPt(6) },
  grow: { flexGrow: 1 },
  panel: { paddingBottom: getPt(24) },
  sheet: {
    paddingTop: getPt(20),
    paddingBottom: OPEN_CARD_BAR_ROOM,
    borderTopLeftRadius: getPt(28),
    borderTopRightRadius: getPt(28),
    backgroundColor: Colors.background
  },
  footer: { marginVertical: getPt(36), fontSize: FontSizes.f24, textAlign: 'center', color: Colors.text.tipsGray }
})
