/*
 * Builds gallery entries for the picture widgets out of sample drafts. When the module loads,
 * `viewOf` turns the drafts for navigation, pictures and categories into the props their widgets
 * take; the brand draft is converted when its entry renders. The entries then spread those props
 * and change a few of them to show other lengths and layouts. Presses that are wired up end in the
 * same toast.
 */
import { WidgetWrapper } from '../../src/layout/container/WidgetWrapper'
import { Toast } from '../../src/shell/overlay/Toast'
import { BrandEndorsementWidget } from '../../src/widgets/pictures/BrandEndorsementWidget'
import { CategoryWidget } from '../../src/widgets/pictures/CategoryWidget'
import { NavigationWidget } from '../../src/widgets/pictures/NavigationWidget'
import { PictureWidget } from '../../src/widgets/pictures/PictureWidget'
import { brands, categoryCard, entries, picturePair } from '../services/samples/widgets/pictures'
import type { Samples } from './Gallery'
import { viewOf } from './sampleViews'

const navigation = viewOf('navigation', entries)
const picture = viewOf('picture', picturePair)
const category = viewOf('category', categoryCard)
/**
 * Destructuring may yield undefined here, so the entry for one to four pictures drops a missing
 * item in its `flatMap`. That step also sets a new `key` from the position, since the same two
 * pictures are used twice: a count of 3 gives fridges 0, washers 1, fridges 2.
 */
const [fridges, washers] = picture.itemList
/**
 * For widgets that should reach the edges of their wrapper.
 */
const flush = { paddingTop: 0, paddingHorizontal: 0 }
const press = () => Toast.show('已点击')

export default {
  'NavigationWidget: ten entries': () => (
    <WidgetWrapper wrapStyle={flush} wrapBackgroundColorList={['#fff']}>
      <NavigationWidget {...navigation} onItemPress={press} />
    </WidgetWrapper>
  ),
  'five, and seven in rows of four': () => (
    <>
      <NavigationWidget {...navigation} itemList={navigation.itemList.slice(0, 5)} onItemPress={press} />
      <NavigationWidget {...navigation} itemList={navigation.itemList.slice(0, 7)} listsTyle="4" />
    </>
  ),
  BrandEndorsementWidget: () => (
    <WidgetWrapper wrapStyle={flush} wrapBackgroundColorList={['#fff']}>
      <BrandEndorsementWidget {...viewOf('brandEndorsement', brands)} />
    </WidgetWrapper>
  ),
  'PictureWidget: one, two, three, four': () =>
    [1, 2, 3, 4].map((count) => (
      <WidgetWrapper key={count}>
        <PictureWidget
          itemList={[fridges, washers, fridges, washers]
            .flatMap((item, key) => (item ? { ...item, key } : []))
            .slice(0, count)}
          onItemPress={press}
        />
      </WidgetWrapper>
    )),
  'two without gaps': () => (
    <WidgetWrapper isCompact>
      <PictureWidget {...picture} isCompact />
    </WidgetWrapper>
  ),
  CategoryWidget: () => (
    <WidgetWrapper wrapStyle={flush}>
      <CategoryWidget {...category} onItemPress={press} onHeaderItemPress={press} />
      <CategoryWidget itemList={category.itemList.slice(0, 5)} />
    </WidgetWrapper>
  )
} satisfies Samples
