/*
 * Lays out one partner's right: its price and name, a recharge field when one is needed, and the
 * explanatory texts below. It keeps no state of its own. The typed text and its error flag come in
 * as props, and each change goes back to the parent through `onType`. The product type decides, by
 * way of `targetOf`, whether there is a field and which words stand beside it.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { pictures } from '../../settings'
import { Image, StyleSheet, Text, View } from '../../toolkit'
import { type Paragraph, TextSection } from '../TextSection'
import { RechargeInput } from './RechargeInput'
import type { DifferentRightInfo } from './records'
import { targetOf } from './rightRules'

/**
 * Shown for every right, whatever its flags say. The numbers are part of the text, so a paragraph
 * added or removed means renumbering by hand.
 */
const warmTips = [
  '1、一旦发现活动参与者有使用脚本作弊、一人使用多个账户等违规及不正当行为，澜朵有权取消该用户参与活动的资格，并冻结或取消已发放的奖励。对情况恶劣者，澜朵有权取消相关用户在平台参与奖励服务的资格。',
  '2、任何存在使用物联网或未实名卡，或使用被任务平台或者第三方认定为或标记为黑产囤积号码、诈骗号码、羊毛党号码、异常号码段号码、非实名用户等情形的用户，将被认定为非正常用户。一旦认定为非正常用户，平台有权取消该用户的全部活动赠品/奖励，并保留追究法律责任的权利。'
]

/**
 * The keys are the targets that `targetOf` can give. A target added there needs its label and
 * placeholder here, because the render looks both up without a fallback.
 */
const fields = {
  phone: { label: '充值手机号', placeholder: '请输入充值手机号' },
  account: { label: '充值账号', placeholder: '请输入充值账号' }
}

/**
 * A list that is missing, null or not an array becomes an empty one, so `TextSection` gets an
 * array in each case.
 */
const linesOf = (list?: Paragraph[] | null) => (Array.isArray(list) ? list : [])

interface RightSectionsProps {
  right: DifferentRightInfo
  /** The number or the account. */
  typed: string
  isErrorTip: boolean
  onType: (typed: string) => void
}

/** All of a right that stands under its pictures. */
export function RightSections({ right, typed, isErrorTip, onType }: RightSectionsProps) {
  // Undefined for a product type that `rightKinds` doesn't know, and for one that needs nothing
  // typed, such as a point card. The whole recharge block is then left out.
  const target = targetOf(right)
  // Each of the two optional texts depends on its flag being exactly 1, not on its list. With the
  // flag at 1 and the list null, the section is still mounted, with no paragraphs.
  return (
    <>
      <View style={styles.head}>
        <View style={styles.priceRow}>
          <Image source={pictures.coin} style={styles.coin} />
          <Text style={styles.cash}>
            <Text style={styles.coins}>{right.plusPoints}</Text>+¥{right.price}
          </Text>
        </View>
        <Text numberOfLines={2} style={styles.name}>
          {right.name}
        </Text>
        {target && (
          <View style={styles.recharge}>
            <Text style={styles.label}>{fields[target].label}</Text>
            <RechargeInput
              keys={target}
              placeholder={fields[target].placeholder}
              value={typed}
              isErrorTip={isErrorTip}
              valueChange={onType}
            />
          </View>
        )}
      </View>
      <View style={styles.texts}>
        {right.exchangeType === 1 && <TextSection heading="兑换说明" paragraphs={linesOf(right.exchangeDescListNew)} />}
        {right.instructions === 1 && <TextSection heading="使用说明" paragraphs={linesOf(right.instructionsListNew)} />}
        <TextSection heading="温馨提示" paragraphs={warmTips} />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  head: { gap: getPt(10), paddingHorizontal: getPt(32), paddingVertical: getPt(28), backgroundColor: Colors.white },
  priceRow: { flexDirection: 'row', alignItems: 'center', gap: getPt(10) },
  coin: { width: getPt(44), height: getPt(44) },
  coins: { fontSize: FontSizes.f56, fontWeight: 'bold', color: Colors.priceRed },
  cash: { fontSize: FontSizes.f32, fontWeight: '500', color: Colors.priceRed },
  name: { fontSize: FontSizes.f32, lineHeight: getPt(46), fontWeight: 'bold', color: Colors.text.titleGray },
  recharge: { marginTop: getPt(20) },
  label: { fontSize: FontSizes.f26, color: Colors.text.contentGray },
  texts: { marginTop: getPt(16), paddingVertical: getPt(12), backgroundColor: Colors.white }
})
