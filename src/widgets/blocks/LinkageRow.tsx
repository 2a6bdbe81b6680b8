/*
 * Draws a titled strip of pictures that scrolls sideways, with a mark on each that shows whether
 * it is chosen. It keeps no state: a press goes to the caller with the picture and its index, and
 * the marks change only when the caller passes another current index.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import type { LinkagePicture, LinkageStrip } from '../../layout/model/viewModels'
import { pictures } from '../../settings'
import { Image, ScrollView, StyleSheet, Text, View } from '../../toolkit'
import { BlockHeader } from '../BlockHeader'

/** What a row needs above and below its pictures, in design units. */
const AROUND_PICTURES = 154

interface LinkageRowProps {
  info?: LinkageStrip
  itemList: LinkagePicture[]
  /**
   * Index within itemList; when undefined, no picture is marked as chosen.
   */
  current?: number
  onPress: (picture: LinkagePicture, index: number) => void
}

interface PictureProps {
  picture: LinkagePicture
  isChosen: boolean
  onPress: () => void
}

function Picture({ picture: { img, title, titleColor, imgWidth, imgHeight }, isChosen, onPress }: PictureProps) {
  // A side of 0 or a missing one becomes undefined, so the style leaves it open instead of
  // squeezing the picture to nothing. The width also goes to the item, which keeps the title
  // within the picture.
  const [width, height] = [imgWidth, imgHeight].map((side) => (side ? getPt(side) : undefined))
  return (
    <PressArea role="radio" aria-checked={isChosen} style={[styles.item, { width }]} onPress={onPress}>
      <BaseImage source={img} style={[styles.picture, { width, height }]} />
      <Image source={isChosen ? pictures.linkageChosen : pictures.linkageUnchosen} style={styles.mark} />
      {title ? (
        <Text numberOfLines={1} style={[styles.title, { color: titleColor || Colors.text.titleGray }]}>
          {title}
        </Text>
      ) : null}
    </PressArea>
  )
}

/** Pictures of which one is chosen, under a title. */
export function LinkageRow({ info, itemList, current, onPress }: LinkageRowProps) {
  // Without info the whole row is left out, even if there are pictures.
  if (!info) return null
  const { img, bgImgHeight = 0 } = info
  // The first picture stands for all. At a height of 200 the row needs 354: a ground of 300 is
  // raised to 354, while one of 400 stays and the row cuts off what sticks out.
  const needed = (itemList[0]?.imgHeight ?? 0) + AROUND_PICTURES
  const ground = { height: getPt(Math.max(needed, bgImgHeight)) }
  return (
    <View style={[styles.row, !img && styles.plain]}>
      {img ? <BaseImage source={img} resizeMode="cover" style={[styles.ground, ground]} /> : null}
      <BlockHeader
        title={info.module_name}
        titleColor={info.moduleNameColor}
        subTitle={info.subTitle}
        subTitleColor={info.subTitleColor}
        style={styles.header}
      />
      <ScrollView horizontal bounces={false} contentContainerStyle={styles.strip}>
        {itemList.map((picture, index) => (
          <Picture
            key={picture.key}
            picture={picture}
            isChosen={index === current}
            onPress={() => onPress(picture, index)}
          />
        ))}
      </ScrollView>
    </View>
  )
}

/**
 * The ground is positioned absolutely and so adds nothing to the height of the row. In the strip,
 * the right padding of 14 and the last item's margin of 10 make 24, the same as on the left.
 */
const styles = StyleSheet.create({
  row: { overflow: 'hidden', paddingTop: getPt(20), paddingBottom: getPt(28), borderRadius: getPt(16) },
  plain: { backgroundColor: Colors.white },
  ground: { position: 'absolute', top: 0, left: 0, width: getPt(710) },
  header: { marginBottom: getPt(20), paddingHorizontal: getPt(24) },
  strip: { paddingLeft: getPt(24), paddingRight: getPt(14) },
  item: { marginRight: getPt(10) },
  picture: { borderRadius: getPt(8) },
  mark: { position: 'absolute', top: getPt(10), right: getPt(10), width: getPt(32), height: getPt(32) },
  title: { marginTop: getPt(8), fontSize: FontSizes.f24, lineHeight: getPt(34), textAlign: 'center' }
})
