import { useRef } from 'react'
import { MyMessageDialog } from '../../src/kit/modal/MyMessageDialog'
import { StyleSheet, Text, TouchableOpacity, View } from '../../src/toolkit'
import type { Samples } from './Gallery'

function Opener({ name, onPress }: { name: string; onPress: () => void }) {
  return (
    <TouchableOpacity style={styles.opener} onPress={onPress}>
      <Text style={styles.name}>{name}</Text>
    </TouchableOpacity>
  )
}

export default {
  MyMessageDialog: () => {
    const dialog = useRef<MyMessageDialog>(null)
    return (
      <View>
        <Opener name="一句话" onPress={() => dialog.current?.show(undefined, '确定要删除这 3 件商品吗？')} />
        <MyMessageDialog ref={dialog} />
      </View>
    )
  }
} satisfies Samples

const styles = StyleSheet.create({
  opener: { margin: 8, padding: 12, borderRadius: 6, backgroundColor: '#fff' },
  name: { color: '#2C2C2C' }
})
