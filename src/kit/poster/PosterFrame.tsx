import { observer } from 'mobx-react'
import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { identityStore } from '../../shell/identity/identityStore'
import brandLogo from '../../sources/brand-logo.svg'
import defaultAvatar from '../../sources/icons/default-avatar.svg'
import plusLogo from '../../sources/logo-plus.svg'
import { StyleSheet, Text, View } from '../../toolkit'
import { BaseImage } from '../images/BaseImage'

/** What every poster is given: who passes it on, and the picture of the mini-program's code. */
export interface PosterProps {
  headImg?: string
  nickname?: string
  codeUrl?: string
}

interface PosterFrameProps extends Omit<PosterProps, 'codeUrl'> {
  /** A line under the nickname. */
  tips: string
  picture?: string
  /** A picture lower than it is wide, on a lower card. */
  isLow?: boolean
  /** The row under the picture. */
  children: ReactNode
}

/** Stands for a sharer without a nickname. */
export const UNNAMED_SHARER = '澜朵小T'

interface PosterPortraitProps extends Pick<PosterProps, 'headImg'> {
  size: number
}

/** Portraits lie on all kinds of servers. A poster does without one that can't be read. */
export const PosterPortrait = ({ headImg, size }: PosterPortraitProps) => (
  <View {...{ dataSet: { standIn: defaultAvatar } }}>
    <BaseImage source={headImg || defaultAvatar} resizeMode="cover" size={size} style={{ borderRadius: size / 2 }} />
  </View>
)

const Sharer = observer(function Sharer({ headImg, nickname, tips }: Omit<PosterFrameProps, 'children'>) {
  return (
    <View style={styles.sharer}>
      <PosterPortrait headImg={headImg} size={getPt(64)} />
      <View style={styles.words}>
        <View style={styles.nameLine}>
          {identityStore.isPlusMember && <BaseImage source={plusLogo} accessibilityLabel="ZODA" style={styles.plus} />}
          <Text numberOfLines={1} style={styles.name}>
            {nickname}
          </Text>
        </View>
        <Text style={styles.aside}>{tips}</Text>
      </View>
    </View>
  )
})

/** The card of every poster: the sharer, a picture, a row of its own, and the brand's strip beneath. */
export function PosterFrame({ picture, isLow, children, ...sharer }: PosterFrameProps) {
  return (
    <View>
      <View style={[styles.card, isLow && styles.lowCard]}>
        <Sharer {...sharer} />
        <View style={[styles.frame, isLow && styles.lowFrame]}>
          <BaseImage source={picture} resizeMode="cover" style={styles.picture} />
        </View>
        <View style={styles.bottom}>{children}</View>
      </View>
      <View style={styles.strip}>
        <BaseImage source={brandLogo} style={styles.logo} />
      </View>
    </View>
  )
}

export const PosterCode = ({ codeUrl }: PosterProps) => (
  <View style={styles.code}>
    {codeUrl ? <BaseImage source={codeUrl} accessibilityLabel="小程序码" size={getPt(140)} /> : null}
  </View>
)

interface CodeWithTitleProps {
  codeUrl?: string
  title?: string
  /** In design units. */
  titleSize?: number
  hint: string
}

/** The usual row: the code, and beside it a title over a hint. */
export const CodeWithTitle = ({ codeUrl, title, titleSize = 26, hint }: CodeWithTitleProps) => (
  <>
    <PosterCode codeUrl={codeUrl} />
    <View style={styles.caption}>
      <Text numberOfLines={2} style={[styles.title, { fontSize: getPt(titleSize) }]}>
        {title}
      </Text>
      <Text numberOfLines={1} style={styles.aside}>
        {hint}
      </Text>
    </View>
  </>
)

export const POSTER_HEIGHT = getPt(814 + 80 - 26)

const RADIUS = getPt(24)

const styles = StyleSheet.create({
  card: {
    zIndex: 1,
    width: getPt(534),
    height: getPt(814),
    padding: getPt(24),
    borderRadius: RADIUS,
    backgroundColor: Colors.white
  },
  lowCard: { width: getPt(536), height: getPt(728) },
  sharer: { flexDirection: 'row', alignItems: 'center', gap: getPt(16), height: getPt(68) },
  words: { flex: 1 },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: getPt(8) },
  plus: { width: getPt(118), height: getPt(32) },
  name: { flexShrink: 1, maxWidth: getPt(400), fontSize: getPt(26), fontWeight: 'bold', color: Colors.text.titleGray },
  aside: { fontSize: getPt(20), color: Colors.text.tipsGray },
  frame: {
    alignSelf: 'center',
    width: getPt(488),
    height: getPt(488),
    marginVertical: getPt(20),
    borderRadius: getPt(20),
    overflow: 'hidden',
    backgroundColor: Colors.background
  },
  lowFrame: { height: getPt(390), marginBottom: getPt(42) },
  picture: { width: '100%', height: '100%' },
  bottom: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: getPt(20) },
  code: { width: getPt(140), height: getPt(140), borderRadius: getPt(70), overflow: 'hidden' },
  caption: { flex: 1, gap: getPt(14) },
  title: { lineHeight: getPt(38), fontWeight: 'bold', color: Colors.text.titleGray },
  strip: {
    justifyContent: 'center',
    height: getPt(80),
    marginTop: -getPt(26),
    paddingTop: getPt(26),
    paddingLeft: getPt(48),
    borderBottomLeftRadius: RADIUS,
    borderBottomRightRadius: RADIUS,
    backgroundColor: Colors.brand
  },
  logo: { width: getPt(258), height: getPt(30) }
})
