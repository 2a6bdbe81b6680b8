/*
 * Shows one picture in a bottom sheet. A parent holds a ref and calls `show` with the image, which
 * goes through state into `renderContent`. A picture taller than the content area scrolls.
 */
import { Component, createRef } from 'react'
import { getPt } from '../../../foundation/theme/Theme'
import { BaseImage } from '../../../kit/images/BaseImage'
import { TitledBottomModal } from '../../../kit/modal/TitledBottomModal'
import { ScrollView, StyleSheet } from '../../../toolkit'
import { screen } from '../../../toolkit/screen'

/** The picture that explains a set's discount. */
export class SchemeDescriptionPopup extends Component<object, { contentImg: string }> {
  override state = { contentImg: '' }
  private readonly sheet = createRef<TitledBottomModal>()

  show(contentImg: string) {
    // The sheet opens in the callback of `setState`, so the new picture is in place before it is
    // seen.
    this.setState({ contentImg }, () => this.sheet.current?.show())
  }

  private readonly renderContent = () => (
    <ScrollView bounces={false} style={styles.content}>
      <BaseImage source={this.state.contentImg} style={styles.picture} />
    </ScrollView>
  )

  override render() {
    return <TitledBottomModal ref={this.sheet} title="说明" renderContent={this.renderContent} />
  }
}

const styles = StyleSheet.create({ content: { height: screen.height - getPt(562) }, picture: { width: screen.width } })
