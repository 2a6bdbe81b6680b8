/*
 * Lets the user pick pictures for an argument, look at them in a viewer and upload them. The grid
 * owns the picked pictures, and this component reads them through a ref when they are needed. The
 * form around it calls the two public methods through a ref of its own.
 */
import { Component, createRef } from 'react'
import { BusiType } from '../../../foundation/enums/ImageUploadUtilEnums'
import { uploadPictures } from '../../../foundation/inject/pictures'
import type { Id } from '../../../foundation/util/ids'
import { ImageViewerModal, type ViewedImage } from '../../../kit/images/ImageViewerModal'
import { PictureGrid, type PictureGridProps } from '../../../kit/images/PictureGrid'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'

interface ArgumentImageBoxProps extends Pick<PictureGridProps, 'uploadImgChange' | 'style'> {
  /**
   * Used for statistics alone.
   */
  articleId?: Id
}

const MOST_PICTURES = 4

/** The pictures of an argument that is being written. */
export class ArgumentImageBox extends Component<ArgumentImageBoxProps, { viewed: ViewedImage[]; viewerIndex: number }> {
  override state = { viewed: [] as ViewedImage[], viewerIndex: 0 }

  private readonly grid = createRef<PictureGrid>()
  private readonly viewer = createRef<ImageViewerModal>()

  getCurrentImgs() {
    // Before the grid is mounted there are no pictures, and callers still get an array.
    return this.grid.current?.getCurrentImgs() ?? []
  }

  /** Answers the pictures' addresses, or nothing when the upload has failed. */
  async uploadImageBatch() {
    // The pictures are read at the moment of the call, so the upload takes what the grid holds
    // then.
    const uploaded = await uploadPictures(BusiType.TOPIC, this.getCurrentImgs())
    return uploaded?.map(({ url }) => url)
  }

  private readonly showImageViewerDialog = (viewerIndex: number) => {
    reportClick(categoryConf.CLICK_TOPIC_ACT_PREVIEW_IMAGE, { topic_id: this.props.articleId, loc_id: 2 })
    const viewed = this.getCurrentImgs().map(({ filePath }) => ({ url: filePath }))
    // The viewer opens in the callback, after the new pictures and index have been rendered;
    // opened earlier, it could show the previous ones.
    this.setState({ viewed, viewerIndex }, () => this.viewer.current?.show())
  }

  override render() {
    const { uploadImgChange, style } = this.props
    return (
      <>
        <PictureGrid
          ref={this.grid}
          {...{ uploadImgChange, style }}
          imgLength={MOST_PICTURES}
          imgPaddingRight={20}
          onPicturePress={this.showImageViewerDialog}
        />
        <ImageViewerModal
          ref={this.viewer}
          images={this.state.viewed}
          index={this.state.viewerIndex}
          onPress={() => this.viewer.current?.hide()}
        />
      </>
    )
  }
}
