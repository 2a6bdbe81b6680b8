/*
 * Draws one row for each device, with its picture, name and a check box, inside a dialog. It holds
 * no ticks of its own: they come in through the props, and a press goes back to the owner, who has
 * to pass in a changed list before the box shows it.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { CheckBox } from '../../../kit/controls/CheckBox'
import { BaseImage } from '../../../kit/images/BaseImage'
import { AbstractDialog } from '../../../kit/modal/AbstractDialog'
import { DialogTitle } from '../../../kit/modal/DialogTitle'
import { ScrollView, StyleSheet, Text, View } from '../../../toolkit'
import type { DeviceChoice } from '../../model/CountDownFormHandler'
import type { CountdownDevice } from '../../model/CountdownDay'

interface SyncDevicePickerDialogProps {
  /**
   * The `did` of a device serves as the key of its row, so it has to be unique in this list.
   */
  devList: CountdownDevice[]
  /** The ticks, in the order of the devices. */
  selectDevList: DeviceChoice[]
  /**
   * `place` is the index in `devList`, and the same index has to find the tick in `selectDevList`.
   */
  checkPress: (isTicked: boolean, place: number) => void
}

/** The refrigerators of the family, to tick those that are to show the day. */
export class SyncDevicePickerDialog extends AbstractDialog<SyncDevicePickerDialogProps> {
  override renderContent() {
    // A device without an entry in `selectDevList`, as when that list is shorter, counts as not
    // ticked.
    const { devList, selectDevList, checkPress } = this.props
    return (
      <>
        <DialogTitle title="选择设备" />
        <ScrollView style={styles.list}>
          {devList.map(({ did, deviceName, deviceImage }, place) => (
            <View key={did} style={styles.row}>
              <BaseImage source={deviceImage} size={getPt(96)} needDefault style={styles.picture} />
              <Text numberOfLines={1} style={styles.name}>
                {deviceName}
              </Text>
              <CheckBox
                checked={selectDevList[place]?.type ?? false}
                accessibilityLabel={deviceName}
                onSelect={(isTicked) => checkPress(isTicked, place)}
              />
            </View>
          ))}
        </ScrollView>
      </>
    )
  }
}

/**
 * The list grows up to 600 and then scrolls. With rows of 132, four fit whole and 72 of the fifth
 * shows.
 */
const styles = StyleSheet.create({
  list: { alignSelf: 'stretch', maxHeight: getPt(600), marginVertical: getPt(28) },
  row: { flexDirection: 'row', alignItems: 'center', gap: getPt(24), height: getPt(132), paddingHorizontal: getPt(48) },
  picture: { borderRadius: getPt(12) },
  name: { flex: 1, fontSize: getPt(30), color: Colors.text.titleGray }
})
