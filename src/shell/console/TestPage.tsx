import { StyleSheet, Text, View } from '../../toolkit'
import { List } from '../../toolkit/List'

const warn = (number: number) => () => console.warn(number)

/** A scratch screen for developers: a list that tells on the console when it moves. */
export default function TestPage() {
  return (
    <View style={styles.page} onLayout={warn(4)}>
      <List
        data={[1, 2, 3, 4, 5, 6, 7, 8, 9, 19]}
        renderItem={() => <Text style={styles.item}>2</Text>}
        ListFooterComponent={<Text>100</Text>}
        onViewableItemsChanged={warn(1)}
        onScroll={warn(3)}
      />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 }, item: { height: 200, fontSize: 200, lineHeight: 200 } })
