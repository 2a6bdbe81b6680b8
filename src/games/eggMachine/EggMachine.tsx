/*
 * Lays out the machine and connects its controls to the draw and the store. Presses go to the
 * draw, whose stage comes back as the turning capsules, the pressed button and the result view.
 * The dialog is mounted here but opened by the draw through the ref it owns, so the draw can ask
 * its questions only while this view is on the page.
 */
import { observer } from 'mobx-react'
import { useEffect, useRef } from 'react'
import { getPt, Theme } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { StyleSheet, TouchableOpacity, View } from '../../toolkit'
import { openRecords } from '../lottery/jumps'
import { LotteryDialog } from '../lottery/LotteryDialog'
import { LotteryRuleModal } from '../lottery/LotteryRuleModal'
import { EggCapsuleView } from './EggCapsuleView'
import type { EggDraw } from './EggDraw'
import type { EggMachineStore } from './EggMachineStore'
import { EggParticipantLine } from './EggParticipantLine'
import { EggPressButton } from './EggPressButton'
import { EggResultModal } from './EggResultModal'

interface EggMachineProps {
  store: EggMachineStore
  draw: EggDraw
  refreshFlag?: number
}

/** The machine with its window and buttons, and what these open. */
export const EggMachine = observer(function EggMachine({ store, draw, refreshFlag }: EggMachineProps) {
  const rules = useRef<LotteryRuleModal>(null)
  // The effect does nothing but hand over its cleanup: when the view goes, or gets another draw,
  // the old draw is ended and its timer cleared. modalClosed can be passed bare because it is an
  // arrow function bound to its draw.
  useEffect(() => draw.modalClosed, [draw])

  const showRules = () => {
    rules.current?.show()
    draw.report(categoryConf.CLICK_RODIZEDEZ_GASHAPON_BUTTON_RULES)
  }
  const showRecords = () => {
    openRecords({ campaignId: store.defId, expandTheFirst: false })
    draw.report(categoryConf.CLICK_RODIZEDEZ_GASHAPON_BUTTON_RECORDS)
  }
  // The result view is mounted from the turning stage on, though it opens only at result. It stays
  // away during checking, when lotteryInfo may still hold the prize of the draw before.
  return (
    <View style={styles.machine}>
      <BaseImage source={pictures.eggMachine} resizeMode="stretch" style={styles.picture} />
      <EggParticipantLine store={store} refreshFlag={refreshFlag} onRulesPress={showRules} />
      <EggCapsuleView isTurning={draw.isShowing} />
      <EggPressButton
        look={store.lotteryBtnImg}
        restDes={store.restDes}
        pressed={draw.isShowing}
        onPress={draw.press}
      />
      <TouchableOpacity role="button" accessibilityLabel="中奖记录" style={styles.recordsPlace} onPress={showRecords}>
        <BaseImage source={pictures.eggRecordsButton} style={styles.records} />
      </TouchableOpacity>
      <LotteryDialog ref={draw.dialog} />
      <LotteryRuleModal ref={rules} ruleList={store.ruleStr} />
      {draw.isShowing && store.lotteryInfo && (
        <EggResultModal
          lotteryInfo={store.lotteryInfo}
          isOpening={draw.stage === 'result'}
          onCopy={draw.copyCode}
          onAction={draw.followPrize}
          onClose={draw.closeResult}
        />
      )}
    </View>
  )
})

/**
 * Shared by the box and its background, so that the stretched picture covers exactly the area in
 * which the other parts are placed.
 */
const MACHINE = { width: Theme.devices.width, height: getPt(1032) }

const styles = StyleSheet.create({
  machine: { ...MACHINE, alignItems: 'center', marginTop: getPt(76) },
  picture: { ...MACHINE, position: 'absolute' },
  recordsPlace: { position: 'absolute', bottom: getPt(69), left: getPt(108) },
  records: { width: getPt(208), height: getPt(64) }
})
