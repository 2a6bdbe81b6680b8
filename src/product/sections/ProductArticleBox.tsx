/*
 * Shows a horizontal strip of articles and videos about a product and opens the one pressed.
 * Articles drops the null entries, draws nothing if none remain, and gives each card a handler
 * that passes the entry and the current props to openArticle. There the entry's type decides both
 * the page to jump to and the field under which its id is reported. An exposure event is sent once
 * per mount, separately from the clicks.
 */
import { memo, useEffect, useRef } from 'react'
import { articleType } from '../../foundation/enums/ArticleTypeEnums'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { type Id, sameId } from '../../foundation/util/ids'
import { readable } from '../../foundation/util/unreadable'
import { sameByJson } from '../../foundation/util/values'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick, reportEvent } from '../../shell/statistics/statisticsReporter'
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { type ProductIds, reportedIds } from '../components/productIds'
import { SectionCard } from '../components/SectionCard'
import type { ArticleEntry } from '../records'

/**
 * The list may be missing, null, or contain null entries; Articles copes with all three.
 */
interface ProductArticleBoxProps extends ProductIds {
  articleInfo?: (ArticleEntry | null)[] | null
  /** Tells the content page where its reader comes from. */
  source?: number
  /** The content from which the product page was opened. */
  contentId?: Id
}

/**
 * Typed with undefined so that a lookup by an unlisted type has to be checked before use.
 */
const targets: Record<number, { actionID: number; reportedAs: string } | undefined> = {
  [articleType.PICTURE_ARTICLE]: { actionID: 120001, reportedAs: 'article_id' },
  [articleType.VIDEO]: { actionID: 120002, reportedAs: 'video_id' }
}

/**
 * contentId and source are taken out so that only the product ids reach the report. The source
 * falls back to 6 when the owner gives none.
 */
function openArticle({ id, type, labels }: ArticleEntry, { contentId, source = 6, ...ids }: ProductArticleBoxProps) {
  // The reader came from this very content, so going back returns there instead of stacking a
  // second copy of it. No click is reported on this path.
  if (sameId(contentId, id)) return NavigationHelper.pop()
  const target = targets[type]
  // An entry of any other type does nothing when pressed, and is not reported either.
  if (!target) return
  // The id goes out under a computed key: a video with id 7 adds video_id: 7, a picture article
  // adds article_id: 7.
  reportClick(categoryConf.CLICK_PRODUCT_DETAILS_INFORMATION, { ...reportedIds(ids), [target.reportedAs]: id })
  RouterMapper.jump({ actionID: target.actionID, articleId: id, source, tags: labels })
}

/**
 * A lone card is 686 units wide, which with the strip's padding of 32 on each side makes 750. With
 * more than one, each is 450 wide and the row scrolls.
 */
function Article({ article, isAlone, onPress }: { article: ArticleEntry; isAlone: boolean; onPress: () => void }) {
  return (
    <TouchableOpacity style={[styles.article, { width: getPt(isAlone ? 686 : 450) }]} onPress={onPress}>
      <View>
        <BaseImage source={article.imgUrl} resizeMode="cover" size={getPt(164)} style={styles.cover} />
        {article.type === articleType.VIDEO && (
          <BaseImage source={pictures.articlePlay} size={getPt(36)} style={styles.play} />
        )}
      </View>
      <View style={styles.words}>
        <Text numberOfLines={2} style={styles.name}>
          {article.name}
        </Text>
        <Text numberOfLines={1} style={styles.labels}>
          {article.labels?.map(({ name }) => readable`# ${name}`).join('\u2002')}
        </Text>
      </View>
    </TouchableOpacity>
  )
}

function Articles(props: ProductArticleBoxProps) {
  // Both hooks stand before the early return, because React needs the same hooks in the same order
  // at every render. The ref keeps the ids of the first render, and the empty dependency list
  // means that later ids send no second exposure.
  const idsAtMount = useRef(reportedIds(props))
  useEffect(() => reportEvent(categoryConf.EXPOSE_PRODUCT_DETAILS_INFORMATION, 'expose', idsAtMount.current), [])

  // Nulls go before the count, so a list of one article and one null still gives a single wide
  // card.
  const articles = props.articleInfo?.filter((article) => article != null) ?? []
  if (articles.length === 0) return null
  return (
    <SectionCard title="好物测评">
      <ScrollView horizontal contentContainerStyle={styles.strip}>
        {articles.map((article) => (
          <Article
            key={article.id}
            article={article}
            isAlone={articles.length === 1}
            onPress={() => openArticle(article, props)}
          />
        ))}
      </ScrollView>
    </SectionCard>
  )
}

/** Articles and videos about the SKU. */
export const ProductArticleBox = memo(Articles, sameByJson)

/**
 * The words take the width that the square cover leaves, and justifyContent holds the name at the
 * top and the labels at the bottom.
 */
const styles = StyleSheet.create({
  strip: { gap: getPt(16), paddingHorizontal: getPt(32), paddingBottom: getPt(32) },
  article: {
    flexDirection: 'row',
    gap: getPt(16),
    padding: getPt(12),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.divider.dividerGray,
    borderRadius: getPt(16)
  },
  cover: { borderRadius: getPt(8) },
  play: { position: 'absolute', top: getPt(8), right: getPt(8) },
  words: { flex: 1, justifyContent: 'space-between', paddingVertical: getPt(6) },
  name: { fontSize: getPt(26), lineHeight: getPt(38), color: Colors.text.titleGray },
  labels: { fontSize: getPt(22), color: Colors.color_20AFBA }
})
