/*
 * Ties plusBirthdayPopupObj in the MineStore to a MarketingPopup that is driven through a ref.
 * Each new value hands over its jump page first, and then, if show is set, opens the popup and
 * reports it.
 */
import { reaction } from 'mobx'
import { useEffect, useRef } from 'react'
import type { ActionInfo } from '../../foundation/types'
import { readJson } from '../../foundation/util/values'
import { MarketingPopup } from '../../layout/popup/MarketingPopup'
import { pictures } from '../../settings'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick, reportEvent } from '../../shell/statistics/statisticsReporter'
import type { MineStore } from './MineStore'

const closeBirthdayPopup = () => reportEvent(categoryConf.CLOSE_PLUS_BIRTHDAYGIFTS_COINS, 'close')

/** Congratulates a member whenever the service says that the birthday's coins have come. */
export function BirthdayPopup({ store }: { store: MineStore }) {
  const popup = useRef<MarketingPopup>(null)

  useEffect(() => {
    const congratulate = ({ show, jumpPage }: MineStore['plusBirthdayPopupObj']) => {
      popup.current?.setJumpPage(jumpPage)
      if (!show) return
      popup.current?.show()
      reportEvent(categoryConf.POP_PLUS_BIRTHDAYGIFTS_COINS, 'pop')
    }
    // A reaction skips the value present at mount and follows only the property itself, so the
    // store has to assign a new object to be noticed. The returned disposer ends it on unmount or
    // with another store.
    return reaction(() => store.plusBirthdayPopupObj, congratulate)
  }, [store])

  const clickBirthdayPopup = () => {
    const layoutid = readJson<ActionInfo>(store.plusBirthdayPopupObj.jumpPage)?.layoutId
    if (layoutid) reportClick(categoryConf.CLICK_PLUS_BIRTHDAYGIFTS_COINS, { layoutid })
  }
  return (
    <MarketingPopup
      ref={popup}
      imgUrl={pictures.birthdayGreeting}
      needReport={false}
      clickPopupCallback={clickBirthdayPopup}
      closePopupCallback={closeBirthdayPopup}
    />
  )
}
