/*
 * Draws the two windows that open over the product page, both in the same frame with a head and a
 * close button. The list window only reads a store that its opener owns and loads. The group
 * window makes its own store, loads it after interactions, and loads it again when its countdown
 * ends. Both are observers, so a reply that arrives while they are open redraws them.
 */
import { observer } from 'mobx-react'
import { type ReactNode, useEffect, useState } from 'react'
import type { BaseListStore } from '../../../../foundation/stores/BaseListStore'
import { Colors } from '../../../../foundation/theme/Colors'
import { FontSizes } from '../../../../foundation/theme/FontSizes'
import { getPt } from '../../../../foundation/theme/Theme'
import type { Duration } from '../../../../foundation/util/time'
import { CountdownTimer } from '../../../../kit/countdown/CountdownTimer'
import { CloseButton } from '../../../../kit/modal/CloseButton'
import { LoadingIcon } from '../../../../kit/status/LoadingIcon'
import { ScrollView, StyleSheet, Text, View } from '../../../../toolkit'
import { runAfterInteractions } from '../../../../toolkit/interactions'
import { List, type ListProps } from '../../../../toolkit/List'
import { screen } from '../../../../toolkit/screen'
import { timeLeftText } from '../../groupTexts'
import { AVATAR_SIDE } from '../../parts/Avatar'
import { RedButton } from '../../parts/buttons'
import { GroupMemberList } from '../../parts/GroupMemberList'
import { INSET, LINE_HEIGHT, looks } from '../../parts/looks'
import { ROW_HEIGHT } from './rows'
import { SpecificGroupPurchaseInfoStore } from './stores'

/**
 * The title may be false, and then the head keeps its height and holds just the close button.
 */
function Window({ title, children }: { title: ReactNode; children: ReactNode }) {
  return (
    <View style={styles.window}>
      <View style={[styles.head, looks.ruled]}>
        {title}
        <CloseButton style={styles.close} onPress={() => hideModal()} />
      </View>
      {children}
    </View>
  )
}

interface GroupListModalProps<Item> {
  title: string
  /**
   * Belongs to the caller, which also starts its loads; the window asks for nothing itself.
   */
  listStore: BaseListStore<Item>
  renderRow: ListProps<Item>['renderItem']
  keyOf: (item: Item) => string
}

/**
 * The same for every row, so the list can reckon with positions before it has drawn the rows.
 */
const rowHeight = () => ROW_HEIGHT

/** The first page of groups or winners in full. */
export const GroupListModal = observer(function GroupListModal<Item>(props: GroupListModalProps<Item>) {
  const { title, listStore, renderRow, keyOf } = props
  return (
    <Window title={<Text style={styles.title}>{title}</Text>}>
      <View style={styles.list}>
        <List data={listStore.dataList} renderItem={renderRow} keyExtractor={keyOf} guessHeight={rowHeight} />
      </View>
    </Window>
  )
})

interface SpecificGroupModalProps {
  groupId: number
  onGroupPurchaseJoin: (groupId: number) => void
}

/** Who is in a group, and the button to join it. */
export const SpecificGroupModal = observer(function SpecificGroupModal(props: SpecificGroupModalProps) {
  const { groupId, onGroupPurchaseJoin } = props
  // The initialiser runs once per mounted window, so its store survives each redraw and is not
  // shared with another window.
  const [store] = useState(() => new SpecificGroupPurchaseInfoStore())
  // Returns the cancel function, which lets the same function serve as an effect with its cleanup
  // and as the countdown's callback.
  const load = () => runAfterInteractions(() => store.fetchData(groupId)).cancel
  // Runs on mounting only, so a new groupId alone would not load. The opener sets the group as the
  // key, which mounts a new window for each group.
  useEffect(load, [])
  // After a failed load the window draws nothing. This return must stay below the hooks, since
  // React needs them in the same order at each render.
  if (store.errorMsg) return null

  // Read during rendering, so that the observer follows each of these values.
  const { currentServerTime, groupPayEndTime, groupRemainNumber, groupMemberList } = store
  const drawTitle = (left: Duration) => (
    <Text style={[looks.label, looks.digits]}>
      仅剩<Text style={styles.red}>{groupRemainNumber}</Text>个名额，{timeLeftText(left)}后结束
    </Text>
  )
  // The countdown needs an end time after the server's clock. Before the first reply both are 0,
  // so there is none. With an end at 5000 it shows for a clock of 4000, and a reload that brings
  // 5000 removes it.
  return (
    <Window
      title={
        groupPayEndTime > currentServerTime && (
          <CountdownTimer endTime={groupPayEndTime} onInterval={drawTitle} onTimeEnd={load} />
        )
      }
    >
      {currentServerTime === 0 ? (
        <View style={styles.loading}>
          <LoadingIcon />
        </View>
      ) : (
        <ScrollView>
          <GroupMemberList groupMemberList={groupMemberList} groupRemainNumber={groupRemainNumber} />
        </ScrollView>
      )}
      <RedButton title="参与拼团" style={styles.join} onPress={() => onGroupPurchaseJoin(groupId)} />
    </Window>
  )
})

/**
 * The window is capped below the screen's height, and the list may shrink from its six rows to
 * fit. The close button's top centres a height of getPt(48) in the head. The loading area is one
 * avatar high plus an inset above and below.
 */
const styles = StyleSheet.create({
  window: {
    width: getPt(686),
    maxHeight: screen.height - getPt(160),
    borderRadius: getPt(24),
    overflow: 'hidden',
    backgroundColor: Colors.white
  },
  head: { alignItems: 'center', justifyContent: 'center', height: LINE_HEIGHT },
  title: { fontSize: FontSizes.f32, fontWeight: '500', color: Colors.text.titleGray },
  close: { top: (LINE_HEIGHT - getPt(48)) / 2, right: getPt(24) },
  list: { flexShrink: 1, height: 6 * ROW_HEIGHT },
  red: { color: Colors.priceRed },
  loading: { alignItems: 'center', justifyContent: 'center', height: AVATAR_SIDE + 2 * INSET },
  join: { alignSelf: 'center', width: getPt(200), height: getPt(60), marginVertical: INSET }
})
