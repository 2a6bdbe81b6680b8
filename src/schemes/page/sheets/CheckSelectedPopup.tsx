/*
 * Shows a list of SKUs for reading only, in a bottom sheet with one button that closes it. `show`
 * puts the list into state and then opens the sheet through its ref; `renderContent` reads the
 * list from there.
 */
import { Component, createRef } from 'react'
import { getPt } from '../../../foundation/theme/Theme'
import { ButtonBand, downToEdge } from '../../../kit/modal/ButtonBand'
import { TitledBottomModal } from '../../../kit/modal/TitledBottomModal'
import { ScrollView, StyleSheet, View } from '../../../toolkit'
import { screen } from '../../../toolkit/screen'
import type { SchemeSku } from '../../store/SchemeSkuUtil'
import { SchemeSkuRow } from '../rows/SchemeSkuRow'
import { EmptySheet } from './EmptySheet'

/** What an order of the scheme would hold. */
export class CheckSelectedPopup extends Component<object, { productList: SchemeSku[] }> {
  override state = { productList: [] as SchemeSku[] }
  private readonly sheet = createRef<TitledBottomModal>()

  /**
   * The sheet opens in the callback, when the new list is already in state. Opened earlier, it
   * could begin with the list of the last time.
   */
  show(productList: SchemeSku[]) {
    this.setState({ productList }, () => this.sheet.current?.show())
  }

  readonly hide = () => this.sheet.current?.hide()

  /**
   * The rows get no handlers, so they can't be ticked, pressed or swiped, and the quantity is
   * plain text. Their key is the bare `skuId`, so the list must hold each SKU once.
   */
  private readonly renderContent = () => {
    const { productList } = this.state
    return (
      <>
        {productList.length > 0 ? (
          <ScrollView bounces={false} style={styles.list}>
            {productList.map((sku) => (
              <SchemeSkuRow key={sku.skuId} sku={sku} />
            ))}
          </ScrollView>
        ) : (
          <View style={styles.empty}>
            <EmptySheet desc="暂无更多商品" />
          </View>
        )}
        <ButtonBand buttons={[{ title: '确定', onPress: this.hide }]} />
      </>
    )
  }

  override render() {
    return (
      <TitledBottomModal
        ref={this.sheet}
        title="已选购商品"
        showCloseIcon={false}
        containerStyle={downToEdge}
        renderContent={this.renderContent}
      />
    )
  }
}

/**
 * A long list stops at the height of the screen less 524 design units and scrolls within that.
 */
const styles = StyleSheet.create({ list: { maxHeight: screen.height - getPt(524) }, empty: { height: getPt(580) } })
