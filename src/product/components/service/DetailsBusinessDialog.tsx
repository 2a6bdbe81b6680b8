/*
 * Draws the row that names the supplier and its guarantees, and owns the sheet with the full
 * terms. One handler call per render supplies the data of both. The sheet is driven through a ref,
 * and there are two ways to open it: from the row, without a way back, or from the delivery
 * addresses, with a button that returns there. Both settle that button first and then go through
 * the same reporting step.
 */
import { Component, createRef } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import type { Id } from '../../../foundation/util/ids'
import { sameByJson } from '../../../foundation/util/values'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import { StyleSheet, Text, View } from '../../../toolkit'
import { DetailsBusinessCardHandler } from '../../handlers/DetailsBusinessCardHandler'
import type { ServiceTerms } from '../../records'
import { desKey } from '../../tables'
import type { BusinessCardUiObj } from '../../viewModels'
import { Arrow, InfoRow, LINE_HEIGHT } from '../InfoRow'
import { NoteLine } from '../NoteLine'
import { DetailsBusinessModal } from './DetailsBusinessModal'
import { Guarantees, WorryFreeBadge } from './Guarantees'

interface DetailsBusinessDialogProps extends ServiceTerms {
  serviceTime?: number
  presentSku?: Id | null
  spuId?: Id | null
  /** A worry-free guarantee was pressed; only price protection has a key. */
  freeBuyDesPress?: (key?: string) => void
  /** Leads back to the delivery addresses. */
  openAddressFrom?: () => void
}

function ServiceCard({ card, onPress }: { card: BusinessCardUiObj; onPress: () => void }) {
  // The row's own arrow is off because the title line below draws one, beside the supplier and the
  // title.
  return (
    <InfoRow label={<WorryFreeBadge />} hasArrow={false} onPress={onPress}>
      <View style={styles.titleLine}>
        <Text style={[styles.supplier, { backgroundColor: card.titleLeftBgColor }]}>{card.titleLeftText}</Text>
        <Text numberOfLines={1} style={[styles.title, { color: card.titleColor }]}>
          {card.cardTitle}
        </Text>
        <Arrow />
      </View>
      <Guarantees entries={card.desList} style={styles.box} />
      {card.cardUiBottomDesList.map(({ iconText, desc, key }) => (
        <NoteLine
          key={iconText}
          tag={iconText}
          text={desc}
          tone={key === desKey.PRICE_PROTECT ? 'protection' : 'service'}
        />
      ))}
    </InfoRow>
  )
}

/** The row that says who ships and services a product, with the sheet that it opens. */
export class DetailsBusinessDialog extends Component<DetailsBusinessDialogProps> {
  private readonly handler = new DetailsBusinessCardHandler()
  /**
   * Null until the sheet is mounted; the optional calls below then do nothing.
   */
  private readonly modal = createRef<DetailsBusinessModal>()

  /** New callbacks alone draw nothing. */
  override shouldComponentUpdate(props: DetailsBusinessDialogProps) {
    // A skipped update still replaces this.props but leaves the sheet with its old elements. That
    // is why callbacks are looked up in this.props at the moment of a press; handing
    // freeBuyDesPress straight to the sheet could leave it with an outdated function.
    return !sameByJson(props, this.props)
  }

  /** For a shopper who comes from the delivery addresses: the sheet has a button that leads back there. */
  otherShowDialog() {
    // The flag outlives a closing of the sheet, so it has to be set at each opening, before the
    // sheet shows.
    this.modal.current?.showBottomBtn()
    this.open()
  }

  hideDetailsBusinessDialog() {
    this.modal.current?.hide()
  }

  private readonly showDialog = () => {
    // Clears what an earlier otherShowDialog may have left; otherwise a plain press on the row
    // could show the button back to the addresses.
    this.modal.current?.hideBottomBtn()
    this.open()
  }

  /**
   * Shared by both ways in, so that an opening is reported once whichever way it came.
   */
  private open() {
    reportClick(categoryConf.DETAIL_PRODUCT_SERVICE, { sku_id: this.props.presentSku, spu_id: this.props.spuId })
    this.modal.current?.show()
  }

  private readonly businessBack = () => {
    // The guarantees go away before the addresses are asked for, so that one sheet gives way to
    // the other.
    this.hideDetailsBusinessDialog()
    this.props.openAddressFrom?.()
  }

  override render() {
    // The text of row and sheet comes from the same call, which keeps the two in step with the
    // same props.
    const { cardUiObj, dialogUiObj } = this.handler.getInitData(this.props, this.props.serviceTime)
    return (
      <>
        <ServiceCard card={cardUiObj} onPress={this.showDialog} />
        <DetailsBusinessModal
          ref={this.modal}
          dialogUiObj={dialogUiObj}
          freeBuyDesPress={(key) => this.props.freeBuyDesPress?.(key)}
          businessBack={this.businessBack}
        />
      </>
    )
  }
}

const styles = StyleSheet.create({
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: getPt(8), height: LINE_HEIGHT },
  supplier: {
    paddingHorizontal: getPt(8),
    borderRadius: getPt(6),
    fontSize: getPt(20),
    lineHeight: getPt(32),
    color: Colors.white
  },
  title: { flex: 1, fontSize: getPt(22) },
  box: {
    justifyContent: 'space-between',
    padding: getPt(16),
    borderRadius: getPt(12),
    backgroundColor: Colors.background
  }
})
