/*
 * Draws the white boxes of the application form: price, payee and remark. The boxes keep no
 * entries of their own; they show what the shared form holds and send each edit back to it, and as
 * observers they render again when it changes. Checking the entries and reckoning the compensation
 * stay in the form.
 */
import { observer } from 'mobx-react'
import { type ReactNode, useRef } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { StringUtil } from '../../foundation/util/StringUtil'
import { ClearableTextField } from '../../kit/controls/ClearableTextField'
import pencil from '../../sources/icons/edit.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { TextInput, type TextInputRef } from '../../toolkit/TextInput'
import type { PriceProtectForm } from './PriceProtectForm'

interface BoxProps {
  /**
   * The boxes on one screen must get the same instance, since its compensation and checks draw on
   * the entries of all of them.
   */
  form: PriceProtectForm
}

/**
 * Limits both payee fields and the remark, and is also the total in the remark's counter.
 */
const LONGEST = 30

export const Box = ({ children }: { children: ReactNode }) => <View style={styles.box}>{children}</View>

/**
 * The star is only a mark; the form itself decides whether an entry is missing. The fixed title
 * width lines up the contents of the rows.
 */
const Row = ({ title, isRequired, children }: { title: string; isRequired?: boolean; children: ReactNode }) => (
  <View style={styles.row}>
    <Text style={[styles.text, styles.title]}>
      {title}
      {isRequired && <Text style={styles.red}>*</Text>}
    </Text>
    {children}
  </View>
)

/**
 * The field shows what the form kept, not what was typed: 12.345 becomes 12.34. For two pieces
 * bought at 100, entering 80 shows ¥40 below. Entering 120 empties the field, and after 300 ms it
 * holds 100, which gives ¥0. The handler can be passed without a wrapper because the form binds
 * it.
 */
export const PriceBox = observer(function PriceBox({ form }: BoxProps) {
  // Lets the pencil focus the field, as it opens no editor of its own.
  const field = useRef<TextInputRef>(null)
  return (
    <Box>
      <Row title="当前活动价" isRequired>
        {Number(form.applyAmount) > 0 && <Text style={styles.text}>¥</Text>}
        <TextInput
          ref={field}
          accessibilityLabel="当前活动价"
          inputMode="decimal"
          maxLength={16}
          value={form.applyAmount ?? ''}
          style={[styles.text, styles.price]}
          onChangeText={form.enterPrice}
        />
        <TouchableOpacity accessibilityLabel="修改价格" hitSlop={getPt(20)} onPress={() => field.current?.focus()}>
          <Image source={pencil} style={styles.pencil} />
        </TouchableOpacity>
      </Row>
      <Row title="预计补偿总额">
        <Text style={[styles.text, styles.red]}>{form.applyAmountText}</Text>
      </Row>
    </Box>
  )
})

/**
 * Each key names a property of the form, which is both read and written through it. The const
 * assertion keeps the keys literal, so that form[key] is typed.
 */
const payeeFields = [
  { key: 'receiptAccount', title: '收款账号', placeholder: '请准确填写以免打款失败' },
  { key: 'receiptAccountName', title: '收款姓名', placeholder: '安心保障：仅用于核对，严格保护隐私' }
] as const

/**
 * The method is plain text because the form's request always carries the same receipt type. Each
 * edit changes one property and leaves the other alone.
 */
export const PayeeBox = observer(function PayeeBox({ form }: BoxProps) {
  return (
    <Box>
      <Row title="收款方式">
        <Text style={styles.text}>支付宝</Text>
      </Row>
      {payeeFields.map(({ key, title, placeholder }) => (
        <Row key={key} title={title} isRequired>
          <ClearableTextField
            accessibilityLabel={title}
            placeholder={placeholder}
            maxLength={LONGEST}
            value={form[key]}
            style={styles.entry}
            onChangeText={(text) => form.change({ [key]: text })}
          />
        </Row>
      ))}
    </Box>
  )
})

/** Its children are the picture grid. */
export const RemarkBox = observer(function RemarkBox({ form, children }: BoxProps & { children: ReactNode }) {
  // The counter takes the length of the stored remark, so 12 characters read 12/30. The field is
  // multiline, yet the enter key finishes the entry instead of breaking the line.
  return (
    <Box>
      <Row title="申请说明" isRequired>
        <Text style={styles.counter}>{`${form.remark.length}/${LONGEST}`}</Text>
      </Row>
      <ClearableTextField
        accessibilityLabel="申请说明"
        placeholder="请填写您的手机号与价保申请原因，以提升审核速度"
        maxLength={LONGEST}
        multiline
        blurOnSubmit
        enterKeyHint="done"
        filter={StringUtil.filterEmoji}
        value={form.remark}
        containerStyle={styles.remark}
        style={[styles.entry, styles.twoLines]}
        onChangeText={(remark) => form.change({ remark })}
      />
      {children}
      <Text style={styles.hint}>
        需至少上传一张【点击立即购买后的填写订单页面截图】建议截图格式为jpg/png，尺寸小于3M
      </Text>
    </Box>
  )
})

/**
 * The remark's height of 84 holds two lines of 40.
 */
const styles = StyleSheet.create({
  box: { gap: getPt(16), padding: getPt(24), borderRadius: getPt(16), backgroundColor: Colors.white },
  row: { flexDirection: 'row', alignItems: 'center', height: getPt(64) },
  text: { fontSize: FontSizes.f28, color: Colors.text.titleGray },
  title: { width: getPt(200) },
  red: { color: Colors.priceRed },
  price: { flex: 1, alignSelf: 'stretch', minWidth: 0 },
  pencil: { width: getPt(36), height: getPt(36) },
  entry: { fontSize: FontSizes.f26, lineHeight: getPt(40) },
  counter: { marginLeft: 'auto', fontSize: FontSizes.f24, color: Colors.text.tipsGray },
  remark: { flexGrow: 0, flexBasis: 'auto' },
  twoLines: { height: getPt(84) },
  hint: { fontSize: FontSizes.f22, lineHeight: getPt(34), color: Colors.text.tipsGray }
})
