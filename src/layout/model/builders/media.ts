/*
 * Builds widgets that show media or wait for content from elsewhere. Besides returning views, the
 * builders write press entries to `layout.widgetLogicObj`, and `buildContent` also sets the one
 * source of articles that the page keeps. Generated keys link a video or device view to its entry.
 */
import { colorPair, withoutGaps } from '../attributes'
import type { ContentView, CountDownView, DeviceView, GuessLikeView, VideoView } from '../viewModels'
import { addWidgetEntry, type Builder, childrenOf, makeKey } from './builder'

/** Its products come later, below the page. */
export const buildGuessLike: Builder<GuessLikeView> = () => ({
  desc: 'guesslike',
  wrapBackgroundColorList: ['#f0f0f0']
})

/** Its articles come later, from the source that is left for them. */
export const buildContent: Builder<ContentView> = (widget, layout) => {
  const { record, attrs, base, position: index } = widget
  const { art_ids: ids, style: wrapperStyle } = attrs
  // Has to come before any write: a widget without children or articles must not replace the
  // source that an earlier one left.
  if (!childrenOf(record).length || !ids?.length) return undefined
  for (const id of ids)
    layout.widgetLogicObj[id] = { id, index, widgetType: record.widgetType, widgetName: record.widgetName }
  const view = { desc: 'content', canItemPress: true, wrapperStyle } as const
  // There is a single slot, so the last content widget with articles wins. `view` is spread after
  // `base` and prevails where both have a field.
  layout.contentUIObject = { ...base, ...view, ids, key: Date.now() }
  return view
}

/**
 * The countdown is pressable as a whole, never by item, and its entry exists only if there is
 * content. Empty colours count as missing because of `||`.
 */
export const buildCountDown: Builder<CountDownView> = (widget, layout) => {
  const { content, borderColor, bgImg, endImg, endTime, textColor, bk_gradient_color, module_name } = widget.attrs
  if (content) addWidgetEntry(layout, widget, content, { moduleName: module_name ?? '' })
  return {
    desc: 'countDown',
    canItemPress: false,
    canMorePress: Boolean(content),
    wrapBackgroundColorList: colorPair(bk_gradient_color),
    content,
    borderColor: borderColor || '#636A6A',
    countingImg: bgImg,
    endImg,
    endTime,
    textColor: textColor || '#FFFFFF',
    boxDefaultHeight: 100,
    isCompact: true
  }
}

export const buildVideo: Builder<VideoView> = (widget, layout) => {
  const { url, img, autoPlay, videoTime, isCover, videoWidth, videoHeight, bk_gradient_color, module_name } =
    widget.attrs
  // The id of the layout is part of the prefix, which sets apart videos of different layouts. The
  // entry is stored under this key, but its own `id` is that of the record.
  const id = makeKey(`${layout.layoutId}_`, widget, layout)
  layout.widgetLogicObj[id] = { id: widget.record.id, moduleName: module_name ?? '' }
  const width = isCover === 1 ? 750 : 710
  // A missing or zero side gives no ratio, which avoids a division by zero. The height below is
  // then undefined too, while the width stays 710 or 750.
  const aspectRatio = videoWidth && videoHeight ? videoWidth / videoHeight : undefined
  return {
    desc: 'video',
    wrapBackgroundColorList: colorPair(bk_gradient_color),
    id,
    videoUrl: url,
    poster: img,
    playType: autoPlay,
    videoTime,
    videoWidth: width,
    videoHeight: aspectRatio && width / aspectRatio,
    aspectRatio,
    isCompact: isCover === 1
  }
}

export const buildDevice: Builder<DeviceView> = (widget, layout) => {
  const { adImg, deviceImg, refresh_gradient_color, content } = widget.attrs
  const deviceWidgetId = makeKey('DeviceWidgetId_', widget, layout)
  layout.widgetLogicObj[deviceWidgetId] = { id: deviceWidgetId, content }
  const [first, ...others] = withoutGaps(refresh_gradient_color)
  // The first configured colour is kept only if both pictures are there. Without `adImg`,
  // `#111111` and `#222222` become `#5D7DA1` and `#222222`; with no colours at all the default
  // stands alone.
  const isComplete = first && adImg && deviceImg
  return { desc: 'device', adImg, deviceImg, deviceWidgetId, resColor: [isComplete ? first : '#5D7DA1', ...others] }
}
