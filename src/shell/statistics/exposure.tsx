import { type ComponentType, createContext, useCallback, useContext, useEffect, useRef, useState } from 'react'
import { EventNames } from '../../foundation/bridge/EventNames'
import { type ScrollEvent, View } from '../../toolkit'
import { deviceEvents } from '../../toolkit/events'
import { type BasePage, nextTimeStamp } from '../page/BasePage'
import { type ExposureDatum, type ExposureKey, exposureReporter, pageKeyOf } from './exposureReporter'

export { EXPOSURE_KEY } from './exposureReporter'

const REST_AFTER = 1000

/** Under which name the page around a tracked item reports. */
const PageKeyContext = createContext<string | undefined>(undefined)
/** The list around it. */
const ContainerKeyContext = createContext<string | undefined>(undefined)

const restOf = (containerKey: string) => `${EventNames.TRIGGER_SCROLL_STATISTICS}_${containerKey}`

// biome-ignore lint/suspicious/noExplicitAny: takes every page, whatever its properties
type PageClass = new (...args: any[]) => BasePage<any, any>

/** A page that reports what was seen in its lists when it hides or goes. */
export function exposurePage<Page extends PageClass>(Page: Page) {
  return class extends Page {
    private get pageName(): string | undefined {
      return this.props.categoryNew || this.props.category
    }

    override onHide() {
      super.onHide()
      this.reportSeenItems()
    }

    override onUnLoad() {
      super.onUnLoad()
      this.reportSeenItems()
    }

    override componentWillUnmount() {
      super.componentWillUnmount()
      this.reportSeenItems()
    }

    override renderPageContent() {
      return <PageKeyContext value={pageKeyOf(this.pageName)}>{super.renderPageContent()}</PageKeyContext>
    }

    private reportSeenItems() {
      deviceEvents.emit(EventNames.EXPOSURE_ACTION, this.pageName)
    }
  }
}

/** A scrolling list whose tracked items measure themselves once it has come to rest. */
export function exposureContainer<Props extends { onScroll?: (event: ScrollEvent) => void }>(
  List: ComponentType<Props>
) {
  return function ExposureContainer(props: Props) {
    const around = useContext(ContainerKeyContext)
    const [key] = useState(() => `statistics_exposureContainer_${nextTimeStamp()}`)
    const rest = useCallback(() => deviceEvents.emit(restOf(key)), [key])
    const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

    useEffect(() => () => clearTimeout(timer.current), [])
    useEffect(() => {
      if (!around) return
      // A list inside another one moves with it, without scroll events of its own.
      const subscription = deviceEvents.addListener(restOf(around), rest)
      return () => subscription.remove()
    }, [around, rest])

    const follow = (event: ScrollEvent) => {
      clearTimeout(timer.current)
      timer.current = setTimeout(rest, REST_AFTER)
      props.onScroll?.(event)
    }
    return (
      <ContainerKeyContext value={key}>
        <List {...props} onScroll={follow} />
      </ContainerKeyContext>
    )
  }
}

/** What a tracked item gets besides its own properties. */
interface ExposureItemProps {
  statisticsConfig?: {
    /** Without it the item takes no part. */
    type?: ExposureKey
    /** The number of tracked items in the item's list. */
    itemLength?: number
    reportDatumFunc?: () => ExposureDatum | null | undefined
  }
}

/** An item that is reported once half of it was seen. */
export function exposureItem<Props extends object>(Item: ComponentType<Props>) {
  return function ExposureItem(props: Props & ExposureItemProps) {
    const pageKey = useContext(PageKeyContext)
    const containerKey = useContext(ContainerKeyContext)
    const box = useRef<View>(null)
    const config = useRef(props.statisticsConfig)
    config.current = props.statisticsConfig
    const type = props.statisticsConfig?.type

    useEffect(() => {
      if (!containerKey || !type) return
      const takeOut = exposureReporter.addItem(type, containerKey)
      const measure = () =>
        box.current?.measureInWindow((_left, itemTop, _width, itemHeight) => {
          if (!box.current) return
          const { itemLength = 1, reportDatumFunc } = config.current ?? {}
          const place = { itemTop, itemHeight }
          exposureReporter.takeItem({ type, itemLength, datum: reportDatumFunc?.(), place, containerKey, pageKey })
        })
      const subscription = deviceEvents.addListener(restOf(containerKey), measure)
      return () => {
        subscription.remove()
        takeOut()
      }
    }, [containerKey, pageKey, type])

    return (
      <View ref={box}>
        <Item {...props} />
      </View>
    )
  }
}
