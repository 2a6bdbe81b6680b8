import { useEffect, useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { Theme } from '../../foundation/theme/Theme'
import type { TagBarItem } from '../../layout/model/viewModels'
import { pictures } from '../../settings'
import { CatogoryEntry, NewStatisticsEvent, statisticsReporter } from '../../shell/statistics/statisticsReporter'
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

export interface TagBarPopupProps {
  itemList: TagBarItem[]
  current: number
  /** For the statistics. */
  layoutId?: number
  onItemPress: (index: number) => void
  onClose: () => void
}

/** How the popup was closed, as the statistics tell it. */
const closedBy = { tag: 1, button: 2, backdrop: 3 } as const

/** All tags of a bar at once, on a panel that drops from the top of the screen. */
export function TagBarPopup({ itemList, current, layoutId, onItemPress, onClose }: TagBarPopupProps) {
  const [opening] = useState(() => new Animated.Value(0))
  const report = (category: string, action: string, value?: object) =>
    statisticsReporter.report(new NewStatisticsEvent(category, action, null, { featurepage_id: layoutId, ...value }))

  useEffect(() => {
    report(CatogoryEntry.CLICK_NAV_LABEL_MORE, 'click')
    Animated.timing(opening, { toValue: 1, duration: 200, easing: Easing.out(Easing.ease) }).start()
    report(CatogoryEntry.POP_NAV_LABEL_MORE, 'pop')
  }, [])

  const hide = (loc: number) => {
    onClose()
    report(CatogoryEntry.CLOSE__NAV_LABEL_MORE, 'close', { loc })
  }
  const translateY = opening.interpolate({ inputRange: [0, 1], outputRange: [Theme.getUIPt(-200), 0] })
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

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: Colors.transparent60 },
  panel: {
    maxHeight: '80%',
    paddingTop: NavBarStyles.General.StatusBarHeight + Theme.getUIPt(32),
    borderBottomLeftRadius: Theme.getUIPt(32),
    borderBottomRightRadius: Theme.getUIPt(32),
    backgroundColor: Colors.white
  },
  scroller: { flexGrow: 0 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingLeft: Theme.getUIPt(32) },
  tag: {
    alignItems: 'center',
    justifyContent: 'center',
    width: Theme.getUIPt(210),
    height: Theme.getUIPt(68),
    marginRight: Theme.getUIPt(20),
    marginBottom: Theme.getUIPt(28),
    paddingHorizontal: Theme.getUIPt(12),
    borderWidth: 1,
    borderColor: Colors.divider.dividerGray,
    borderRadius: Theme.getUIPt(12)
  },
  chosen: { borderColor: Colors.color_28BECA },
  title: { fontSize: FontSizes.f26, color: Colors.text.titleGray },
  chosenTitle: { color: Colors.color_28BECA },
  close: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: Theme.getUIPt(60),
    height: Theme.getUIPt(60),
    marginTop: Theme.getUIPt(-20)
  },
  closeIcon: { width: Theme.getUIPt(28), height: Theme.getUIPt(28) }
})
