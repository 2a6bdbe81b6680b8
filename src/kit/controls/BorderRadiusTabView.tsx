import { Children, isValidElement, type ReactNode, useState } from 'react'
import { platformDetector } from '../../foundation/bridge/platformDetector'
import { Colors } from '../../foundation/theme/Colors'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'

interface BorderRadiusTabViewProps {
  /** Called for every press, also on the current tab. */
  onChangeTab?: (index: number) => void
  /** One page for each tab, labelled by its property `tabLabel`. */
  children?: ReactNode
}

/** A panel with rounded shoulders that shows one of its pages. */
export function BorderRadiusTabView({ onChangeTab, children }: BorderRadiusTabViewProps) {
  const pages = Children.toArray(children).filter(isValidElement<{ tabLabel?: string }>)
  const [count] = useState(pages.length)
  const [current, setCurrent] = useState(0)
  const press = (index: number) => {
    onChangeTab?.(index)
    setCurrent(index)
  }
  return (
    <View style={styles.panel}>
      <View role="tablist" style={styles.bar}>
        {pages.map(({ key, props: { tabLabel } }, index) => (
          <TouchableOpacity
            key={key}
            role="tab"
            aria-selected={index === current}
            style={[styles.tab, { width: screen.width / count }]}
            onPress={() => press(index)}
          >
            <Text style={[styles.label, index === current && styles.currentLabel]}>{tabLabel}</Text>
            {index === current && <View style={[styles.underline, { width: UNDERLINES_WIDTH / count }]} />}
          </TouchableOpacity>
        ))}
      </View>
      {pages[current]}
    </View>
  )
}

/** Shared among the tabs. */
const UNDERLINES_WIDTH = (screen.width * 192) / 375

/** A tall iPhone's bars take 138 points of the height that this panel was designed for. */
const usableHeight = screen.height - (platformDetector.isIphoneX ? 138 : 0)
const heightOf = (units: number) => (usableHeight * units) / 667

const styles = StyleSheet.create({
  panel: {
    width: screen.width,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    overflow: 'hidden',
    backgroundColor: Colors.white
  },
  bar: {
    flexDirection: 'row',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.color_EEEEEE
  },
  tab: { alignItems: 'center', justifyContent: 'center', height: heightOf(56) },
  label: { fontSize: 16, color: '#AEAEAE' },
  currentLabel: { fontSize: 18, fontWeight: '500', color: '#3D3D3D' },
  underline: { position: 'absolute', bottom: 0, height: heightOf(2), borderRadius: 3, backgroundColor: '#19D4D0' }
})
