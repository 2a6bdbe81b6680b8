import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { goBack } from '../../kit/bars/goBack'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { FootButton } from '../../kit/controls/FootButton'
import { InvalidLayout, statusType } from '../../kit/status/InvalidLayout'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import noAddress from '../../sources/states/no-address.svg'
import { ScrollView, StyleSheet, View } from '../../toolkit'
import { AddressItem } from './AddressItem'
import { addressStore } from './addressStore'
import type { AddressRecord } from './addressTypes'

interface Props {
  /** Choose mode: a press on an address hands it to the caller and closes the page. */
  choseAddress?: boolean
  selectedId?: number
  /** Also hears of an address that the form has saved, and of the one that takes the place of a deleted one. */
  onSelectAddress?: (address: AddressRecord) => void
  fromSeckill?: boolean
  hideBackIcon?: boolean
}

interface State {
  /** The address that the caller holds. */
  checkId?: number
  /** Until this page's own load has ended, an empty list says nothing. */
  hasLoaded: boolean
}

/** The shopper's delivery addresses, to manage them or to choose one for an order. */
@observer
class AddressManagerPage extends BasePage<Props, State> {
  override readonly reloadsAtShow = true
  override state: State = { checkId: this.props.selectedId, hasLoaded: false }

  override onLoad() {
    super.onLoad()
    this.afterInteractions(async () => {
      await addressStore.fetchList(true)
      this.setState({ hasLoaded: true })
    })
  }

  /** The list of a refused load looks like an empty one. */
  override onLaterShow() {
    super.onLaterShow()
    addressStore.askAgain()
  }

  private readonly onRefresh = () => addressStore.fetchList()

  private choose(record: AddressRecord) {
    if (!this.isOnTop) return
    this.props.onSelectAddress?.(record)
    goBack()
  }

  private get formParams() {
    const { choseAddress, fromSeckill, onSelectAddress } = this.props
    const setSelectAddress = (checkId: number) => this.setState({ checkId })
    return { choseAddress, fromSeckill, onEndEditing: onSelectAddress, setSelectAddress }
  }

  private readonly add = () => {
    NavigationHelper.open('AddOrEditAddressPage', { ...this.formParams, isAdd: true })
    reportClick(categoryConf.SETTLE_ADDRESS_ADD)
  }

  private edit(oId: number) {
    reportClick(categoryConf.SETTLE_ADDRESS_MODIFY)
    const getSelectedAddress = this.followDeletion
    NavigationHelper.open('AddOrEditAddressPage', { ...this.formParams, isAdd: false, oId, getSelectedAddress })
  }

  /** The caller hears of a deletion only when its own address is gone. The first that remains takes its place. */
  private readonly followDeletion = (remaining: AddressRecord[]) => {
    const [first] = remaining
    if (!first || remaining.some(({ id }) => id === this.state.checkId)) return
    this.setState({ checkId: first.id })
    this.props.onSelectAddress?.(first)
  }

  override renderPageContent() {
    const { choseAddress, hideBackIcon } = this.props
    const { addressList } = addressStore
    const isLoading = addressStore.isLoading || !this.state.hasLoaded
    const hasRows = addressList.length > 0
    const isEmpty = !hasRows && !isLoading
    const hasFailed = isEmpty && !addressStore.isEmpty
    return (
      <View style={styles.page}>
        <NavigationBar
          title={choseAddress && !isEmpty ? '选择收货地址' : '收货地址'}
          loading={isLoading}
          needLeftButton={!hideBackIcon}
          noLine
          style={styles.white}
        />
        {isEmpty ? this.renderStatus(hasFailed) : this.renderList()}
        {(hasRows || (isEmpty && !hasFailed)) && <FootButton hasGround text="新增收货地址" onPress={this.add} />}
      </View>
    )
  }

  private renderList() {
    return (
      <ScrollView style={styles.list} contentContainerStyle={styles.rows}>
        {addressStore.addressList.map((record) => (
          <AddressItem
            key={record.id}
            record={record}
            isChecked={record.id === this.state.checkId}
            onChoose={this.props.choseAddress ? () => this.choose(record) : undefined}
            onEdit={() => this.edit(record.id)}
          />
        ))}
      </ScrollView>
    )
  }

  private renderStatus(hasFailed: boolean) {
    return (
      <InvalidLayout
        status={hasFailed ? statusType.HTTP_ERROR : statusType.EMPTY}
        contentConf={{
          httpError: () => ({ onBtnPress: this.onRefresh }),
          empty: () => ({ img: noAddress, desc: '暂无收货地址' })
        }}
        style={styles.white}
      />
    )
  }
}

export default defineScene(AddressManagerPage, { own: ['onSelectAddress'] })

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  white: { backgroundColor: Colors.white },
  list: { flex: 1 },
  rows: { paddingBottom: getPt(24) }
})
