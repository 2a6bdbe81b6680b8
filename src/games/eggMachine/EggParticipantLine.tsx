/*
 * Rolls the participants past one at a time, beside a button for the rules. The list is requested
 * through the reload hook and stored by the store, and as an observer the view redraws when the
 * store replaces it. The store keeps the old array when the new lines are equal, so an unchanged
 * reply causes no redraw here.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { Pager } from '../../toolkit/Pager'
import { useReloadOnShow } from '../reloads'
import type { EggMachineStore } from './EggMachineStore'

interface EggParticipantLineProps {
  store: EggMachineStore
  refreshFlag?: number
  onRulesPress: () => void
}

/**
 * How long a line stays before the pager moves on, in milliseconds.
 */
const LINE_TIME = 2000

/** Who else takes part, one after the other, and the way to the rules. */
export const EggParticipantLine = observer(function EggParticipantLine(props: EggParticipantLineProps) {
  const { store, refreshFlag, onRulesPress } = props
  useReloadOnShow(() => store.getParticipationList(), refreshFlag)
  // Swiping is off, so the lines move by autoplay alone. The index is part of each key because the
  // same key may come twice in one list. An empty img falls back to the standard avatar, just as a
  // missing one does.
  return (
    <View style={styles.row}>
      <Pager vertical loop autoplay={LINE_TIME} scrollEnabled={false} style={styles.lines}>
        {store.participationList.map(({ key, img, des }, index) => (
          <View key={`${index}-${key}`} style={styles.line}>
            <BaseImage source={img || pictures.winnerAvatar} resizeMode="cover" style={styles.head} />
            <Text numberOfLines={1} style={styles.text}>
              {des}
            </Text>
          </View>
        ))}
      </Pager>
      <TouchableOpacity role="button" accessibilityLabel="活动规则" hitSlop={getPt(20)} onPress={onRulesPress}>
        <BaseImage source={pictures.eggRulesButton} style={styles.rules} />
      </TouchableOpacity>
    </View>
  )
})

/**
 * The pager, a line and the avatar share this height, so exactly one line fills the window. Half
 * of it as the radius makes the avatar round.
 */
const HEIGHT = getPt(49)

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    top: getPt(252),
    left: getPt(100),
    right: getPt(100),
    flexDirection: 'row',
    gap: getPt(12)
  },
  lines: { flex: 1, height: HEIGHT },
  line: { flexDirection: 'row', alignItems: 'center', height: HEIGHT },
  head: { width: HEIGHT, height: HEIGHT, borderRadius: HEIGHT / 2 },
  text: { flex: 1, marginLeft: getPt(14), fontSize: FontSizes.f24, color: Colors.white },
  rules: { width: getPt(96), height: getPt(48) }
})
