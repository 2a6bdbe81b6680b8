import { Component, createRef } from 'react'
import { PictureGrid, type PictureGridProps } from '../../kit/images/PictureGrid'
import { RefundListStore } from './RefundListStore'

interface VoucherImageUploaderProps extends Omit<PictureGridProps, 'label'> {
  showTitle?: boolean
}

/** The proof pictures of an application. */
export class VoucherImageUploader extends Component<VoucherImageUploaderProps> {
  private readonly grid = createRef<PictureGrid>()
  private readonly store = new RefundListStore()

  /** Answers with the file ids, which are none without pictures; with nothing after a failure that has been shown. */
  uploadImageBatch() {
    return this.store.uploadImageBatch(this.grid.current?.getCurrentImgs() ?? [])
  }

  override render() {
    const { showTitle = true, ...grid } = this.props
    return <PictureGrid {...grid} ref={this.grid} label={showTitle ? '上传凭证' : undefined} />
  }
}
