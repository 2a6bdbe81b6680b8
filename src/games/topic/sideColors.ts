/*
 * Pairs each side with its colours; a missing side gets blue.
 */
import { sideEnum } from '../../foundation/enums/TopicBattleEnums'

export const red = { strong: '#F5554D', light: '#FFF3F2' }
export const blue = { strong: '#3D8BFF', light: '#F0F6FF' }

export const colorsOf = (side?: number) => (side === sideEnum.PROS ? red : blue)
