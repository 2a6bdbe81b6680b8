import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { BaseModal } from '../../kit/modal/BaseModal'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import add from '../../sources/icons/add-circle.svg'
import apps from '../../sources/icons/apps.svg'
import scan from '../../sources/icons/scan.svg'
import { BarMenu, BarMenuRow } from './BarMenu'

const rows = [
  { label: '添加设备', icon: add, page: 'openAddDeviceController', category: categoryConf.TAB_ACCESSORIES_ACC },
  { label: '扫一扫', icon: scan, page: 'openScanCodePage', category: categoryConf.TAB_ACCESSORIES_SCAN },
  { label: '更多应用', icon: apps, page: 'showMoreModulesPopupView', category: categoryConf.TAB_ACCESSORIES_APP }
] as const

export class AddDeviceMenu extends BaseModal<{ layoutId?: number }> {
  static override defaultProps = { ...BaseModal.defaultProps, hasAnimated: false }

  private open({ page, category }: (typeof rows)[number]) {
    this.hide()
    NativeInterface[page]()
    reportClick(category, { featurepage_id: this.props.layoutId })
  }

  override renderModalContent() {
    return (
      <BarMenu side="right">
        {rows.map((row) => (
          <BarMenuRow key={row.label} label={row.label} icon={row.icon} onPress={() => this.open(row)} />
        ))}
      </BarMenu>
    )
  }
}
