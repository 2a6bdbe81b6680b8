/*
 * Two pages in one dialog: the categories to choose from, then the products of the chosen one
 * above a band of buttons. A choice raises the loading cover, waits a moment, calls the inherited
 * `load` and turns the page once that has succeeded. The back button runs `reset`, which stops a
 * waiting load and returns to the first page.
 */
import { createRef } from 'react'
import { ButtonBand } from '../../../kit/modal/ButtonBand'
import { LoadingView } from '../../../kit/status/LoadingView'
import { Toast } from '../../../shell/overlay/Toast'
import { StyleSheet, View } from '../../../toolkit'
import { Pager, type PagerRef } from '../../../toolkit/Pager'
import type { AddableCategory } from '../../store/schemeLists'
import { AddPopup, type AddProducts } from './AddPopup'
import { CategorySelectList } from './CategorySelectList'

interface CategoryAddPopupProps {
  addCategoryList: AddableCategory[]
  selectCategoryConfirm: AddProducts
}

/** The pages of the pager. */
const steps = { CATEGORY: 0, PRODUCT: 1 }
/**
 * Milliseconds between the choice and the request. Another choice within them replaces the first,
 * so one request goes out.
 */
const LOAD_DELAY = 200

/** Adds a category that isn't in the scheme yet: first it is chosen, then its products. */
export class CategoryAddPopup extends AddPopup<CategoryAddPopupProps, { isLoading?: boolean }> {
  private readonly pager = createRef<PagerRef>()
  /** The pager goes with the closed dialog, and begins here when that is recovered. */
  private step = steps.CATEGORY
  private timer?: ReturnType<typeof setTimeout>

  override componentWillUnmount() {
    // A choice that is still waiting would otherwise load for a dialog that is gone.
    clearTimeout(this.timer)
  }

  protected override reset() {
    super.reset()
    // This stops only a load that hasn't begun. One under way ends in `selectCategory`.
    clearTimeout(this.timer)
    this.setState({ isLoading: false })
    this.turnTo(steps.CATEGORY)
  }

  private turnTo(step: number) {
    this.step = step
    // With no pager mounted the scroll is skipped, and the field alone carries the page to the
    // next `initialPage`.
    this.pager.current?.scrollTo(step)
  }

  private readonly selectCategory = (categoryId: number) => {
    this.setState({ isLoading: true })
    clearTimeout(this.timer)
    this.timer = setTimeout(async () => {
      const outcome = await this.load(categoryId)
      // A newer load may own the cover by now, so it isn't lowered here.
      if (outcome === 'dropped') return
      this.setState({ isLoading: false })
      // After a failure the list stays, so that the category can be pressed again. 'offline' turns
      // the page just as 'published' does.
      if (outcome === 'failed') Toast.show('获取失败，请重试')
      else this.turnTo(steps.PRODUCT)
    }, LOAD_DELAY)
  }

  protected override renderBody() {
    const confirm = this.confirmButton(this.props.selectCategoryConfirm)
    return (
      <>
        <Pager ref={this.pager} initialPage={this.step} scrollEnabled={false} style={styles.fill}>
          <CategorySelectList categoryList={this.props.addCategoryList} selectCategoryChange={this.selectCategory} />
          <View style={styles.fill}>
            {this.renderProducts()}
            <ButtonBand buttons={[{ title: '上一步', onPress: () => this.reset() }, confirm]} />
          </View>
        </Pager>
        {this.state.isLoading && <LoadingView fillParent canBackgroundTouch={false} />}
      </>
    )
  }
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
