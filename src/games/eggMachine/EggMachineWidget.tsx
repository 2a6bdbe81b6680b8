import { useState } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import type { RendererProps } from '../../layout/container/renderer'
import { StyleSheet } from '../../toolkit'
import { useFirstLoad } from '../../widgets/useReload'
import { IOSTip, LotteryGround } from '../lottery/LotteryGround'
import { useGrantedChances } from '../lottery/useGrantedChances'
import { useReloadOnShow } from '../reloads'
import { EggDraw } from './EggDraw'
import { EggMachine } from './EggMachine'
import { EggMachineStore } from './EggMachineStore'
import { GiftView } from './GiftView'

/**
 * An egg machine on its picture, over its prizes. The picture keeps the room for it during the first load. Later it takes
 * none unless its last load brought a campaign, but a draw that has begun goes on to the end of its prize.
 */
export function EggMachineWidget(props: RendererProps<'EGG_MACHINE'>) {
  const { lotteryId, layoutId, refreshFlag, bgImg, bgImgHeight } = props
  const [store] = useState(() => new EggMachineStore())
  const [draw] = useState(() => new EggDraw(store, layoutId))
  const [isWaiting, load] = useFirstLoad(() => store.fetchInitData(lotteryId))
  useGrantedChances(store)
  useReloadOnShow(load, refreshFlag)

  if (!store.initFlag && draw.stage === 'idle')
    return isWaiting ? <LotteryGround bgImg={bgImg} bgImgHeight={bgImgHeight} /> : null
  return (
    <LotteryGround bgImg={bgImg} bgImgHeight={bgImgHeight}>
      <EggMachine store={store} draw={draw} refreshFlag={refreshFlag} />
      <GiftView prizes={store.lotteryList} />
      <IOSTip style={styles.tip} />
    </LotteryGround>
  )
}

const styles = StyleSheet.create({ tip: { bottom: getPt(10), opacity: 0.5 } })
