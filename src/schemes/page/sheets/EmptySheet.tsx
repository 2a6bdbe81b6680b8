/*
 * Wraps the shared status layout, fixed to its empty state, so that a caller gives only the text.
 */
import { getPt } from '../../../foundation/theme/Theme'
import { InvalidLayout, statusType } from '../../../kit/status/InvalidLayout'

const nearTop = { paddingTop: getPt(60) }

/** In the place of a sheet's list. */
export const EmptySheet = ({ desc }: { desc: string }) => (
  <InvalidLayout status={statusType.EMPTY} contentConf={{ empty: () => ({ desc }) }} contentContainerStyle={nearTop} />
)
