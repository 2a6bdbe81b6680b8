/*
 * Shows a tab bar and, below it, the products of the tab whose index is in the state. Every change
 * of tab runs through the bar: a press there, or a call of `tabPress` passed on to it, comes back
 * through `onItemPress`, which stores the index and then tells the owner. `itemList` and
 * `productData` must have the same order, since one index serves both.
 */
import { Component, createRef } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import type { RendererProps, TabProductRef } from '../../layout/container/renderer'
import { WidgetWrapper } from '../../layout/container/WidgetWrapper'
import { StyleSheet } from '../../toolkit'
import { TagBarWidget } from '../tagBar/TagBarWidget'
import { ProductWidget } from './ProductWidget'

/**
 * `ref` is left out because React takes it for itself and hands the owner this instance, with its
 * `tabPress`.
 */
type TabProductWidgetProps = Partial<Omit<RendererProps<'TAB_PRODUCT'>, 'ref'>>

/** A bar of tabs over the products of the chosen one. The bar knows which it is. */
export class TabProductWidget
  extends Component<TabProductWidgetProps, { currentTabIndex: number }>
  implements TabProductRef
{
  override state = { currentTabIndex: 0 }

  private readonly tagBar = createRef<TagBarWidget>()

  /**
   * Setting the state here directly would change the products but leave the bar on its old tab.
   * Before mounting the call does nothing.
   */
  tabPress(index: number) {
    this.tagBar.current?.triggerPress(index)
  }

  override render() {
    const { productData = [], itemList, styleObj, onTabItemPress, productItemPress } = this.props
    // A reloaded page may have fewer tabs.
    const entry = productData[this.state.currentTabIndex] ?? productData[0]
    // Without any product data just the bar is drawn. The key makes each tab mount a fresh product
    // widget, so nothing of the previous tab's list is carried over.
    return (
      <>
        <TagBarWidget
          ref={this.tagBar}
          itemList={itemList}
          styleObj={styleObj}
          onItemPress={(index, tab) => {
            this.setState({ currentTabIndex: index })
            onTabItemPress?.(index, tab)
          }}
        />
        {entry && (
          <WidgetWrapper wrapBackgroundColorList={entry.productBgColors} wrapStyle={styles.products}>
            <ProductWidget
              key={entry.tabId}
              itemList={entry.itemList}
              headerImage={entry.headerImage}
              numberOfRow={entry.numberOfRow}
              btnDesc={entry.btnDesc}
              listKey={entry.tabId}
              onItemPress={productItemPress && ((index, variant) => productItemPress(index, variant, entry.tabId))}
            />
          </WidgetWrapper>
        )}
      </>
    )
  }
}

const styles = StyleSheet.create({ products: { paddingTop: 0, paddingBottom: getPt(10) } })
