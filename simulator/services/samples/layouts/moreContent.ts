import { item, layout, widget } from '../layoutRecords'
import { videos } from '../videos'

const reading = [5101, 5103, 5104, 5106, 5107]

const contents = widget('CONTENT', '精彩内容', { art_ids: [...videos.map(({ id }) => id), ...reading], style: '1' }, [
  item()
])

/** Where the video feed leads a viewer who came from outside the shop. */
export default layout({ layoutId: 9402, shareInfo: { title: '更多精彩内容' }, widgets: [contents] })
