/*
 * Draws the inputs of the withdrawal form and keeps no state itself. Texts come from the store,
 * and each edit goes straight back to it, so a saved card that arrives late appears without
 * further work. The bank and the area are rows that only report a press; the page opens the
 * dialogs for them.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { ScrollView, StyleSheet, Text, View } from '../../../toolkit'
import { asSent } from '../../asSent'
import { FormSelectRow, subPosConf } from '../../forms/FormSelectRow'
import { FormTextInput } from '../../forms/FormTextInput'
import { formStyles } from '../../forms/formStyles'
import { regTypeConf, WRONG_CARD_NUMBER } from '../../forms/WithdrawalCheckUtil'
import type { TextField, WithDrawalStore } from './WithDrawalStore'

interface WithdrawalFieldsProps {
  store: WithDrawalStore
  /**
   * Undefined when the wallet didn't know it; the amount then gets no upper limit from here.
   */
  balance?: number
  onBankPress: () => void
  onAreaPress: () => void
}

/**
 * Properties of a row that opens a dialog. Until something is chosen, its text is drawn in the
 * pale colour of a hint.
 */
const choice = (desc: string, isChosen: boolean) => ({
  showSubTitle: true,
  subPos: subPosConf.LEFT,
  selectObj: { desc },
  subTitleStyle: isChosen ? formStyles.words : styles.unchosen
})

export const WithdrawalFields = observer(function WithdrawalFields(props: WithdrawalFieldsProps) {
  const { store, balance, onBankPress, onAreaPress } = props
  // Read while rendering, so the observer draws again when one of them changes.
  const { texts, application, bank, area } = store
  // Ties an input to one field of the store. For "amount" it shows the amount's text and passes
  // each edit on under that name.
  const bound = (field: TextField) => ({
    detail: texts[field],
    // From the first edit on, the field counts as touched and the saved card no longer fills it.
    onChangeText: (text: string) => store.type(field, text)
  })
  // 广东省 and 佛山市 give 广东省佛山市; without an area the hint stands in its place.
  const fullDivisionName = area?.map(({ name }) => name).join('') ?? '省份/城市'
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <View style={formStyles.section}>
        <FormTextInput title="账户余额" symbol="¥" editable={false} detail={asSent(balance)} />
        <FormTextInput
          title="提现金额"
          symbol="¥"
          placeholder="最低提现金额10元"
          inputMode="decimal"
          hasBorder={false}
          regType={regTypeConf.CHECKAMOUNT}
          maxValue={balance}
          {...bound('amount')}
        />
      </View>
      <View style={formStyles.section}>
        <FormTextInput title="姓名" placeholder="请输入开户人姓名" maxLength={10} {...bound('name')} />
        <FormTextInput
          title="手机号码"
          placeholder="请输入手机号码"
          maxLength={11}
          inputMode="numeric"
          {...bound('mobile')}
        />
        <FormSelectRow title="开户行" {...choice(application.bankName, Boolean(bank))} pressCallback={onBankPress} />
        <FormSelectRow title="所属地区" {...choice(fullDivisionName, Boolean(area))} pressCallback={onAreaPress} />
        <FormTextInput
          title="银行卡号"
          placeholder="请输入收款账号"
          maxLength={19}
          inputMode="numeric"
          hasBorder={false}
          regType={regTypeConf.BANKNUMBER}
          regTips={WRONG_CARD_NUMBER}
          {...bound('cardNumber')}
        />
      </View>
      <Text style={styles.tips}>
        预计<Text style={styles.duration}>15-20个工作日</Text> 到账，单日提现限额 5000元
      </Text>
    </ScrollView>
  )
})

/**
 * Stands below its users, which works because they read it only while rendering, after the whole
 * module has run.
 */
const styles = StyleSheet.create({
  unchosen: { color: Colors.text.tipsGrayLight },
  tips: {
    paddingVertical: getPt(24),
    paddingHorizontal: getPt(32),
    fontSize: FontSizes.f24,
    color: Colors.text.tipsGray
  },
  duration: { color: Colors.brand }
})
