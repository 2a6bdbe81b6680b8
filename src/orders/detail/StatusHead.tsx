/*
 * Draws the order's status on a picture and lets the page's content begin on top of that picture.
 * The skeleton and the loaded order both use it.
 */
import type { ReactNode } from 'react'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import { TopImagePageContainer } from '../../kit/bars/TopImagePageContainer'
import ground from '../../sources/orders/head-ground.svg'
import { StyleSheet, View } from '../../toolkit'
import type { OrderDetailConf } from '../core/orderStatusConfig'

interface StatusHeadProps {
  conf: OrderDetailConf
  /** Stands under the status. */
  line?: ReactNode
  /** They begin on the part of the head that fades out. */
  children: ReactNode
}

/**
 * An empty conf is allowed, as before the first load: icon and text are then undefined.
 */
export function StatusHead({ conf, line, children }: StatusHeadProps) {
  return (
    <>
      <TopImagePageContainer
        icon={conf.statusIcon}
        desc={conf.statusDesc}
        needBgIcon={ground}
        extraHeight={NavBarStyles.General.StatusBarHeight}
      >
        {line}
      </TopImagePageContainer>
      <View style={styles.raised}>{children}</View>
    </>
  )
}

/**
 * The negative margin pulls the children up over the head; without it they would start below the
 * picture.
 */
const styles = StyleSheet.create({
  raised: { marginTop: -getPt(258) }
})
