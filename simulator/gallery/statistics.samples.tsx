/*
 * Puts a scrolling list on a page where the page, the list and the rows are each wrapped by a
 * helper from `exposure`. Rows describe themselves through `statisticsConfig`, while a press is
 * reported separately by `reportClick`.
 */
import { BasePage } from '../../src/shell/page/BasePage'
import { EXPOSURE_KEY, exposureContainer, exposureItem, exposurePage } from '../../src/shell/statistics/exposure'
import { reportClick } from '../../src/shell/statistics/statisticsReporter'
import { ScrollView, StyleSheet, Text, TouchableOpacity } from '../../src/toolkit'
import type { Samples } from './Gallery'

const ROWS = 12

/**
 * Wrapped once at module level. Wrapping during a render would create a new component type each
 * time, and React would then unmount and mount the rows again.
 */
const Row = exposureItem(({ row }: { row: number }) => (
  <TouchableOpacity style={styles.row} onPress={() => reportClick('click-tovramall-sample')}>
    <Text>第{row}行</Text>
  </TouchableOpacity>
))
const List = exposureContainer(ScrollView)

/** Beside the phone the desk shows what is reported: each press, and after every second rest the rows that were seen. */
const Page = exposurePage(
  class extends BasePage {
    override renderPageContent() {
      return (
        <List style={styles.list}>
          {Array.from({ length: ROWS }, (_, row) => {
            // Closes over its own `row`, so the datum of the third row is `{ reportItem: 2 }`,
            // although its text reads 第2行 as well, counting from zero.
            const reportDatumFunc = () => ({ reportItem: row })
            const statisticsConfig = { type: EXPOSURE_KEY.PRODUCT, itemLength: ROWS, reportDatumFunc }
            return <Row key={row} row={row} statisticsConfig={statisticsConfig} />
          })}
        </List>
      )
    }
  }
)

const props = { categoryNew: 'sample' }

export default { 'A list that reports what was seen': () => <Page {...props} /> } satisfies Samples

/**
 * Twelve rows of 160 are far taller than the list at 560, so the lower ones come into view by
 * scrolling.
 */
const styles = StyleSheet.create({
  list: { height: 560, backgroundColor: '#fff' },
  row: { height: 160, padding: 12, borderBottomWidth: 1, borderColor: '#F0F2F7' }
})
