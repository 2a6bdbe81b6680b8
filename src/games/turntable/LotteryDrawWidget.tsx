import { useRef, useState } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import type { RendererProps } from '../../layout/container/renderer'
import { StyleSheet } from '../../toolkit'
import { IOSTip, LotteryGround } from '../lottery/LotteryGround'
import { useGrantedChances } from '../lottery/useGrantedChances'
import { useReloadOnReturn } from '../reloads'
import { LotteryWheel } from './LotteryWheel'
import { Turntable } from './Turntable'
import { WidgetLotteryDrawStore } from './WidgetLotteryDrawStore'

/** A turntable on its picture. It takes no room until its campaign is there. */
export function LotteryDrawWidget(props: RendererProps<'LOTTERY_DRAW'>) {
  const { lotteryId, layoutId, bgImg, bgImgHeight } = props
  const [store] = useState(() => new WidgetLotteryDrawStore())
  const turntable = useRef<Turntable>(null)
  useGrantedChances(store)
  useReloadOnReturn(() => {
    store.getInitData(lotteryId, layoutId)
    turntable.current?.barrage.current?.getBarrageList()
  }, props)

  if (!LotteryWheel.validItems(store.prizeList)) return null
  return (
    <LotteryGround bgImg={bgImg} bgImgHeight={bgImgHeight}>
      <Turntable ref={turntable} store={store} lotteryId={lotteryId} layoutId={layoutId} />
      <IOSTip style={styles.tip} />
    </LotteryGround>
  )
}

const styles = StyleSheet.create({ tip: { bottom: getPt(32), opacity: 0.7 } })
