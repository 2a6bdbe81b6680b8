/*
 * Shows the sample components of one family at a time, with a bar of tabs to change the family.
 * The address decides: a press only writes the hash, the hashchange listener turns it into state,
 * and an effect then loads that family's module. Going back in the browser's history therefore
 * changes the family too.
 */
import { type ComponentType, useEffect, useState } from 'react'
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from '../../src/toolkit'
import { screen } from '../../src/toolkit/screen'

/** Each sample shows a component in one state, under its caption. */
export type Samples = Record<string, ComponentType>

/**
 * Keyed by file path, such as ./bars.samples.tsx. A module is loaded when its function is called.
 */
export type SampleFiles = Record<string, () => Promise<{ default: Samples }>>

/**
 * Cuts both ends off, which needs the g flag: ./bars.samples.tsx becomes bars.
 */
const familyOf = (file: string) => file.replace(/^\.\/|\.samples\.tsx$/g, '')
/**
 * #kit/bars gives bars; #kit alone gives undefined, and useSamples then falls back to the first
 * family.
 */
const chosenFamily = () => location.hash.split('/')[1]

function useSamples(files: SampleFiles) {
  const families = Object.keys(files).map(familyOf)
  const [family = families[0], setFamily] = useState(chosenFamily)
  const [samples, setSamples] = useState<Samples>({})
  useEffect(() => {
    const follow = () => setFamily(chosenFamily())
    window.addEventListener('hashchange', follow)
    return () => window.removeEventListener('hashchange', follow)
  }, [])
  // A family without a file loads nothing, and the samples shown before remain. As files is a
  // dependency, a caller should pass the same object at every render, or the loader is called
  // again each time.
  useEffect(() => {
    files[`./${family}.samples.tsx`]?.().then((module) => setSamples(module.default))
  }, [files, family])
  return { families, family, samples }
}

/** Most components of the kit in their states, at the address #kit or #kit/family. */
export function Gallery({ files }: { files: SampleFiles }) {
  // The key of each sample joins family and caption, so samples with equal captions in two
  // families do not share their state.
  const { families, family, samples } = useSamples(files)
  return (
    <View style={styles.page}>
      <View style={styles.bar}>
        {families.map((one) => (
          <TouchableOpacity
            key={one}
            style={[styles.tab, one === family && styles.chosen]}
            onPress={() => {
              location.hash = `#kit/${one}`
            }}
          >
            <Text style={styles.label}>{one}</Text>
          </TouchableOpacity>
        ))}
      </View>
      <ScrollView style={styles.samples}>
        {Object.entries(samples).map(([caption, Sample]) => (
          <View key={`${family} ${caption}`} style={styles.sample}>
            <Text style={styles.caption}>{caption}</Text>
            <Sample />
          </View>
        ))}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: screen.statusBarHeight, backgroundColor: '#F6F7F8' },
  bar: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, padding: 8, backgroundColor: '#fff' },
  tab: { paddingHorizontal: 8, paddingVertical: 4, borderRadius: 4, backgroundColor: '#F0F2F7' },
  chosen: { backgroundColor: '#AFE6EA' },
  label: { fontSize: 12 },
  samples: { flex: 1 },
  sample: { marginBottom: 16 },
  caption: { paddingHorizontal: 12, paddingVertical: 6, fontSize: 11, color: '#999999' }
})
