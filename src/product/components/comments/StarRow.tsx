import { getPt } from '../../../foundation/theme/Theme'
import type { StarEntry } from '../../../orders/evaluations/stars'
import { View } from '../../../toolkit'
import { CommentIcon } from './CommentIcon'

/** A score as `getStarInfo` gives it. The size of a star is in design units. */
export function StarRow({ stars = [], size = 42 }: { stars?: StarEntry[]; size?: number }) {
  if (stars.length === 0) return null
  const lit = stars.filter(({ selected }) => selected).length
  return (
    <View role="img" accessibilityLabel={`${lit}星`} style={{ flexDirection: 'row', gap: getPt(size / 6) }}>
      {stars.map(({ key, selected }) => (
        <CommentIcon key={key} isLight={selected} size={size} />
      ))}
    </View>
  )
}
