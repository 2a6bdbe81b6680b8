/*
 * Lists the requests held in the shared request log and lets a developer open an entry, copy one
 * of its parts by a long press, and empty the log. The page takes its entries from the log once,
 * when it is created, and renders from its own state after that. Open sections are remembered by
 * their position in the list, which works because the entries are never reordered or added to
 * while the page lives, only cleared together.
 */
import { EventNames } from '../../foundation/bridge/EventNames'
import { consoleLogInfos, RequestLog, type RequestLogRecord } from '../../foundation/net/RequestLog'
import { StorageUtilKeys } from '../../foundation/storage/storageKeys'
import { getPt, Theme } from '../../foundation/theme/Theme'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { deviceEvents } from '../../toolkit/events'
import { clipboard } from '../../toolkit/system'
import { Toast } from '../overlay/Toast'
import { BasePage } from '../page/BasePage'
import { defineScene } from '../page/defineScene'

const ConsoleSuspensionConfig = {
  ToggleSuspension: EventNames.TOGGLE_SUSPENSION,
  LocateStorage: { isShow: StorageUtilKeys.SUSPENSION_IS_SHOW }
}

type LogEntry = ReturnType<RequestLogRecord['toJson']>

const BREAK = '\n\r'

/**
 * `JSON.stringify(undefined)` gives undefined and no text, so a missing value, such as the headers
 * of an entry without a response, is turned into `null` first.
 */
const jsonText = (value: unknown) => JSON.stringify(value ?? null)

/**
 * A JSON body is shown compactly. Whatever doesn't parse is shown as it stands, so plain text
 * stays readable and a missing body reads `undefined`.
 */
function bodyText(body: unknown) {
  try {
    return JSON.stringify(JSON.parse(String(body)))
  } catch {
    return String(body)
  }
}

/**
 * The keys serve as labels on the screen and as names in the copy message, and their order is the
 * order of the parts.
 */
const partsOf = ({ url, params, requestBody, response, error }: LogEntry) => ({
  请求url: String(url),
  请求header: jsonText(params),
  请求体: bodyText(requestBody),
  返回header: jsonText(response?.headers),
  接口返回: jsonText(response?.data),
  错误: jsonText(error)
})

/**
 * The message waits for the write, so a write that rejects announces no success.
 */
async function copy(label: string, value: string) {
  await clipboard.write(value)
  Toast.show(`成功复制【${label}】到粘贴板`)
}

/**
 * The parts are made only for an open entry, so a long log costs no serialising until something is
 * opened.
 */
function LogSection({ entry, isOpen, onPress }: { entry: LogEntry; isOpen: boolean; onPress: () => void }) {
  return (
    <View style={styles.pressed}>
      <TouchableOpacity activeOpacity={0.4} style={styles.header} onPress={onPress}>
        {isOpen && <View style={styles.dot} />}
        <Text style={styles.text}>{entry.requestTime + BREAK + entry.url}</Text>
      </TouchableOpacity>
      {isOpen &&
        Object.entries(partsOf(entry)).map(([label, value]) => (
          <CenterTouchable key={label} style={styles.part} onLongPress={() => copy(label, value)}>
            <Text style={styles.text}>{`${label}：${BREAK}${value}${BREAK}`}</Text>
          </CenterTouchable>
        ))}
    </View>
  )
}

interface ConsoleState {
  entries: LogEntry[]
  openSections: number[]
}

/** Shows developers what the shop asked its services. Requests made meanwhile show the next time. */
class ConsolePage extends BasePage<object, ConsoleState> {
  override state: ConsoleState = { entries: consoleLogInfos.map((record) => record.toJson()), openSections: [] }

  override onLoad() {
    super.onLoad()
    // The same event without a value goes out on load and on unload. A listener can't tell the two
    // apart by the event, so they must stay a pair.
    deviceEvents.emit(ConsoleSuspensionConfig.ToggleSuspension)
  }

  override onUnLoad() {
    super.onUnLoad()
    deviceEvents.emit(ConsoleSuspensionConfig.ToggleSuspension)
  }

  /**
   * Both the log and the page's entries are emptied: the log alone would leave them on the screen,
   * the state alone would bring them back on the next visit.
   */
  private readonly clear = () => {
    RequestLog.clean()
    this.setState({ entries: [], openSections: [] })
  }

  private toggle(section: number) {
    // The updater works on the state of its own turn, so presses that share a frame all count:
    // sections 0 and 2 give [0, 2], section 0 twice gives [].
    requestAnimationFrame(() =>
      this.setState(({ openSections }) => ({
        openSections: openSections.includes(section)
          ? openSections.filter((other) => other !== section)
          : [...openSections, section]
      }))
    )
  }

  override renderPageContent() {
    const { entries, openSections } = this.state
    const clearButton = (
      <CenterTouchable style={styles.clear} hitSlop={20} onPress={this.clear}>
        <Text style={styles.text}>清空</Text>
      </CenterTouchable>
    )
    return (
      <View style={styles.page}>
        <NavigationBar title="接口查询页面" noLine rightButton={clearButton} />
        <ScrollView style={styles.page} contentContainerStyle={styles.list}>
          {entries.map((entry, section) => (
            <LogSection
              key={section}
              entry={entry}
              isOpen={openSections.includes(section)}
              onPress={() => this.toggle(section)}
            />
          ))}
        </ScrollView>
      </View>
    )
  }
}

export default defineScene(ConsolePage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.Colors.white },
  list: { padding: 20 },
  clear: { width: getPt(60), height: getPt(40) },
  pressed: { backgroundColor: '#bebebe' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    // A border, unlike a view this thin, is drawn wherever it falls between the pixels.
    borderBottomWidth: 0.5,
    borderColor: Theme.Colors.divider.dividerGray,
    backgroundColor: Theme.Colors.white
  },
  dot: { width: 6, height: 6, marginRight: 6, borderRadius: 3, backgroundColor: 'green' },
  part: { alignItems: 'stretch', paddingTop: 8, backgroundColor: Theme.Colors.white },
  text: { flexShrink: 1, fontSize: getPt(24) }
})
