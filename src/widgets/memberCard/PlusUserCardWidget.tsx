/*
 * Draws the card of a signed-in shopper by joining two stores with the layout's props: the grade
 * in identityStore picks both the look and the group of rights, and loginStore supplies the
 * avatar. It observes both stores, so a change of login or grade draws it anew. Presses from the
 * header, the offers and the rights meet in one function that opens a link and reports the click.
 */
import { observer } from 'mobx-react'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import type { RendererProps } from '../../layout/container/renderer'
import type { MemberRight } from '../../layout/model/viewModels'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { StyleSheet, View } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'
import { CardHeader } from './CardHeader'
import { CardOffers } from './CardOffers'
import { CardRights } from './CardRights'
import { cardHeight } from './cardMeasures'
import { type GradeLook, gradeLooks } from './gradeLooks'

const MEMBER_CENTRE = 113000

/** The member card of who is signed in, in the look and with the rights of their grade. */
export const PlusUserCardWidget = observer(function PlusUserCardWidget(
  props: Partial<RendererProps<'PLUS_USER_CARD'>>
) {
  // An isLogin that is still undefined counts as signed out, as the comparison is with true
  // itself.
  const { rightList = [], couponInfoImgArr, coinInfo, activityInfo, layoutId, module_name, onItemPress } = props
  if (loginStore.isLogin !== true) return <View style={styles.nothing} />

  // Group types go through Number before they are compared, so "2" matches a grade of 2. If
  // several groups match, the last one wins. A missing group or children that are no array give an
  // empty list, which leaves out the rights panel and shortens the card to 403 units.
  const { userGradeType, userGradeName, coins } = identityStore
  const look: GradeLook = gradeLooks[userGradeType]
  const group = rightList.findLast(({ type }) => Number(type) === userGradeType)
  const rights = Array.isArray(group?.children) ? group.children : []

  // A missing key skips the opening but not the report, and pressLink relies on this for members,
  // who have already been sent on by RouterMapper.
  const open = (key: number | string | undefined, category: string, told?: object) => {
    if (key) onItemPress?.(key)
    reportClick(category, { featurepage_id: layoutId, module_name, ...told })
  }
  // The membership is awaited at the press instead of taken from the drawn grade, which may rest
  // on a reply that failed. If it stays unknown, the press neither opens nor reports anything.
  const pressLink = async () => {
    const shopper = await identityStore.known('membership')
    if (!shopper) return
    if (shopper.isPlusMember) RouterMapper.jump({ actionID: MEMBER_CENTRE })
    open(shopper.isPlusMember ? undefined : props.onOpenPlusAction, categoryConf.MEMBER_CARD_DETAILS)
  }
  const pressHelp = () => open(group?.id, categoryConf.MEMBER_CARD_MORE)
  // Unlike the help button, a right without a fatherId isn't reported either.
  const pressRight = ({ fatherId, title }: MemberRight) => {
    if (fatherId) open(fatherId, categoryConf.MEMBER_CARD_ICON, { box_name: title })
  }
  return (
    <View style={[styles.card, { height: getPt(cardHeight(rights.length, Boolean(look.tip))) }]}>
      <Gradient colors={look.colors} style={styles.gradient} />
      <BaseImage source={look.topImage} resizeMode="stretch" style={styles.top} />
      <CardHeader
        look={look}
        avatar={loginStore.userInfo?.headImg}
        gradeName={userGradeName}
        coins={coins}
        onLinkPress={pressLink}
      />
      <CardOffers {...{ couponInfoImgArr, coinInfo, activityInfo }} onPress={open} />
      {rights.length > 0 && (
        <CardRights
          look={look}
          rights={rights}
          onHelpPress={onItemPress && pressHelp}
          onRightPress={onItemPress && pressRight}
        />
      )}
    </View>
  )
})

const TOP_HEIGHT = getPt(190)

const styles = StyleSheet.create({
  nothing: { height: getPt(0.5) },
  card: {
    width: getPt(710),
    marginTop: getPt(20),
    marginHorizontal: getPt(20),
    padding: getPt(20),
    paddingTop: 0,
    overflow: 'hidden',
    borderRadius: getPt(16)
  },
  top: { position: 'absolute', top: 0, left: 0, width: getPt(710), height: TOP_HEIGHT },
  // It begins just under the picture, so that no seam shows between them.
  gradient: { ...StyleSheet.absoluteFill, top: TOP_HEIGHT - 1 }
})
