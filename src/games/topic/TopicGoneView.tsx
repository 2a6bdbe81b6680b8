/*
 * Draws the empty state with one of two texts, the first with a button that jumps to the discovery
 * tab.
 */
import { InvalidLayout, statusType } from '../../kit/status/InvalidLayout'
import { RouterMapper } from '../../shell/action/RouterMapper'

const DISCOVERY_TAB = 117001

const withWay = {
  desc: '页面走丢了，你可以去发现更多精彩内容',
  btnDesc: '去发现',
  onBtnPress: () => RouterMapper.jump({ actionID: DISCOVERY_TAB })
}
/**
 * Has no button, so the text itself has to say where to go.
 */
const withoutWay = { desc: '页面走丢了，去澜朵APP/小程序发现更多精彩内容' }

/** In place of a battle, or a result, that isn't there. */
export const TopicGoneView = ({ leadsToDiscovery = true }: { leadsToDiscovery?: boolean }) => (
  <InvalidLayout status={statusType.EMPTY} contentConf={{ empty: () => (leadsToDiscovery ? withWay : withoutWay) }} />
)
