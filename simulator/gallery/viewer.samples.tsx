/*
 * Opens the image viewer over a fixed list of pictures, at the first or the third, and closes it
 * when it is pressed.
 */
import { useRef, useState } from 'react'
import { ImageViewerModal } from '../../src/kit/images/ImageViewerModal'
import noPicture from '../../src/sources/states/image-default.svg'
import type { Samples } from './Gallery'
import { Openers } from './Openers'

const picture = (file: string, name?: string) => ({ url: `${location.origin}/services/pictures/${file}`, name })

/**
 * Covers the viewer's cases: with and without a name, one address that fails and so needs
 * failImageSource, and the first address a second time.
 */
const pictures = [
  picture('portrait-10001.svg', '十字对开门 550L'),
  picture('portrait-10002.svg'),
  picture('portrait-10003.svg', '雅致白'),
  picture('no-such-picture.jpg', '无法加载'),
  picture('portrait-10001.svg')
]

function Viewer() {
  const viewer = useRef<ImageViewerModal>(null)
  const [index, setIndex] = useState(0)
  // setIndex only schedules a drawing, so show runs first and the new index follows as a prop.
  const open = (first: number) => {
    setIndex(first)
    viewer.current?.show()
  }
  return (
    <Openers actions={{ 从第一张: () => open(0), 从第三张: () => open(2) }}>
      <ImageViewerModal
        ref={viewer}
        images={pictures}
        index={index}
        failImageSource={{ url: noPicture, width: 375, height: 375 }}
        onPress={() => viewer.current?.hide()}
      />
    </Openers>
  )
}

export default { ImageViewerModal: Viewer } satisfies Samples
