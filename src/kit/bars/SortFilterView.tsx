/*
 * Switches between a title bar and a search box above a row of selectors, and passes their events
 * to the owner. The search icon opens the box, cancelling returns to the title if there is one.
 * Just one of the two upper bars is mounted at a time, so its reference is null while the other
 * shows, and its own state is lost with the switch. The handle for the owner forwards to whichever
 * parts are there.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import searchIcon from '../../sources/icons/search.svg'
import { Image, StyleSheet, TouchableOpacity, View } from '../../toolkit'
import { NavigationBar } from './NavigationBar'
import { SearchBar } from './SearchBar'
import { SortFilterBar, type SortFilterBarRef } from './SortFilterBar'
import type { SortSelector } from './sortSelectors'

export interface SortFilterViewProps<Selector extends SortSelector = SortSelector> {
  title?: string
  selectorList?: Selector[]
  /** Without a title the search box is always there. */
  needTitle?: boolean
  defaultSearchValue?: string
  searchPlaceholder?: string
  onSortSelected?: (index: number, isAscending: boolean, selector: Selector) => void
  onCancelPress?: () => void
  onChangeText?: (text: string) => void
  onSearch?: (text: string) => void
  onSearchBtnPress?: () => void
  ref?: Ref<SortFilterViewRef>
}

export interface SortFilterViewRef {
  /** Counts what loads in the title bar, while that is shown. */
  setLoading(loading?: boolean): void
  resetSelectBar(): void
  resetSearchBar(): void
}

/**
 * An owner whose selectors carry more fields has to pass its own list, since these would reach
 * onSortSelected without them.
 */
const usualSelectors: SortSelector[] = [{ tag: '最新', defaultDirection: 'desc' }, { tag: '价格' }]

/** A title whose search icon opens a search box in its place, above a sort bar. */
export function SortFilterView<Selector extends SortSelector>(props: SortFilterViewProps<Selector>) {
  const { title, selectorList = usualSelectors as Selector[], needTitle = true, ref } = props
  // Read only at the start; a later change of needTitle takes effect with the next cancel.
  const [showSearchBar, setShowSearchBar] = useState(!needTitle)
  const navigationBar = useRef<NavigationBar>(null)
  const searchBar = useRef<SearchBar>(null)
  const sortBar = useRef<SortFilterBarRef>(null)
  useImperativeHandle(ref, () => ({
    // Dropped while the search box shows. The title bar counts from 0 again after a search, and an
    // earlier load that ends then leaves it at 0.
    setLoading: (loading) => navigationBar.current?.setLoading(loading),
    // The sort bar gets no starting place here, so this leaves nothing selected.
    resetSelectBar: () => sortBar.current?.reset(),
    // Does nothing while the title shows. The owner gets no callback for the cleared text.
    resetSearchBar: () => searchBar.current?._clearInput()
  }))

  const openSearch = () => {
    setShowSearchBar(true)
    props.onSearchBtnPress?.()
  }
  const cancel = () => {
    // With a title this gives false and removes the box along with its keyword; without one it
    // gives true and the box stays.
    setShowSearchBar(!needTitle)
    props.onCancelPress?.()
    // Tells an owner that filters while typing that no text is in force any more.
    props.onChangeText?.('')
  }
  const searchButton = (
    <TouchableOpacity accessibilityLabel="搜索" hitSlop={getPt(50)} onPress={openSearch}>
      <Image source={searchIcon} style={styles.searchIcon} />
    </TouchableOpacity>
  )
  // A box opened from the title takes the focus, one that is always there waits for a press. The
  // index from the sort bar is looked up in the very list the bar was given, so the two must stay
  // the same.
  return (
    <View>
      {showSearchBar ? (
        <SearchBar
          ref={searchBar}
          autoFocus={needTitle}
          defaultValue={props.defaultSearchValue}
          placeholder={props.searchPlaceholder}
          style={styles.searchBar}
          onSearch={(text = '') => props.onSearch?.(text)}
          onChangeText={props.onChangeText}
          onCancelPress={cancel}
        />
      ) : (
        <NavigationBar ref={navigationBar} title={title} noLine style={styles.titleBar} rightButton={searchButton} />
      )}
      <SortFilterBar
        ref={sortBar}
        selectorList={selectorList}
        onSelected={(index, isAscending) => props.onSortSelected?.(index, isAscending, selectorList[index] as Selector)}
      />
    </View>
  )
}

/**
 * The title bar leaves room for the status bar by itself; the search box in its place needs that
 * padding from here.
 */
const styles = StyleSheet.create({
  titleBar: { backgroundColor: Colors.white },
  searchBar: { paddingTop: NavBarStyles.General.StatusBarHeight },
  searchIcon: { width: getPt(56), height: getPt(56), tintColor: Colors.black }
})
