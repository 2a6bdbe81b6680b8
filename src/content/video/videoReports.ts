import type { Id } from '../../foundation/util/ids'

/** The `type` of a video in the statistics that it shares with articles. */
export const VIDEO_CONTENT = 2

export const ofVideo = (contentId?: Id) => ({ content_id: contentId, type: VIDEO_CONTENT })

/** From where a like or a share came. */
export const pressedOn = { INFO_BOX: 1, END_OVERLAY: 2 }
