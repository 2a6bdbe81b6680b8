/*
 * Draws the bar at the foot of the order page from a list of operations and reports each press by
 * the operation's type. The list is split by position: its end goes into the bar, the rest into a
 * bubble that opens over the page. Whether the bubble is open is the one piece of state kept here;
 * what an operation does is up to operate.
 */
import { useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import more from '../../sources/icons/more.svg'
import { Image, ModalWindow, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { OrderOperationButton } from '../core/OrderOperationButton'
import type { OperationType, OrderOperation } from '../core/orderOperations'
import { TriangleArrow } from './TriangleArrow'

interface OperationBarProps {
  /**
   * May be missing, as it is before an order is known; the bar then stands empty.
   */
  buttons?: OrderOperation[]
  operate: (type: OperationType) => void
  onMenuOpen: () => void
}

const IN_BAR = 3

/** The last three operations as buttons, and those before them in a menu. */
export function OperationBar({ buttons = [], operate, onMenuOpen }: OperationBarProps) {
  const [isMenuOpen, setMenuOpen] = useState(false)
  // With five operations the first two go into the menu and the last three into the bar. With two,
  // this slice is empty, so the menu button is left out, and slice(-3) still gives both to the
  // bar.
  const inMenu = buttons.slice(0, -IN_BAR)
  // Tells the page first, which reports the click, and then opens the bubble.
  const showMoreBtn = () => {
    onMenuOpen()
    setMenuOpen(true)
  }
  const hideMoreBtn = () => setMenuOpen(false)
  // Closes the menu before the operation starts, so that whatever the operation opens doesn't have
  // to share the screen with the menu's window.
  const choose = (type: OperationType) => {
    hideMoreBtn()
    operate(type)
  }
  // Inside the window the full-size press area comes before the bubble and so lies beneath it: a
  // press outside closes the menu, one on an entry reaches the entry. The type is the key in both
  // lists, so a type may occur once in each.
  return (
    <View style={styles.bar}>
      {inMenu.length > 0 && (
        <TouchableOpacity accessibilityLabel="更多" hitSlop={getPt(24)} style={styles.more} onPress={showMoreBtn}>
          <Image source={more} style={styles.moreIcon} />
        </TouchableOpacity>
      )}
      {buttons.slice(-IN_BAR).map(({ type, desc, highlight }) => (
        <OrderOperationButton key={type} {...{ desc, highlight }} onPress={() => operate(type)} />
      ))}
      <ModalWindow transparent visible={isMenuOpen} onRequestClose={hideMoreBtn}>
        <TouchableOpacity accessibilityLabel="关闭" style={StyleSheet.absoluteFill} onPress={hideMoreBtn} />
        <View style={styles.bubble}>
          {inMenu.map(({ type, desc }, place) => (
            <CenterTouchable
              key={type}
              role="button"
              style={[styles.entry, place > 0 && styles.divided]}
              onPress={() => choose(type)}
            >
              <Text style={styles.entryText}>{desc}</Text>
            </CenterTouchable>
          ))}
          <TriangleArrow direction="down" size={11} color={Colors.white} style={styles.tip} />
        </View>
      </ModalWindow>
    </View>
  )
}

/**
 * The bottom inset is added to the bar's height and again as its padding, so the buttons keep 112
 * design units above it. The bubble is raised by the same inset to stay in place over the bar, and
 * top 100% hangs the arrow from its lower edge.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: getPt(12),
    height: getPt(112) + screen.bottomInset,
    paddingHorizontal: getPt(24),
    paddingBottom: screen.bottomInset,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.divider.dividerGray,
    backgroundColor: Colors.white
  },
  more: { marginRight: 'auto' },
  moreIcon: { width: getPt(48), height: getPt(48) },
  bubble: {
    position: 'absolute',
    bottom: getPt(76) + screen.bottomInset,
    left: getPt(20),
    width: getPt(192),
    borderRadius: getPt(12),
    backgroundColor: Colors.white,
    boxShadow: `0 0 ${getPt(24)}px ${Colors.transparent20}`
  },
  entry: { height: getPt(82) },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Colors.divider.dividerGray },
  entryText: { fontSize: FontSizes.f26, color: Colors.text.titleGray },
  tip: { position: 'absolute', top: '100%', left: getPt(18) }
})
