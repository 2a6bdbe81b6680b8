/*
 * Draws a hunt's product list inside a page layout, together with the confirm dialog, the result
 * modal and the invite modal. One HuntFlow per mounted widget holds the store, the dialogs' refs
 * and the press handlers, and the component only hands these on to the views. Each reload first
 * tells the flow where the widget sits and then fetches the list for the cluster.
 */
import { observer } from 'mobx-react'
import { useState } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import type { RendererProps } from '../../layout/container/renderer'
import { PageLifeEnums } from '../../shell/page/PageLifeComponent'
import { usePageStep } from '../../shell/usePageStep'
import { StyleSheet, View } from '../../toolkit'
import { useReloadOnShow } from '../reloads'
import { HuntFlow } from './HuntFlow'
import { LancoinLotteryConfirmDialog } from './LancoinLotteryConfirmDialog'
import { LancoinLotteryInviteModal } from './LancoinLotteryInviteModal'
import { LancoinLotteryListView } from './LancoinLotteryListView'
import { LancoinLotteryResultModal } from './LancoinLotteryResultModal'

type Props = Partial<RendererProps<'LANCOIN_LOTTERY'>>

function useHuntFlow({ clusterId, layoutId, module_name, refreshFlag }: Props) {
  // The initializer runs once per mount. A flow made on each render would lose the loaded list and
  // the refs to which the dialogs are attached.
  const [flow] = useState(() => new HuntFlow())
  useReloadOnShow(() => {
    flow.place = { module_name, featurepage_id: layoutId }
    return flow.store.fetchLancoinLotteryListData(clusterId)
  }, refreshFlag)
  usePageStep(PageLifeEnums.ON_LATER_SHOW, flow.reminder.finishAfterSettings)
  return flow
}

/** The treasure hunt: products for which coins buy a code in a draw. */
export const LancoinLotteryWidget = observer(function LancoinLotteryWidget(props: Props) {
  const flow = useHuntFlow(props)
  const { store, detail } = flow
  // The dialogs are mounted even while the list is empty, because the flow reaches them through
  // refs.
  return (
    <View style={styles.frame}>
      {props.componentsBgImg ? (
        <BaseImage source={props.componentsBgImg} resizeMode="contain" style={styles.ground} />
      ) : null}
      {store.lancoinLotteryList.length > 0 && (
        <LancoinLotteryListView
          key={props.lancoinLotteryKey}
          hunt={store}
          look={props}
          onClickBtn={flow.toastConfirm}
          onInvite={flow.handleInvitePopup}
          onPressHeader={flow.onPressHeader}
          onPressWraningBar={flow.onPressWraningBar}
        />
      )}
      <LancoinLotteryConfirmDialog
        ref={flow.confirmDialog}
        detail={detail}
        buttons={detail?.getButtonDesc.map((title) => ({ title }))}
        onPress={flow.answer}
      />
      <LancoinLotteryResultModal ref={flow.joining.resultModal} contentPosition="center" />
      <LancoinLotteryInviteModal ref={flow.inviteModal} contentPosition="center" />
    </View>
  )
})

const WIDTH = getPt(750)

/**
 * The picture's negative right margin cancels its width in the row, 750 - 750 = 0, so the list
 * starts at the same left edge.
 */
const styles = StyleSheet.create({
  // The list lies over the picture, and the frame is as high as the higher of the two.
  frame: { flexDirection: 'row', alignItems: 'flex-start', width: WIDTH },
  ground: { width: WIDTH, marginRight: -WIDTH }
})
