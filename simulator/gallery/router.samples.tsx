/*
 * Runs a real `SceneRouter` inside a box, with a sample page that can open further copies of
 * itself. Buttons on the page go through `NavigationHelper`, which reaches the router that `hold`
 * stored there, so the router must be mounted before a press can work. The depth is carried in the
 * params, which makes the pages tell themselves apart by title and colour.
 */
import { Colors } from '../../src/foundation/theme/Colors'
import { NavigationBar } from '../../src/kit/bars/NavigationBar'
import { BasePage } from '../../src/shell/page/BasePage'
import { defineScene } from '../../src/shell/page/defineScene'
import { NavigationHelper } from '../../src/shell/router/NavigationHelper'
import { SceneRouter } from '../../src/shell/router/SceneRouter'
import type { SceneEntry, SceneKey } from '../../src/shell/router/sceneTable'
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from '../../src/toolkit'
import type { Samples } from './Gallery'

/** A page that is long, so that one sees whether it keeps its place while it is covered. */
class SamplePage extends BasePage<{ depth?: number }> {
  override renderPageContent() {
    // A page without a depth counts as the first; the button that resets passes none. The depth
    // also sets the hue at 70 degrees a step: depth 1 gives 70, depth 2 gives 140, and CSS wraps
    // values beyond 360. Even lines have a lightness of 80%, odd ones 88%.
    const { depth = 1 } = this.props
    const next = { depth: depth + 1 }
    // Returns a press handler, so the params are fixed at render time and nothing opens before the
    // press.
    const open = (params: object) => () => NavigationHelper.open<SceneKey>('DetailsPage', params)
    return (
      <View style={styles.page}>
        <NavigationBar title={`第${depth}页`} onLeftPress={() => NavigationHelper.pop(undefined, () => {})} />
        <View style={styles.row}>
          <TouchableOpacity onPress={open(next)}>
            <Text style={styles.button}>打开</Text>
          </TouchableOpacity>
          <TouchableOpacity onPress={open({ ...next, type: 'replace' })}>
            <Text style={styles.button}>替换</Text>
          </TouchableOpacity>
          <TouchableOpacity onPress={open({ type: 'reset' })}>
            <Text style={styles.button}>重来</Text>
          </TouchableOpacity>
        </View>
        <ScrollView>
          {Array.from({ length: 30 }, (_, line) => (
            <Text
              key={line}
              style={[styles.line, { backgroundColor: `hsl(${depth * 70} 50% ${80 + (line % 2) * 8}%)` }]}
            >
              {line + 1}
            </Text>
          ))}
        </ScrollView>
      </View>
    )
  }
}

const page = defineScene(SamplePage)
/**
 * `load` resolves to an object with a `default`, the shape that a dynamic `import()` gives. Both
 * scenes share the one page, and differ in their key.
 */
const sceneOf = (key: SceneKey): SceneEntry => ({ key, load: async () => ({ default: page }), params: {} })
const scenes = [sceneOf('HomePage'), sceneOf('DetailsPage')]

// The start-up would install it.
globalThis.hideGlobalLoading ??= () => {}

/**
 * React calls a ref callback with the instance on mounting and with null on unmounting, so the
 * helper does not keep a router that is gone. Being defined outside the component, the callback
 * keeps its identity, and a new render does not detach and attach the router again.
 */
const hold = (router: SceneRouter | null) => {
  NavigationHelper.router = router ?? undefined
}

/**
 * The hooks let everything through: no scene is refused, and `beforeOpening` agrees each time.
 */
const Stack = () => (
  <View style={styles.screen}>
    <SceneRouter
      ref={hold}
      scenes={scenes}
      isRefused={async () => false}
      beforeOpening={() => true}
      onStateChange={() => {}}
      onSwipeBackChange={() => {}}
    />
  </View>
)

export default { 'Screens over each other': Stack } satisfies Samples

const styles = StyleSheet.create({
  screen: { height: 560 },
  page: { flex: 1, backgroundColor: '#fff' },
  row: { flexDirection: 'row', gap: 12, padding: 12 },
  button: { padding: 8, borderRadius: 4, color: '#fff', backgroundColor: Colors.brand },
  line: { padding: 12 }
})
