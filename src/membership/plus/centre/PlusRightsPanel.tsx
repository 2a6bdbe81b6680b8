/*
 * Draws the gifts and privileges that go with one membership card and opens a privilege when it is
 * pressed. The level of the card in view picks the list, decides which cells are locked and keys
 * the expanded state; the shopper's own status matters only for the gifts, which appear on the
 * PLUS card alone. All lists come from the package passed in, and while that is missing the panel
 * stands with empty ones. identityStore is read for one purpose, to tell whether the card in view
 * is the shopper's own.
 */
import { observer } from 'mobx-react'
import { useState } from 'react'
import { UserGradeType } from '../../../foundation/enums/IdentityEnums'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { BaseImage } from '../../../kit/images/BaseImage'
import { identityStore } from '../../../shell/identity/identityStore'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import arrow from '../../../sources/icons/arrow-down.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { type PlusPackage, type PlusPrivilegeItem, userStatusList } from '../NewPlusMemberHandler'
import { openPrivilege } from '../openPrivilege'
import { PlusGiftList } from '../PlusGiftList'

const { ORDIARY_USER, TOVRA_USER, PLUS_USER } = UserGradeType
/**
 * One row or three. Inside its padding the panel is 668 - 2 × 28 = 612 wide, and four cells with
 * their gaps take 4 × 148 + 3 × 5 = 607. Privileges after the twelfth aren't shown.
 */
const shownCount = { collapsed: 4, expanded: 12 }

/**
 * A level that isn't listed, or a package that hasn't come, gives an empty list, so callers can
 * slice without a check.
 */
const privilegesAt = (cardLevel: number, plusPackage?: PlusPackage) =>
  ({
    [ORDIARY_USER]: plusPackage?.memberShipPrivileges,
    [TOVRA_USER]: plusPackage?.sarvoMemberShipPrivileges,
    [PLUS_USER]: plusPackage?.plusMemberShipPrivileges
  })[cardLevel] ?? []

function pressItem(item: PlusPrivilegeItem, currendCardLevel: number) {
  const { layoutId, resourceMainName } = item
  // The click is reported only if openPrivilege answers with a truthy value, not for each press.
  if (openPrivilege(item, { currendCardLevel, layoutId, resourceMainName }))
    reportClick(categoryConf.PLUS_CENTER_WELFARE_ICON, { member_type: '非会员', giftpack_name: resourceMainName })
}

function PrivilegeCell({ item, cardLevel }: { item: PlusPrivilegeItem; cardLevel: number }) {
  // Measured against the card in view, not the shopper's grade. With tempRequire [2, 3] the cell
  // is open on card 2 and locked on card 1; without tempRequire it is open on each card. A locked
  // cell changes its icon and fades its name but can still be pressed.
  const isUnlocked = item.tempRequire?.includes(cardLevel) ?? true
  return (
    <TouchableOpacity style={styles.cell} onPress={() => pressItem(item, cardLevel)}>
      <BaseImage source={{ uri: isUnlocked ? item.icon : item.iconLock }} resizeMode="contain" style={styles.icon} />
      <Text style={[styles.name, !isUnlocked && styles.locked]}>{item.resourceMainName}</Text>
    </TouchableOpacity>
  )
}

interface PlusRightsPanelProps {
  /** The level of the card in view. */
  cardLevel: number
  /**
   * Undefined until the package has been read.
   */
  plusPackage?: PlusPackage
  /** One of PlusMemberType. Whoever's card has run out has none. */
  memberStatus?: number
}

function Gifts({ cardLevel, plusPackage, memberStatus }: PlusRightsPanelProps) {
  // Two statuses count as holding a card. Anyone else, including a former holder whose
  // memberStatus is undefined, gets the gifts for buying one, which come from another list and
  // have no press handler.
  const holdsCard = memberStatus === userStatusList.PLUS_MEMBER || memberStatus === userStatusList.PLUS_MEMBER_BETA
  return (
    <View style={styles.gifts}>
      <Text style={styles.title}>{holdsCard ? '升级礼包' : '开卡大礼包'}</Text>
      {holdsCard ? (
        <PlusGiftList
          list={plusPackage?.memberReceivePrivileges}
          isUpgrade
          onItemPress={(item) => pressItem(item, cardLevel)}
        />
      ) : (
        <PlusGiftList list={plusPackage?.memberShipYearPrivileges} />
      )}
    </View>
  )
}

/** The gifts and privileges of the card in view. Each level remembers whether it is expanded. */
export const PlusRightsPanel = observer((props: PlusRightsPanelProps) => {
  const { cardLevel, plusPackage } = props
  // Keyed by card level and held in component state, so it is forgotten when the panel unmounts.
  const [expanded, setExpanded] = useState<Record<number, boolean>>({})
  // Undefined for a level not yet toggled, which counts as collapsed.
  const isExpanded = expanded[cardLevel]
  const shown = privilegesAt(cardLevel, plusPackage).slice(0, isExpanded ? shownCount.expanded : shownCount.collapsed)
  // Copies the record so that other levels keep their state: from {} a press on card 1 gives {1:
  // true}, a second one {1: false}.
  const trigger = () => setExpanded({ ...expanded, [cardLevel]: !isExpanded })
  // The number of unlocked rights belongs to the shopper's own grade, so it is shown on that card
  // only. Without a package it is left out, as a count of nothing would read like having no
  // rights.
  return (
    <View style={styles.panel}>
      {cardLevel === PLUS_USER && <Gifts {...props} />}
      <Text style={styles.title}>
        专属权益
        {plusPackage && cardLevel === identityStore.userGradeType && (
          <Text style={styles.note}>{readable` 当前已解锁${plusPackage.unlockedNumber}项权益`}</Text>
        )}
      </Text>
      <View style={styles.grid}>
        {shown.map((item, index) => (
          <PrivilegeCell key={index} item={item} cardLevel={cardLevel} />
        ))}
      </View>
      <TouchableOpacity style={styles.toggle} onPress={trigger}>
        <Text style={styles.note}>{isExpanded ? '收起' : '展开'}</Text>
        <Image source={arrow} style={[styles.arrow, isExpanded && styles.up]} />
      </TouchableOpacity>
    </View>
  )
})

/**
 * `note` sets its weight back to normal because text nested in `title` inherits bold. `name` has
 * one line's height and clips the rest, which keeps the rows of the grid level. The widths of
 * `panel`, `cell` and the column gap together give four cells to a row; widening one of them by
 * more than the 5 left over would break the row.
 */
const styles = StyleSheet.create({
  panel: {
    alignSelf: 'center',
    width: getPt(668),
    paddingTop: getPt(24),
    paddingHorizontal: getPt(28),
    borderRadius: getPt(24),
    backgroundColor: '#232326'
  },
  gifts: { gap: getPt(18), marginBottom: getPt(28) },
  title: { fontSize: FontSizes.f28, fontWeight: 'bold', color: Colors.color_FFD8C1 },
  note: { fontSize: FontSizes.f22, fontWeight: 'normal', color: Colors.text.tipsGrayLight },
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: getPt(5) },
  cell: { gap: getPt(8), width: getPt(148), marginTop: getPt(22) },
  icon: { width: getPt(148), height: getPt(78) },
  name: {
    height: getPt(34),
    overflow: 'hidden',
    fontSize: FontSizes.f22,
    lineHeight: getPt(34),
    textAlign: 'center',
    color: Colors.white
  },
  locked: { opacity: 0.5 },
  toggle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: getPt(6), height: getPt(68) },
  arrow: { width: getPt(22), height: getPt(22), tintColor: Colors.text.tipsGrayLight },
  up: { transform: [{ scaleY: -1 }] }
})
