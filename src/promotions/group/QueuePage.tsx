/*
 * Polls the shopper's place in a queue every two seconds, shows how many are ahead, and closes the
 * page when the turn has come. The phase only moves forward, from waiting through turnHasCome to
 * closed, and poll, closeIfOver and onUnLoad all consult it. That is what lets onQueueEnd be
 * called just once, with true or false.
 */
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readInteger } from '../../foundation/util/time'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import waiting from '../../sources/states/waiting.svg'
import { Image, StyleSheet, Text, View } from '../../toolkit'

interface QueuePageProps {
  /** Gets true when the shopper's turn has come and the page has closed, false when they have left before. */
  onQueueEnd?: (ended: boolean) => void
}

const POLL_INTERVAL = 2000
const ONE_FRAME = 16

/** Where the shopper waits for their turn to open or join a group. */
class QueuePage extends BasePage<QueuePageProps, { index: number }> {
  /**
   * Shown until the first readable reply, which comes after two seconds at the earliest, as
   * setInterval doesn't fire at once.
   */
  override state = { index: 1 }

  private timer?: ReturnType<typeof setInterval>
  private phase: 'waiting' | 'turnHasCome' | 'closed' = 'waiting'

  override onLoad() {
    super.onLoad()
    this.timer = setInterval(this.poll, POLL_INTERVAL)
  }

  /**
   * Catches up on a turn that came while another view covered the page.
   */
  override onLaterShow() {
    super.onLaterShow()
    this.afterInteractions(() => this.closeIfOver())
  }

  override onUnLoad() {
    super.onUnLoad()
    clearInterval(this.timer)
    // A shopper who leaves after the turn has come, but before the page could close itself, also
    // counts as having left.
    if (this.phase !== 'closed') this.props.onQueueEnd?.(false)
    this.phase = 'closed'
  }

  private readonly poll = async () => {
    const { result } = await outcomeOf(httpClient.get(ApiCatalog.QUEUE))
    const index = readInteger(result ?? '')
    // The phase is read after the await because a reply may arrive when the page has closed or an
    // earlier reply has ended the wait. One without a readable number leaves the old number
    // standing until the next poll.
    if (this.phase !== 'waiting' || Number.isNaN(index)) return
    this.setState({ index })
    // Both 0 and -1 end the wait, and both are drawn as 0; a 3 keeps the polling going.
    if (index !== 0 && index !== -1) return
    clearInterval(this.timer)
    this.phase = 'turnHasCome'
    this.closeIfOver()
  }

  /** Under another view the page waits for the shopper's return: going back then would close that view. */
  private closeIfOver() {
    if (this.phase !== 'turnHasCome' || !this.isOnTop) return
    // Set before the pop, or the unloading that follows would report false.
    this.phase = 'closed'
    NavigationHelper.pop()
    setTimeout(() => this.props.onQueueEnd?.(true), ONE_FRAME)
  }

  override renderPageContent() {
    return (
      <View style={styles.page}>
        <Image source={waiting} style={styles.picture} />
        <Text style={styles.line}>
          还有<Text style={styles.index}>{Math.max(this.state.index, 0)}</Text>人，请耐心等待……
        </Text>
      </View>
    )
  }
}

export default defineScene(QueuePage)

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: getPt(40), backgroundColor: Colors.white },
  picture: { width: getPt(200), height: getPt(200) },
  line: { fontSize: FontSizes.f36, color: Colors.text.titleGray },
  index: { marginHorizontal: getPt(6), fontWeight: 'bold', color: Colors.priceRed }
})
