import { useLayoutEffect, useRef, useState } from 'react'
import { pictures } from '../../settings'
import { Image, View } from '../../toolkit'
import { VectorAnimation } from '../../toolkit/VectorAnimation'
import { HEART_STAYS, likeAnimation } from './animations'

/** The animation's heart comes to rest as large as the icon's at this share of its side. */
const ICON_SHARE = 0.58

/** White or red. A like that comes while it is drawn plays the animation, which is `burstSize` points large. */
export function LikeHeart({ doLike, burstSize }: { doLike: boolean; burstSize: number }) {
  const [isBursting, setBursting] = useState(false)
  const wasLiked = useRef(doLike)

  useLayoutEffect(() => {
    const isNewLike = doLike && !wasLiked.current
    wasLiked.current = doLike
    setBursting(isNewLike)
    if (!isNewLike) return
    const timer = setTimeout(() => setBursting(false), HEART_STAYS)
    return () => clearTimeout(timer)
  }, [doLike])

  const side = burstSize * ICON_SHARE
  const icon = { width: side, height: side }
  return (
    <View style={[icon, { alignItems: 'center', justifyContent: 'center' }]}>
      {isBursting ? (
        <VectorAnimation autoPlay source={likeAnimation} style={{ width: burstSize, height: burstSize }} />
      ) : (
        <Image source={doLike ? pictures.videoLiked : pictures.videoLike} fadeDuration={0} style={icon} />
      )}
    </View>
  )
}
