/*
 * Samples of the basic building blocks: text, images, a gradient and the two text fields. All but
 * the form field are without state.
 */
import { useState } from 'react'
import { Colors } from '../../src/foundation/theme/Colors'
import { ClearableTextField } from '../../src/kit/controls/ClearableTextField'
import { Image, StyleSheet, Text, View } from '../../src/toolkit'
import { Gradient } from '../../src/toolkit/Gradient'
import { TextInput } from '../../src/toolkit/TextInput'
import type { Samples } from './Gallery'

const picture = '/services/pictures/portrait-10001.svg'

/**
 * The field shows the value it is given, so the text must be kept here and handed back on every
 * change.
 */
function FormField() {
  const [text, setText] = useState('林晓雨')
  return (
    <View style={styles.box}>
      <ClearableTextField value={text} onChangeText={setText} maxLength={10} placeholder="收货人姓名" />
    </View>
  )
}

/**
 * Each entry is a function, which also lets it use styles, a constant that gets its value only
 * further down.
 */
export default {
  Text: () => <Text style={styles.box}>智能冰箱 550L 十字对开门 ¥5,999.00</Text>,
  'Image, plain and tinted': () => (
    <View style={[styles.box, styles.row]}>
      <Image source={picture} style={styles.picture} />
      <Image source={picture} style={[styles.picture, { tintColor: Colors.brand }]} />
    </View>
  ),
  // Start and end are fractions of the box, so (0, 0) to (1, 0) runs from left to right.
  Gradient: () => (
    <Gradient colors={[Colors.brand, '#8fd3d9']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.band} />
  ),
  // Given no value, so the input keeps its own text.
  TextInput: () => <TextInput style={styles.box} placeholder="搜索商品" />,
  ClearableTextField: FormField
} satisfies Samples

const styles = StyleSheet.create({
  box: { padding: 12, backgroundColor: '#fff' },
  row: { flexDirection: 'row', gap: 12 },
  picture: { width: 64, height: 64 },
  band: { height: 40 }
})
