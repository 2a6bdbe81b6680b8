/*
 * Lists a hunt's products as cards under its header. As an observer it renders again when the
 * store values it reads change.
 */
import { observer } from 'mobx-react'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, View } from '../../toolkit'
import { HuntCard } from './HuntCard'
import { HuntHeader, type HuntHeaderProps } from './HuntHeader'
import type { LancoinLotteryRow } from './huntRows'

interface LancoinLotteryListViewProps extends HuntHeaderProps {
  onClickBtn: (row: LancoinLotteryRow) => void
  onInvite: (row: LancoinLotteryRow) => void
}

export const LancoinLotteryListView = observer(function LancoinLotteryListView(props: LancoinLotteryListViewProps) {
  // The header gets all props but these two handlers, `hunt` included.
  const { onClickBtn, onInvite, ...header } = props
  // The status belongs to the whole hunt, so the cards share it. Their keys include the index and
  // stay distinct even if an id repeats.
  const { lancoinLotteryList, status } = props.hunt
  return (
    <View style={styles.list}>
      <HuntHeader {...header} />
      {lancoinLotteryList.map((row, index) => (
        <HuntCard
          key={`${index} ${row.id}`}
          row={row}
          status={status}
          onPress={() => onClickBtn(row)}
          onInvite={() => onInvite(row)}
        />
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  list: { width: getPt(750), gap: getPt(20), paddingVertical: getPt(24), paddingHorizontal: getPt(20) }
})
