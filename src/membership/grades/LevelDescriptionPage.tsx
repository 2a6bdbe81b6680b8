/*
 * Renders the grade rules as scrolling text. The content is the constant `levelDescription`, so
 * the page loads nothing and has neither a loading nor an error state. Sections hold paragraphs,
 * and paragraphs hold runs whose type picks a style from `runStyles`.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { BaseImage } from '../../kit/images/BaseImage'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { ScrollView, StyleSheet, statusBar, Text, View } from '../../toolkit'
import { type DescriptionSection, levelDescription, runType } from './levelDescription'

/**
 * Titles, the first run of each paragraph and the texts of runs serve as React keys. They
 * therefore have to differ among siblings: two runs with the same text in one paragraph would
 * share a key.
 */
function LevelDescriptionList({ descriptionList }: { descriptionList: DescriptionSection[] }) {
  // The runs are nested in one outer `Text`, so they flow on as a single paragraph; side by side
  // in a `View` they would be separate blocks. A section without `chartImg` simply goes from title
  // to text.
  return descriptionList.map(({ title, chartImg, description }) => (
    <View key={title} style={styles.section}>
      <Text style={styles.title}>{title}</Text>
      {chartImg && <BaseImage source={{ uri: chartImg }} style={styles.chart} />}
      {description.map((paragraph) => (
        <Text key={paragraph[0]?.text} style={styles.body}>
          {paragraph.map(({ type, text }) => (
            <Text key={text} style={[styles.body, runStyles[type]]}>
              {text}
            </Text>
          ))}
        </Text>
      ))}
    </View>
  ))
}

/** The rules of the member grades. */
class LevelDescriptionPage extends BasePage {
  override onLoad() {
    super.onLoad()
    statusBar.setStyle('dark-content')
  }

  override renderPageContent() {
    return (
      <View style={[styles.page, styles.white]}>
        <NavigationBar title="会员等级说明" noLine style={styles.white} />
        <ScrollView bounces={false} contentContainerStyle={styles.content}>
          <LevelDescriptionList descriptionList={levelDescription} />
        </ScrollView>
      </View>
    )
  }
}

export default defineScene(LevelDescriptionPage)

/**
 * Needs an entry for each run type that the texts use. A plain run adds nothing to the body style,
 * while a highlighted one changes the colour only. The table is read when the page renders, so it
 * may stand below the components.
 */
const runStyles = {
  [runType.PLAIN]: undefined,
  [runType.HIGHLIGHTED]: { color: Colors.priceRed },
  [runType.HEADING]: { fontWeight: 'bold', color: Colors.text.titleGray }
} as const

const styles = StyleSheet.create({
  page: { flex: 1 },
  white: { backgroundColor: Colors.white },
  content: { padding: getPt(32) },
  section: { gap: getPt(48), marginBottom: getPt(80) },
  title: { fontSize: FontSizes.f36, fontWeight: 'bold', color: Colors.text.titleGray },
  chart: { width: getPt(686), height: getPt(528) },
  body: { fontSize: FontSizes.f28, lineHeight: getPt(48), color: Colors.text.contentGrayLight }
})
