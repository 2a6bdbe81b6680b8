/*
 * Draws the tools card from the fixed toolsList, without links or marks.
 */
import { toolsList } from '../mineEntries'
import { EntryCard, type EntryPress } from './EntryCard'

export function MineToolsCard({ toolsPress }: { toolsPress: EntryPress }) {
  return <EntryCard title="我的工具" entries={toolsList} onPress={toolsPress} />
}
