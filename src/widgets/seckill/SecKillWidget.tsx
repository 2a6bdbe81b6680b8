/*
 * Loads the details of the configured campaigns and shows them as rows below an optional header
 * picture. Blocks as high as a row's picture hold the place during the first load. Answers come
 * back through `show`, which lays the configured content over them before they reach the state.
 */
import { useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import type { RendererProps } from '../../layout/container/renderer'
import { StyleSheet, View } from '../../toolkit'
import { useFirstLoad, useReload } from '../useReload'
import { PICTURE_SIZE, SecKillItem } from './SecKillItem'
import { SecKillWidgetStore } from './SecKillWidgetStore'
import { type SecKillDefDetail, WidgetHandlerSecKill } from './WidgetHandlerSecKill'

/** The configured seckill campaigns, one below the other. */
export function SecKillWidget(props: Partial<RendererProps<'SEC_KILL'>>) {
  const { itemList = [], contentObj = {}, headerImage, onItemPress, onMorePress } = props
  // Made once per mounted widget. A new store at each render would have a new guard, and an older
  // answer could then replace a newer one.
  const [store] = useState(() => new SecKillWidgetStore())
  const [list, setList] = useState<SecKillDefDetail[]>([])
  const show = (details: SecKillDefDetail[]) => setList(WidgetHandlerSecKill.getNewList(contentObj, details))
  // An empty configuration sends no request.
  const [isWaiting, load] = useFirstLoad(() => itemList.length && store.getDefDetails(itemList, show))
  useReload(load, props.refreshFlag)
  // During the first wait the configured ids decide, afterwards the loaded rows. With neither, the
  // header goes too.
  if (!(isWaiting ? itemList : list).length) return null
  return (
    <View style={styles.block}>
      {headerImage ? (
        <PressArea accessibilityLabel="更多" onPress={onMorePress}>
          <BaseImage source={headerImage} style={styles.header} />
        </PressArea>
      ) : null}
      <View style={styles.items}>
        {isWaiting
          ? itemList.map((id) => <View key={id} style={styles.awaited} />)
          : list.map((item, index) => <SecKillItem key={index} item={item} onItemPress={onItemPress} />)}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { overflow: 'hidden', borderRadius: getPt(12), backgroundColor: Colors.white },
  header: { width: getPt(710) },
  items: { rowGap: getPt(20), padding: getPt(20) },
  awaited: { height: PICTURE_SIZE, borderRadius: getPt(12), backgroundColor: Colors.background }
})
