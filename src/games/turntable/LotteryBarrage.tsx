/*
 * Shows the winners of a campaign as a strip of lines that moves without end. getBarrageList
 * fetches them on mount and again whenever the owner calls it through a ref, and render lays them
 * out in one row. The strip takes no touches and renders nothing while there are no lines.
 */
import { Component } from 'react'
import { latestGuard } from '../../foundation/stores/latest'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt, Theme } from '../../foundation/theme/Theme'
import { sameByJson } from '../../foundation/util/values'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from '../../toolkit'
import { endlessPass, lasting } from '../../toolkit/motion'
import type { BarrageItem } from '../lottery/LotteryBarrageHandler'
import { lotteryService } from '../lottery/lotteryService'

interface LotteryBarrageProps {
  campaignId?: string
  /** Milliseconds for each line. */
  speed?: number
  style?: StyleProp<ViewStyle>
}

const LINE_WIDTH = getPt(750)

const Line = ({ img, des }: Omit<BarrageItem, 'key'>) => (
  <View style={styles.line}>
    <View style={styles.pill}>
      <BaseImage source={img || pictures.winnerAvatar} resizeMode="cover" style={styles.head} />
      <Text numberOfLines={1} style={styles.text}>
        {des}
      </Text>
    </View>
  </View>
)

/** The latest winners, passing from right to left. */
export class LotteryBarrage extends Component<LotteryBarrageProps, { lines: BarrageItem[] }> {
  override state = { lines: [] as BarrageItem[] }

  private readonly begin = latestGuard()

  override componentDidMount() {
    this.getBarrageList()
  }

  /**
   * Without a campaign nothing is asked. A missing answer keeps the present lines, while an empty
   * array clears them and hides the strip.
   */
  async getBarrageList() {
    if (!this.props.campaignId) return
    // Taken before the await and asked after it, so that an answer overtaken by a later call is
    // dropped.
    const isLatest = this.begin()
    const lines = await lotteryService.winners(this.props.campaignId)
    if (lines && isLatest() && !sameByJson(lines, this.state.lines)) this.setState({ lines })
  }

  override render() {
    const { speed = 2000, style } = this.props
    const { lines } = this.state
    if (!lines.length) return null
    // Width and time both grow with the number of lines, which keeps the pace even: 3 lines at a
    // speed of 3000 make a row of 3 line widths that passes in 9000 ms. The copy of the first line
    // is not counted in either. It shares its key with the original, hence the index in the keys
    // of the lines.
    const pass = [styles.pass, { width: lines.length * LINE_WIDTH }, lasting(speed * lines.length)]
    return (
      <View pointerEvents="none" style={[styles.strip, style]}>
        {/* Other lines start a new pass. A copy of the first follows the last, so that a pass ends as it began. */}
        <View key={JSON.stringify(lines)} style={pass}>
          {[...lines, ...lines.slice(0, 1)].map(({ key, img, des }, index) => (
            <Line key={`${index}-${key}`} img={img} des={des} />
          ))}
        </View>
      </View>
    )
  }
}

const HEIGHT = getPt(50)

const styles = StyleSheet.create({
  strip: { width: Theme.devices.width, height: HEIGHT, overflow: 'hidden' },
  pass: { flexDirection: 'row', ...endlessPass },
  line: { alignItems: 'center', width: LINE_WIDTH },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '90%',
    height: HEIGHT,
    paddingLeft: getPt(6),
    paddingRight: getPt(16),
    borderRadius: HEIGHT / 2,
    backgroundColor: 'rgba(0, 0, 0, 0.28)'
  },
  head: { width: getPt(38), height: getPt(38), borderRadius: getPt(19) },
  text: { flexShrink: 1, marginLeft: getPt(10), fontSize: FontSizes.f22, color: Colors.white }
})
