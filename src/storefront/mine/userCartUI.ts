/*
 * Picks the pictures and colours of the user card by grade, from a fixed table with a plain look
 * behind it. The looks are built once and shared, so callers must not change the object they get.
 */
import { UserGradeType } from '../../foundation/enums/IdentityEnums'
import brandFrame from '../../sources/mine/frame-brand.svg'
import plusFrame from '../../sources/mine/frame-plus.svg'
import ground from '../../sources/mine/ground.svg'
import plusGround from '../../sources/mine/ground-plus.svg'
import brandTag from '../../sources/mine/tag-brand.svg'
import ordinaryTag from '../../sources/mine/tag-ordinary.svg'
import plusTag from '../../sources/mine/tag-plus.svg'

/** The pictures and colours that go with a grade. */
export interface UserCartUI {
  userCartBg: string
  /** The frame over the avatar. */
  headImgBox?: string
  /** The tag under the avatar. */
  avatarTag?: string
  fontColor: string
  iconColor: string
  statusColor: string
}

const noGrade: UserCartUI = {
  userCartBg: ground,
  fontColor: '#fff',
  iconColor: 'rgba(255, 255, 255, 1)',
  statusColor: '#00A4B4'
}

/**
 * The first two grades only add pictures to the plain look. PLUS_USER sets all its fields itself,
 * so a change to noGrade doesn't reach it.
 */
const looks: Record<number, UserCartUI | undefined> = {
  [UserGradeType.ORDIARY_USER]: { ...noGrade, avatarTag: ordinaryTag },
  [UserGradeType.TOVRA_USER]: { ...noGrade, headImgBox: brandFrame, avatarTag: brandTag },
  [UserGradeType.PLUS_USER]: {
    userCartBg: plusGround,
    headImgBox: plusFrame,
    avatarTag: plusTag,
    fontColor: '#FFD8C1',
    iconColor: 'rgba(255, 216, 192, 1)',
    statusColor: '#444548'
  }
}

/**
 * An absent grade is looked up as 0, and a grade without a row gets noGrade.
 */
export const getUserCartUI = (grade = 0) => looks[grade] ?? noGrade
