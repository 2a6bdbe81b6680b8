/*
 * Slides in a panel where the shopper chooses prices, services and attributes. `show` starts from
 * the filter in force, and each finished change goes through `choose`, which updates the state and
 * asks for a new count. `confirm` turns the choice into a filter, gives it to the owner and hides
 * the panel. The panel has its own store for the attributes and the count, so the list behind it
 * stays as it is until then.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { BaseModal, type BaseModalProps } from '../../../kit/modal/BaseModal'
import { Animated, StyleSheet } from '../../../toolkit'
import { screen } from '../../../toolkit/screen'
import { SearchStore } from '../SearchStore'
import type { SearchFilter } from '../searchRecords'
import { FilterButtons } from './FilterButtons'
import { FilterOptionGroup } from './FilterOptionGroup'
import { FilterScrollArea } from './FilterScrollArea'
import { choiceOf, type FilterChoice, filterOf, marked, toggled, withOrderedPrices } from './filterChoice'
import { PriceRange } from './PriceRange'

interface SearchFilterModalProps {
  queryStr: string
  /** The filter that is in force. */
  req?: SearchFilter
  confirm: (filter: SearchFilter) => void
}

/** Narrows a search, and tells meanwhile how many products that would leave. It opens on the filter that is in force. */
export class SearchFilterModal extends BaseModal<SearchFilterModalProps, { choice: FilterChoice }> {
  static override defaultProps = { ...BaseModal.defaultProps, hasAnimated: false }

  private readonly store = new SearchStore()

  constructor(props: BaseModalProps & SearchFilterModalProps) {
    super(props)
    // Spreads the state set by the base class, which `renderModalContent` needs for `opacity`.
    this.state = { ...this.state, choice: choiceOf() }
  }

  override show() {
    const { queryStr, req } = this.props
    super.show()
    // Any `req`, even an empty object, counts as a filter in force and keeps the attributes that
    // are loaded; undefined loads them for the keyword.
    this.store.fetchFilterList(queryStr, req !== undefined)
    // Drops what was chosen but not confirmed the last time.
    this.setState({ choice: choiceOf(req) })
    // Counts with `req` directly, as `this.state` may not hold the new choice yet.
    this.count(req)
  }

  private count(req?: SearchFilter) {
    // Only the total is wanted here, so the request asks for no products.
    this.store.searchProduct({ queryStr: this.props.queryStr, req, pageSize: 0 })
  }

  /**
   * Used for toggles, reset and leaving a price field. Digits being typed go straight into the
   * state, so they start no count. The choice is passed on as an argument because `setState` may
   * take effect later.
   */
  private choose(choice: FilterChoice) {
    this.setState({ choice })
    this.count(filterOf(choice))
  }

  /**
   * The buttons leave the focus where it is, so the blur that orders the prices may not have come.
   * Ordering them here sends 1000 to 200 as 200 to 1000.
   */
  private readonly confirm = () => {
    // A price field may still have the focus.
    this.props.confirm(filterOf(withOrderedPrices(this.state.choice, 'maxPrice')))
    this.hide()
  }

  override renderModalContent() {
    const { choice, opacity } = this.state
    const { serviceList, productAttrs, isLoading, total } = this.store
    // Ties the slide to the fade: at opacity 0 the panel stands 600 to the right, at 0.5 it is 300
    // away, and at 1 it is in place.
    const translateX = opacity.interpolate({ inputRange: [0, 1], outputRange: [getPt(600), 0] })
    return (
      <Animated.View style={[styles.panel, { transform: [{ translateX }] }]}>
        <FilterScrollArea>
          {(bringIntoView) => (
            <>
              <PriceRange
                prices={choice}
                onChange={(field, digits) => this.setState({ choice: { ...choice, [field]: digits } })}
                onLeave={(field) => this.choose(withOrderedPrices(choice, field))}
              />
              {[serviceList, ...productAttrs].map((group) => (
                <FilterOptionGroup
                  key={group.attrName}
                  data={marked(choice, group)}
                  onToggle={(option) => this.choose(toggled(choice, group, option))}
                  scrollForShowAll={bringIntoView}
                />
              ))}
            </>
          )}
        </FilterScrollArea>
        <FilterButtons
          isCounting={isLoading}
          total={total}
          onReset={() => this.choose(choiceOf())}
          onConfirm={this.confirm}
        />
      </Animated.View>
    )
  }
}

/**
 * The top padding grows beyond 88 where the status bar plus 24 needs more.
 */
const styles = StyleSheet.create({
  panel: {
    flex: 1,
    alignSelf: 'flex-end',
    width: getPt(630),
    paddingTop: Math.max(getPt(88), screen.statusBarHeight + getPt(24)),
    paddingHorizontal: getPt(32),
    paddingBottom: screen.bottomInset,
    borderTopLeftRadius: getPt(20),
    borderBottomLeftRadius: getPt(20),
    backgroundColor: Colors.white
  }
})
