/*
 * Draws a round picture of a person, with a default image when the source is missing or an empty
 * text.
 */
import { getPt } from '../../../foundation/theme/Theme'
import { BaseImage } from '../../../kit/images/BaseImage'
import defaultAvatar from '../../../sources/icons/default-avatar.svg'
import { StyleSheet } from '../../../toolkit'

export const AVATAR_SIDE = getPt(90)

export const Avatar = ({ source }: { source?: string }) => (
  <BaseImage source={source || defaultAvatar} size={AVATAR_SIDE} resizeMode="cover" style={styles.round} />
)

/**
 * Half the side as radius turns the square into a circle.
 */
const styles = StyleSheet.create({ round: { borderRadius: AVATAR_SIDE / 2 } })
