/*
 * Shows a bar of tabs and, below it, the content of the chosen one: numbered texts or a column of
 * pictures. The choice is kept here as an index into the list without its empty entries. The
 * caller hears of each press through `tabPress`, but can't set the choice itself.
 */
import { useState } from 'react'
import { productDescContentType } from '../../foundation/enums/ProductEnums'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import type { DescriptionTab } from '../records'
import { SectionCard } from './SectionCard'

interface ProductDescContentProps {
  /**
   * Null and undefined entries are dropped before counting, so `tabPress` may get another index
   * than the entry has here: in [null, a, b] a press on b gives 1, not 2.
   */
  list?: readonly (DescriptionTab | null | undefined)[] | null
  tabPress?: (index: number) => void
}

function TabContent({ tab: { contentType, list, imgs } }: { tab: DescriptionTab }) {
  // Only a TEXT tab that has a list is numbered. A TEXT tab without one falls back to its
  // pictures, and with neither nothing is drawn.
  if (!list || contentType !== productDescContentType.TEXT) {
    // The index is part of the key because the same address may occur twice in one description.
    return imgs?.map((address, index) => (
      <BaseImage key={`${index} ${address}`} source={address} style={styles.picture} />
    ))
  }
  return (
    <View style={styles.texts}>
      {list.map((text, index) => (
        <Text key={`${index} ${text}`} style={styles.text}>
          {index + 1}、{text}
        </Text>
      ))}
    </View>
  )
}

/** The long description of a product, in tabs. */
export function ProductDescContent({ list, tabPress }: ProductDescContentProps) {
  // Stands above the early return, since React needs the same hooks in every render, also while
  // the list is still empty.
  const [currentIndex, setCurrentIndex] = useState(0)
  const tabs = Array.isArray(list) ? list.filter((tab) => tab != null) : []
  if (tabs.length === 0) return null
  // Undefined when a new list is shorter than the kept index, which is why the content below is
  // guarded.
  const current = tabs[currentIndex]
  // A press on the tab already chosen changes nothing here, but `tabPress` is still told.
  const choose = (index: number) => {
    setCurrentIndex(index)
    tabPress?.(index)
  }
  return (
    <SectionCard>
      <View role="tablist" style={styles.bar}>
        {tabs.map((tab, index) => (
          <TouchableOpacity
            key={`${tab.albumnId} ${tab.tabName}`}
            role="tab"
            aria-selected={tab === current}
            style={styles.tab}
            onPress={() => choose(index)}
          >
            <Text numberOfLines={1} style={[styles.name, tab === current && styles.chosenName]}>
              {tab.tabName}
            </Text>
            {tab === current && <View style={styles.mark} />}
          </TouchableOpacity>
        ))}
      </View>
      {current && <TabContent tab={current} />}
    </SectionCard>
  )
}

/**
 * `mark` is laid over its tab, so a name doesn't move when the choice changes.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: getPt(104) },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: getPt(28), color: Colors.text.tipsGray },
  chosenName: { fontWeight: 'bold', color: Colors.text.titleGray },
  mark: {
    position: 'absolute',
    bottom: getPt(16),
    width: getPt(36),
    height: getPt(6),
    borderRadius: getPt(3),
    backgroundColor: Colors.brand
  },
  picture: { width: screen.width },
  texts: { gap: getPt(48), padding: getPt(32), paddingBottom: getPt(48) },
  text: { fontSize: getPt(26), lineHeight: getPt(42), color: Colors.text.contentGray }
})
