/*
 * Turns a list of actions into the right side of a navigation bar. Up to two become buttons; from
 * three on, the first stays a button and the rest go to a menu behind a "more" control. Buttons
 * and control share one ref to that menu, which is empty while no menu is mounted.
 */
import { Fragment, type ReactNode, type Ref, useRef } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import moreIcon from '../../sources/icons/more.svg'
import { StyleSheet, TouchableOpacity, View } from '../../toolkit'
import { BaseImage } from '../images/BaseImage'
import { MoreMenuModal } from './MoreMenuModal'
import type { MenuButtonItem } from './menuItems'
import { NavigationBar, type NavigationBarProps } from './NavigationBar'

interface MenuNavigationBarProps extends Omit<NavigationBarProps, 'rightButton'> {
  /** Up to two stand side by side; of more, all but the first are in a menu. */
  buttonList?: MenuButtonItem[] | null
  /** Draws the control that opens the menu. */
  renderNewMoreRightItem?: (more: MenuButtonItem) => ReactNode
  ref?: Ref<NavigationBar>
}

/** The title bar of a screen with several actions. */
export function MenuNavigationBar(props: MenuNavigationBarProps) {
  const { buttonList, renderNewMoreRightItem, ...bar } = props
  const items = buttonList ?? []
  const menu = useRef<MoreMenuModal>(null)

  const renderButton = ({ key, icon, desc, onPress, getView }: MenuButtonItem) => {
    // An action with its own view is drawn as it is, so its presses don't pass through the closing
    // logic below.
    if (getView) return <Fragment key={key}>{getView()}</Fragment>
    const press = () => {
      // Any answer but true closes the menu. With two or fewer actions there is no menu, and the
      // optional call does nothing.
      if (onPress && onPress() !== true) menu.current?.hide()
    }
    return (
      <TouchableOpacity key={key} accessibilityLabel={desc} style={styles.button} onPress={press}>
        <BaseImage source={icon} style={styles.icon} />
      </TouchableOpacity>
    )
  }
  const renderMore = () => {
    const openMenu = () => {
      menu.current?.show()
      // The answer true keeps the press handler of `renderButton` from hiding the menu that was
      // just opened.
      return menu.current !== null
    }
    const more = { key: 'temp_more', desc: '更多', onPress: openMenu }
    return (
      <>
        {renderNewMoreRightItem ? renderNewMoreRightItem(more) : renderButton({ ...more, icon: moreIcon })}
        <MoreMenuModal ref={menu} infoList={items.slice(1)} />
      </>
    )
  }

  // Three actions give one button and a menu of two; two actions give two buttons and no menu.
  const hasMenu = items.length > 2
  const buttons = items.length > 0 && (
    <View style={styles.buttons}>
      {items.slice(0, hasMenu ? 1 : 2).map(renderButton)}
      {hasMenu && renderMore()}
    </View>
  )
  return <NavigationBar {...bar} rightButton={buttons} />
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', alignItems: 'center' },
  button: { marginLeft: getPt(32) },
  icon: { width: getPt(56), height: getPt(56) }
})
