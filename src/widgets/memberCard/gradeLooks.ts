/*
 * Maps each member grade to the pictures, colours and texts of its card, for the header and the
 * rights panel to read.
 */
import { UserGradeType } from '../../foundation/enums/IdentityEnums'
import { pictures } from '../../settings'

/** How the card of a member grade looks, and what it says. */
export interface GradeLook {
  topImage: string
  colors: string[]
  avatarBorder: string
  badge?: string
  /** The shopper has no year card yet. */
  offersPlus: boolean
  rightsTitle: string
  rightsNote?: string
  tip?: string
}

const offer = { offersPlus: true, rightsTitle: '开通PLUS会员 尊享8大权益', tip: '开通即回本 立得688元开卡大礼包' }

/**
 * The two grades without a year card spread the same offer and add their own pictures. The PLUS
 * look has no tip, which also makes its card 16 units lower in cardHeight. With satisfies, the
 * exact grades stay known as keys.
 */
export const gradeLooks = {
  [UserGradeType.ORDIARY_USER]: {
    ...offer,
    topImage: pictures.memberCardOrdinary,
    colors: ['#E9F6FC', '#DBEEF7'],
    avatarBorder: '#B7E3E7'
  },
  [UserGradeType.TOVRA_USER]: {
    ...offer,
    topImage: pictures.memberCardBrand,
    colors: ['#F9EEE6', '#F9EEE6'],
    avatarBorder: '#ECA388',
    badge: pictures.memberCardBrandBadge
  },
  [UserGradeType.PLUS_USER]: {
    offersPlus: false,
    rightsTitle: '我的会员权益',
    rightsNote: '已享有全部8项权益',
    topImage: pictures.memberCardPlus,
    colors: ['#FFEFCA', '#FFE5B9'],
    avatarBorder: '#FFB522',
    badge: pictures.memberCardPlusBadge
  }
} satisfies Record<number, GradeLook>
