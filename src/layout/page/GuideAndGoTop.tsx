/*
 * Lays the login invitation and the button to the top side by side in one row above the bottom
 * padding. The owner drives it through a reference: setScrollY passes offsets on to GoToTop, which
 * keeps its own visibility, while setLayoutId stores the id that the invitation's click statistic
 * carries.
 */
import { Component, createRef } from 'react'
import { readBottomPadding } from '../../foundation/bridge/bottomPadding'
import type { GuidePageType } from '../../foundation/enums/Guide4LoginEnums'
import { getPt } from '../../foundation/theme/Theme'
import { type StyleProp, StyleSheet, View, type ViewStyle } from '../../toolkit'
import { GoToTop, type GoToTopProps } from './GoToTop'
import { Guide4Login } from './Guide4Login'

export interface GuideAndGoTopProps extends GoToTopProps {
  pageType: GuidePageType
  /**
   * Only true hides the invitation. With null or undefined, as before the login is known, it
   * shows.
   */
  isLogin?: boolean | null
  goToLoginFunc?: () => void
  style?: StyleProp<ViewStyle>
}

/** What floats over the foot of a long page: the invitation to log in, and the way back to the top. */
export class GuideAndGoTop extends Component<GuideAndGoTopProps, { paddingBottom: number; layoutId?: number }> {
  override state = { paddingBottom: 0, layoutId: undefined }
  private readonly goToTop = createRef<GoToTop>()

  override componentDidMount() {
    // The row is drawn at once with a padding of 0 and moves up when the bridge answers.
    readBottomPadding().then((paddingBottom) => this.setState({ paddingBottom }))
  }

  setScrollY(offset: number) {
    // GoToTop decides by itself whether to render, so a scroll event does not redraw this row.
    // Before mounting the reference is null and the offset is dropped.
    this.goToTop.current?.handleScroll(offset)
  }

  setLayoutId(layoutId?: number) {
    this.setState({ layoutId })
  }

  override render() {
    const { pageType, isLogin, goToLoginFunc, goToTop, thresholdValue, style } = this.props
    const { paddingBottom, layoutId } = this.state
    return (
      <View style={[styles.row, { bottom: paddingBottom + getPt(32) }, style]}>
        <Guide4Login
          pageType={pageType}
          layoutId={layoutId}
          isVisible={isLogin !== true}
          goToLoginFunc={goToLoginFunc}
          containerStyle={styles.guide}
        />
        <GoToTop ref={this.goToTop} goToTop={goToTop} thresholdValue={thresholdValue} style={styles.button} />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'flex-end',
    gap: getPt(20),
    marginHorizontal: getPt(20),
    pointerEvents: 'box-none'
  },
  guide: { flex: 1 },
  button: { position: 'relative', right: 0, bottom: 0 }
})
