/*
 * Shows the tags of a bar as a wrapped grid in a modal window, on a panel that slides in over a
 * dimmed backdrop. It exists only while it is open: mounting starts the slide and reports the
 * opening, and each way of closing runs through one function that tells the owner and reports how
 * it happened. The choice itself stays with the owner, which gets the index of the pressed tag.
 */
import { useEffect, useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import type { TagBarItem } from '../../layout/model/viewModels'
import { pictures } from '../../settings'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportEvent } from '../../shell/statistics/statisticsReporter'
import {
  Animated,
  Easing,
  Image,
  ModalWindow,
  ScrollView,
  StyleSheet,
  Text,
  TouchableOpacity,
  TouchableWithoutFeedback
} from '../../toolkit'

interface TagBarPopupProps {
  itemList: TagBarItem[]
  /**
   * Index into itemList of the tag to be marked as chosen.
   */
  current: number
  /** For the statistics. */
  layoutId?: number
  onItemPress: (index: number) => void
  /**
   * The owner has to take the popup away in answer; nothing here hides it.
   */
  onClose: () => void
}

/** How the popup was closed, as the statistics tell it. */
const closedBy = { tag: 1, button: 2, backdrop: 3 } as const

/** All tags of a bar at once, on a panel that drops from the top of the screen. */
export function TagBarPopup({ itemList, current, layoutId, onItemPress, onClose }: TagBarPopupProps) {
  // Kept in state so that a redraw goes on with the same value and does not restart the slide.
  const [opening] = useState(() => new Animated.Value(0))
  const report = (category: string, action: string, value?: object) =>
    reportEvent(category, action, { featurepage_id: layoutId, ...value })

  // The empty dependency list ties this to mounting, so redraws while the popup is open report
  // nothing more.
  useEffect(() => {
    report(categoryConf.CLICK_NAV_LABEL_MORE, 'click')
    Animated.timing(opening, { toValue: 1, duration: 200, easing: Easing.out(Easing.ease) }).start()
    report(categoryConf.POP_NAV_LABEL_MORE, 'pop')
  }, [])

  // The loc value is one of the closedBy numbers. A close request of the window itself, such as
  // the back button on Android, is counted like a press on the backdrop.
  const hide = (loc: number) => {
    onClose()
    report(categoryConf.CLOSE__NAV_LABEL_MORE, 'close', { loc })
  }
  // Turns the progress into an offset: at 0 the panel sits 200 units too high, at 0.5 it is 100
  // units up, and at 1 it is in place.
  const translateY = opening.interpolate({ inputRange: [0, 1], outputRange: [getPt(-200), 0] })
  return (
    <ModalWindow transparent onRequestClose={() => hide(closedBy.backdrop)}>
      <TouchableWithoutFeedback tabIndex={-1} style={styles.backdrop} onPress={() => hide(closedBy.backdrop)} />
      <Animated.View style={[styles.panel, { transform: [{ translateY }] }]}>
        <ScrollView role="tablist" style={styles.scroller} contentContainerStyle={styles.grid}>
          {itemList.map(({ key, title }, index) => (
            <TouchableOpacity
              key={key}
              role="tab"
              aria-selected={index === current}
              style={[styles.tag, index === current && styles.chosen]}
              onPress={() => {
                // The index is handed over first, while the popup is still there, and the current
                // tag is passed on like the others: the owner decides what pressing it again
                // means.
                onItemPress(index)
                hide(closedBy.tag)
              }}
            >
              <Text numberOfLines={1} style={[styles.title, index === current && styles.chosenTitle]}>
                {title}
              </Text>
            </TouchableOpacity>
          ))}
        </ScrollView>
        <TouchableOpacity accessibilityLabel="收起" style={styles.close} onPress={() => hide(closedBy.button)}>
          <Image source={pictures.tagsClose} style={styles.closeIcon} />
        </TouchableOpacity>
      </Animated.View>
    </ModalWindow>
  )
}

/**
 * The panel stops at 80% of the height, so some backdrop is left to press, and longer lists scroll
 * inside it. The close button moves up 20 units into the 28 below the last row of tags, which
 * leaves a gap of 8.
 */
const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: Colors.transparent60 },
  panel: {
    maxHeight: '80%',
    paddingTop: NavBarStyles.General.StatusBarHeight + getPt(32),
    borderBottomLeftRadius: getPt(32),
    borderBottomRightRadius: getPt(32),
    backgroundColor: Colors.white
  },
  scroller: { flexGrow: 0 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingLeft: getPt(32) },
  tag: {
    alignItems: 'center',
    justifyContent: 'center',
    width: getPt(210),
    height: getPt(68),
    marginRight: getPt(20),
    marginBottom: getPt(28),
    paddingHorizontal: getPt(12),
    borderWidth: 1,
    borderColor: Colors.divider.dividerGray,
    borderRadius: getPt(12)
  },
  chosen: { borderColor: Colors.brand },
  title: { fontSize: FontSizes.f26, color: Colors.text.titleGray },
  chosenTitle: { color: Colors.brand },
  close: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: getPt(60),
    height: getPt(60),
    marginTop: getPt(-20)
  },
  closeIcon: { width: getPt(28), height: getPt(28) }
})
