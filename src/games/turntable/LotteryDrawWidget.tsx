/*
 * Joins the store, the loading and the turntable of one lottery widget. The first load and each
 * return to the page go through the same load, and a return also refreshes the passing winners.
 */
import { useRef, useState } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import type { RendererProps } from '../../layout/container/renderer'
import { StyleSheet } from '../../toolkit'
import { useFirstLoad } from '../../widgets/useReload'
import { IOSTip, LotteryGround } from '../lottery/LotteryGround'
import { useGrantedChances } from '../lottery/useGrantedChances'
import { useReloadOnReturn } from '../reloads'
import { LotteryWheel } from './LotteryWheel'
import { Turntable } from './Turntable'
import { WidgetLotteryDrawStore } from './WidgetLotteryDrawStore'

/** A turntable on its picture, which keeps the room for it while its campaign loads. Without a campaign it takes none. */
export function LotteryDrawWidget(props: RendererProps<'LOTTERY_DRAW'>) {
  const { lotteryId, layoutId, bgImg, bgImgHeight } = props
  // The initializer runs once, so the store outlives the turntable, which may come and go with the
  // prizes.
  const [store] = useState(() => new WidgetLotteryDrawStore())
  const [isWaiting, load] = useFirstLoad(() => store.getInitData(lotteryId, layoutId))
  const turntable = useRef<Turntable>(null)
  useGrantedChances(store)
  useReloadOnReturn(() => {
    turntable.current?.barrage.current?.getBarrageList()
    return load()
  }, props)

  const ground = { bgImg, bgImgHeight }
  // Fewer than two prizes count as no campaign. During a later load the turntable stays as long as
  // the store keeps its prizes.
  if (!LotteryWheel.validItems(store.prizeList)) return isWaiting ? <LotteryGround {...ground} /> : null
  return (
    <LotteryGround {...ground}>
      <Turntable ref={turntable} store={store} lotteryId={lotteryId} layoutId={layoutId} />
      <IOSTip style={styles.tip} />
    </LotteryGround>
  )
}

const styles = StyleSheet.create({ tip: { bottom: getPt(32), opacity: 0.7 } })
