/*
 * Wraps a list in a filling frame and, if showUpToTopIcon is set, floats the button over its lower
 * right corner. The owner steers the button through upToTopIconRef, which is null while the button
 * isn't mounted.
 */
import { Component, createRef, type ReactNode } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import { type ImageSource, StyleSheet, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { UpToTopIcon, type UpToTopIconProps } from './UpToTopIcon'

interface UpToTopListProps extends UpToTopIconProps {
  showUpToTopIcon?: boolean
  upToTopIcon?: ImageSource
  children?: ReactNode
}

/** Lays a way back to the top over a list. */
export class UpToTopList extends Component<UpToTopListProps> {
  readonly upToTopIconRef = createRef<UpToTopIcon>()

  override render() {
    // The rest is spread after upToTopIcon, so an icon passed directly wins over it.
    const { showUpToTopIcon, upToTopIcon, style, children, ...icon } = this.props
    return (
      <View style={styles.frame}>
        {children}
        {showUpToTopIcon && (
          <UpToTopIcon icon={upToTopIcon} {...icon} ref={this.upToTopIconRef} style={[styles.icon, style]} />
        )}
      </View>
    )
  }
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  icon: { position: 'absolute', right: getPt(48), bottom: getPt(168) + screen.bottomInset }
})
