import { CountBadge } from '../../../kit/status/CountBadge'
import type { MineEntry } from '../mineEntries'
import { EntryCard, type EntryPress } from './EntryCard'

interface MineOrderCardProps {
  orderNavList: MineEntry[]
  orderList: MineEntry[]
  navOnPress: EntryPress
}

/** The badge takes a number, and writes "99+" for any that is too high. */
const renderCount = ({ count = 0 }: MineEntry) => <CountBadge count={count === '99+' ? Infinity : count} />

export function MineOrderCard({ orderNavList, orderList, navOnPress }: MineOrderCardProps) {
  return <EntryCard links={orderNavList} entries={orderList} renderMark={renderCount} onPress={navOnPress} />
}
