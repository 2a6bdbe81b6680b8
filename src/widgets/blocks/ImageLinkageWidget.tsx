/*
 * Shows a row of parent pictures and, below it, the children of the chosen one. Both rows only
 * draw what they are told: presses come back here, are reported to the statistics and then change
 * the one shared state. The button, where there is one, opens the chosen child.
 */
import { useState } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import type { RendererProps } from '../../layout/container/renderer'
import type { LinkagePicture, LinkageStrip } from '../../layout/model/viewModels'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { StyleSheet, View } from '../../toolkit'
import { LinkageRow } from './LinkageRow'

const linkOf = ({ content }: LinkagePicture) => content && JSON.stringify(content)

/** Two rows of pictures: the upper one chooses what the lower one offers. With a button, a picture is only chosen. */
export function ImageLinkageWidget(props: Partial<RendererProps<'IMAGE_LINKAGE'>>) {
  const { parInfo, subInfo, parItemList = [], subItemList = [], btnImg, layoutId, onItemPress } = props
  // Parent and child share one object, so choosing another parent drops the old child in the same
  // step.
  const [chosen, choose] = useState<{ parent: number; child?: number }>({ parent: 0 })
  if (!parItemList.length) return null

  // A refreshed layout may have fewer pictures.
  const isStillThere = chosen.parent < parItemList.length
  // If parent 3 was chosen and a refresh leaves two pictures, the first parent is shown and the
  // old child no longer counts.
  const currentParIndex = isStillThere ? chosen.parent : 0
  // With a button the first child is chosen from the start, so the button has something to open.
  // Without one no child is marked before a press.
  const currentSubIndex = (isStillThere ? chosen.child : undefined) ?? (btnImg ? 0 : undefined)
  const children = subItemList[currentParIndex]?.itemList

  const report = (row: LinkageStrip | undefined, picture: LinkagePicture, index: number) =>
    reportClick(categoryConf.CLICK_IMAGE_LINKAGE_WIDGET_PIC, {
      featurepage_id: layoutId,
      module_name: row?.module_name,
      pic_name: picture.title,
      pic_id: index,
      position: picture.type === 'switch' ? 1 : 2,
      jump_instruction: linkOf(picture)
    })
  // A key that is 0 or missing opens nothing.
  const open = ({ key }: LinkagePicture) => key && onItemPress?.(key)

  const pressParent = (picture: LinkagePicture, index: number) => {
    report(parInfo, picture, index)
    // A press on the current parent is reported but keeps the chosen child, which a new object
    // would drop.
    if (index !== currentParIndex) choose({ parent: index })
  }
  const pressChild = (picture: LinkagePicture, index: number) => {
    report(subInfo, picture, index)
    choose({ parent: currentParIndex, child: index })
    if (!btnImg) open(picture)
  }
  const pressButton = () => {
    // An empty group, or a child index beyond a shortened one, ends here: nothing is reported or
    // opened.
    const child = children?.[currentSubIndex ?? 0]
    if (!child) return
    reportClick(categoryConf.CLICK_IMAGE_LINKAGE_WIDGET_BUTTON, {
      pic1_name: parItemList[currentParIndex]?.title,
      pic2_name: child.title,
      jump_instruction: linkOf(child)
    })
    open(child)
  }
  return (
    <View style={styles.rows}>
      <LinkageRow info={parInfo} itemList={parItemList} current={currentParIndex} onPress={pressParent} />
      {children && (
        // Another group begins at its first picture.
        <LinkageRow
          key={currentParIndex}
          info={subInfo}
          itemList={children}
          current={currentSubIndex}
          onPress={pressChild}
        />
      )}
      {btnImg ? (
        <PressArea accessibilityLabel="去看看" onPress={pressButton}>
          <BaseImage source={btnImg} style={styles.button} />
        </PressArea>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({ rows: { rowGap: getPt(20) }, button: { width: getPt(710) } })
