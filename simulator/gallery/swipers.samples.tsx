/*
 * Sample scenes for the swiping components, exported as a map from a scene's title to what draws
 * it. Scenes without state are arrows in the map, while Pages and Cards are components of their
 * own, since they hold a ref and a position. In both, the swiper reports its position through a
 * callback into state, and a press goes the other way, through the ref. The text below therefore
 * follows what the swiper reports, not the press itself.
 */
import { useRef, useState } from 'react'
import { BaseSwiper, type BaseSwiperRef } from '../../src/kit/swipers/BaseSwiper'
import { CardCarousel, type CardCarouselRef } from '../../src/kit/swipers/CardCarousel'
import { ImageSwiper } from '../../src/kit/swipers/ImageSwiper'
import { Toast } from '../../src/shell/overlay/Toast'
import { StyleSheet, Text, TouchableOpacity, View } from '../../src/toolkit'
import { Pager } from '../../src/toolkit/Pager'
import type { Samples } from './Gallery'

/**
 * The drawing doubles as the item's key, so a list can use each drawing once. The text goes into
 * the query as it is: URL encodes the Chinese characters, but an & or # in it would cut the text
 * short.
 */
const banner = (drawing: string, tone: number, text: string) => ({
  key: drawing,
  img: new URL(
    `/services/pictures/drawing-${drawing}.svg?width=710&height=300&tone=${tone}&text=${text}`,
    location.href
  ).href
})
/**
 * The image scenes show all four; Cards takes its share from the front, so the order counts there:
 * a count of 2 gives fridge and washer.
 */
const banners = [
  banner('fridge', 0, '冰箱焕新季|满 3000 减 300'),
  banner('washer', 1, '洗护套装|第二件半价'),
  banner('aircon', 2, '清凉一夏|限时直降'),
  banner('tv', 3, '大屏影院|免费挂装')
]

function Pages() {
  const swiper = useRef<BaseSwiperRef>(null)
  // Counted from 0 as the swiper reports it, hence the + 1 in the button's text: page 2 reads 第 3
  // 页.
  const [page, setPage] = useState(0)
  return (
    <View>
      <BaseSwiper ref={swiper} height={120} indicatorProps={{ type: 'page' }} onChange={setPage}>
        {['#AFE6EA', '#FFD8C1', '#C3D4F5'].map((backgroundColor, index) => (
          <View key={backgroundColor} style={[styles.page, { backgroundColor }]}>
            <Text>{index + 1}</Text>
          </View>
        ))}
      </BaseSwiper>
      <TouchableOpacity style={styles.button} onPress={() => swiper.current?.scrollToIndex(0)}>
        <Text>第 {page + 1} 页，回到第一页</Text>
      </TouchableOpacity>
    </View>
  )
}

/**
 * Where loop is left out, the carousel receives undefined and not false, so only the scene with
 * four cards turns looping off explicitly. A count above the number of banners shows no more than
 * there are, because slice stops at the end.
 */
function Cards(props: { count: number; loop?: boolean }) {
  const carousel = useRef<CardCarouselRef>(null)
  const [shown, setShown] = useState(0)
  return (
    <View style={styles.cards}>
      <CardCarousel
        ref={carousel}
        carouselData={banners.slice(0, props.count)}
        itemWidth={280}
        sliderWidth={710}
        loop={props.loop}
        itemContent={({ index }) => (
          <TouchableOpacity style={styles.card} onPress={() => carousel.current?.snapToItem(index)}>
            <Text>{index + 1}</Text>
          </TouchableOpacity>
        )}
        onSnapToItem={({ index }) => setShown(index)}
      />
      <Text style={styles.button}>第 {shown + 1} 张</Text>
    </View>
  )
}

export default {
  'ImageSwiper: turns by itself and loops': () => (
    <ImageSwiper
      items={banners}
      height={150}
      autoplay
      loop
      interval={3500}
      resizeMode="cover"
      itemStyle={styles.banner}
      imgStyle={styles.picture}
      indicatorProps={{ activeColor: '#fff', inactiveColor: 'rgba(255, 255, 255, 0.4)' }}
      onItemPress={({ index }) => Toast.show(`第 ${index + 1} 张`)}
    />
  ),
  'ImageSwiper with dots': () => <ImageSwiper items={banners} height={150} indicatorProps={{ type: 'dot' }} />,
  'BaseSwiper with page numbers': Pages,
  'Pager, upright: words that roll by themselves': () => (
    <Pager vertical loop autoplay={2000} scrollEnabled={false} style={styles.words}>
      {['十字对开门冰箱', '滚筒洗衣机', '扫地机器人'].map((word) => (
        <Text key={word} style={styles.word}>
          {word}
        </Text>
      ))}
    </Pager>
  ),
  'CardCarousel: two cards go round': () => <Cards count={2} />,
  'CardCarousel without a loop': () => <Cards count={4} loop={false} />
} satisfies Samples

/**
 * The scenes above can use these styles although they are declared last, because they read them
 * only when drawn, after the module has run. A style read directly in the map would throw. The 32
 * of words and word belong together: one word fills the height of the upright pager.
 */
const styles = StyleSheet.create({
  banner: { paddingHorizontal: 10 },
  picture: { borderRadius: 6 },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  words: { height: 32, paddingHorizontal: 12, backgroundColor: '#fff' },
  word: { lineHeight: 32 },
  button: { padding: 8, textAlign: 'center' },
  cards: { alignItems: 'center', backgroundColor: '#fff', paddingTop: 12 },
  card: { height: 120, alignItems: 'center', justifyContent: 'center', borderRadius: 8, backgroundColor: '#AFE6EA' }
})
