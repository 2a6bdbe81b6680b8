/*
 * Shows the seats of a group: first the members with their pictures, then an empty seat for each
 * free place, then whatever the caller adds. The one flagged as creator wears a badge. Seats and
 * the extra content share one height and spacing, so they line up when they wrap.
 */
import type { ReactNode } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { WrapFlowBox } from '../../../kit/controls/WrapFlowBox'
import noPerson from '../../../sources/icons/no-person.svg'
import { Image, StyleSheet, Text, View } from '../../../toolkit'
import type { GroupMemberInfo } from '../groupRecords'
import { AVATAR_SIDE, Avatar } from './Avatar'
import { INSET, looks, ORANGE } from './looks'

interface GroupMemberListProps {
  groupMemberList?: GroupMemberInfo[]
  /** The places that are still free. */
  groupRemainNumber?: number
  /** Stands behind the seats. */
  children?: ReactNode
}

export function GroupMemberList({ groupMemberList = [], groupRemainNumber = 0, children }: GroupMemberListProps) {
  // With three members and groupRemainNumber 2, three avatars and two empty seats are drawn. A
  // number of 0 or less adds none. The two runs of index keys don't clash, as each array has its
  // own keys.
  return (
    <WrapFlowBox style={[styles.list, looks.ruled]}>
      {groupMemberList.map(({ creatorHeadImg, creatorFlag }, index) => (
        <View key={index} testID="member" style={styles.seat}>
          <Avatar source={creatorHeadImg} />
          {creatorFlag ? <Text style={styles.badge}>拼主</Text> : null}
        </View>
      ))}
      {Array.from({ length: groupRemainNumber }, (_, index) => (
        <Image key={index} accessibilityLabel="空位" source={noPerson} style={styles.seat} />
      ))}
      {children ? <View style={styles.more}>{children}</View> : null}
    </WrapFlowBox>
  )
}

/**
 * A seat is 90 units wide with 18 on either side, 126 in all, so five make the 630 of a full line.
 */
const place = { height: AVATAR_SIDE, marginHorizontal: getPt(18), marginBottom: INSET }

const styles = StyleSheet.create({
  // Five seats fit into a line of 630 units. Rounded to whole pixels, they need a little more.
  list: { justifyContent: 'center', marginHorizontal: INSET, paddingTop: INSET, paddingHorizontal: getPt(20) },
  seat: { ...place, width: AVATAR_SIDE },
  more: { ...place, justifyContent: 'center' },
  badge: {
    position: 'absolute',
    top: getPt(-6),
    right: getPt(-14),
    paddingHorizontal: getPt(8),
    borderRadius: getPt(14),
    fontSize: getPt(18),
    lineHeight: getPt(28),
    color: Colors.white,
    backgroundColor: ORANGE
  }
})
