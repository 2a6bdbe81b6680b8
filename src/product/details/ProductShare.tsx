import { observer } from 'mobx-react'
import { Component, createRef } from 'react'
import { codeStore } from '../../foundation/stores/codeStore'
import { Toast } from '../../shell/overlay/Toast'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { prepareShareCode, productAction, type ShareCode } from '../components/shareCode'
import { DetailsShareDialog } from '../sections/DetailsShareDialog'
import type { PartProps } from './partProps'
import { reportPress } from './statistics'

/** The product's share sheet. Its path and code are made once, for the SKU that the page began with. */
@observer
export class ProductShare extends Component<PartProps, Partial<ShareCode>> {
  override state: Partial<ShareCode> = {}

  private readonly dialog = createRef<DetailsShareDialog>()
  private wasOpened = false

  override async componentDidMount() {
    const { presentSku, spuId } = this.props.stores.detailsStore
    this.setState(await prepareShareCode(productAction(presentSku, spuId)))
  }

  open() {
    const store = this.props.stores.detailsStore
    if (this.state.codeKey) codeStore.getMiniCode(this.state.codeKey)
    store.getProfits()
    reportPress(store, categoryConf.DETAIL_SHARE)
    if (!this.wasOpened) Toast.show('分享图已生成')
    this.wasOpened = true
    this.dialog.current?.onShowShareDialog()
  }

  override render() {
    const { presentSku, spuId, profit } = this.props.stores.detailsStore
    const { shareObj, priceUiObj } = this.props.uiObj
    const { sharePath, codeKey = '' } = this.state
    return (
      <DetailsShareDialog
        ref={this.dialog}
        skuId={presentSku}
        spuId={spuId}
        profit={profit}
        shareObj={shareObj}
        sharePath={sharePath}
        miniCode={codeStore.miniCodeObj[codeKey]}
        price={priceUiObj.preferentialPrice}
        oriPrice={priceUiObj.oriPrice}
      />
    )
  }
}
