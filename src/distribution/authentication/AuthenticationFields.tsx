/*
 * Lays out the identity form: name and number, the two sides of the card, and a note on why they
 * are needed. It keeps no copy of the input. Values are read from the store's `entries`, each
 * change goes back through `enter`, and the store's new `entries` object makes the observer draw
 * again. Whether the input is complete or may be sent is left to the store and the page.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import cardBack from '../../sources/distribution/card-back.svg'
import cardFront from '../../sources/distribution/card-front.svg'
import { ScrollView, StyleSheet, Text, View } from '../../toolkit'
import { FormTextInput } from '../forms/FormTextInput'
import { formStyles } from '../forms/formStyles'
import { regTypeConf, WRONG_ID_NUMBER } from '../forms/WithdrawalCheckUtil'
import type { AuthenticationFormStore } from './AuthenticationFormStore'
import { IdCardPhotoBox } from './IdCardPhotoBox'

/**
 * `field` names the entry that a photo is stored under, and the rest goes to the box as props. `as
 * const` keeps the field names as literals; as plain strings they could not index `entries` or be
 * passed to `enter`.
 */
const photos = [
  { field: 'frontPicURL', side: '身份证正面', bitMap: cardFront },
  { field: 'backPicURL', side: '身份证反面', bitMap: cardBack }
] as const

/**
 * Has to be an observer, since the parent passes the same store object each time and a change
 * inside it would otherwise not redraw the fields.
 */
export const AuthenticationFields = observer(function AuthenticationFields(props: { store: AuthenticationFormStore }) {
  // `entries` is read during rendering, which is what subscribes this component to it. `enter` can
  // be taken off the store because it is a bound action.
  const { entries, enter } = props.store
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <View style={formStyles.section}>
        <View style={styles.head}>
          <Text style={styles.heading}>身份信息</Text>
          <Text style={[styles.tip, formStyles.error]}>请确保身份证信息真实有效</Text>
        </View>
        <FormTextInput
          title="真实姓名"
          showRequired
          placeholder="请输入您的真实姓名"
          detail={entries.name}
          onChangeText={(text) => enter('name', text)}
        />
        <FormTextInput
          title="身份证号"
          showRequired
          placeholder="身份证号（将加密处理）"
          maxLength={18}
          hasBorder={false}
          regType={regTypeConf.IDCARDNUMBER}
          regTips={WRONG_ID_NUMBER}
          detail={entries.identityNum}
          onChangeText={(text) => enter('identityNum', text)}
        />
      </View>
      <View style={formStyles.section}>
        <View style={styles.head}>
          <Text style={styles.heading}>身份证正反面</Text>
        </View>
        <View style={styles.photos}>
          {photos.map(({ field, ...box }) => (
            <IdCardPhotoBox key={field} {...box} cardImgUrl={entries[field]} onChange={(url) => enter(field, url)} />
          ))}
        </View>
      </View>
      <View style={styles.reasons}>
        <Text style={[styles.tip, styles.question]}>为什么要实名认证？</Text>
        <View style={styles.reason}>
          <View style={styles.dot} />
          <Text numberOfLines={2} style={styles.tip}>
            按照国家规定，实名认证通过后，您的钱包将更加安全，可以进行提现。
          </Text>
        </View>
      </View>
    </ScrollView>
  )
})

/**
 * The tips may shrink, so long text wraps inside its row instead of pushing past the edge. The dot
 * is centred on the first line of the reason: with a line height of 36 and a dot of 8, (36 - 8) /
 * 2 gives the top margin of 14. Its radius of 4, half its width, makes it round.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'baseline', gap: getPt(16), paddingTop: getPt(28) },
  heading: { fontSize: FontSizes.f30, fontWeight: 'bold', color: Colors.text.titleGray },
  tip: { flexShrink: 1, fontSize: FontSizes.f24, lineHeight: getPt(36), color: Colors.text.tipsGray },
  photos: { alignItems: 'center', gap: getPt(28), paddingVertical: getPt(28) },
  reasons: { gap: getPt(8), paddingVertical: getPt(24), paddingHorizontal: getPt(32) },
  question: { color: Colors.text.contentGray },
  reason: { flexDirection: 'row', gap: getPt(12) },
  dot: { width: getPt(8), height: getPt(8), marginTop: getPt(14), borderRadius: getPt(4), backgroundColor: Colors.gray }
})
