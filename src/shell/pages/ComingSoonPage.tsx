/*
 * Draws a navigation bar above one fixed line of text, with no state or request of its own.
 * `defineScene` gets no options here, so a next user gets the same page drawn anew.
 */
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { StyleSheet, Text, View } from '../../toolkit'
import { BasePage } from '../page/BasePage'
import { defineScene } from '../page/defineScene'

/** Stands where a screen has no page yet. */
class ComingSoonPage extends BasePage {
  override renderPageContent() {
    return (
      <View style={styles.page}>
        <NavigationBar />
        <Text style={styles.text}>敬请期待</Text>
      </View>
    )
  }
}

export default defineScene(ComingSoonPage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#F6F7F8' },
  text: { marginTop: 200, textAlign: 'center', color: '#999999' }
})
