/*
 * Holds the text of the membership rules as data: sections contain paragraphs, and paragraphs
 * contain runs of text. A run names its kind and not its look, so whatever draws it chooses colour
 * and weight.
 */
import { pictures } from '../../settings'

/**
 * The type of a run is derived from these values, so a kind added here is accepted there at once.
 */
export const runType = { PLAIN: 0, HIGHLIGHTED: 1, HEADING: 2 } as const

interface DescriptionRun {
  type: (typeof runType)[keyof typeof runType]
  text: string
}

export interface DescriptionSection {
  title: string
  chartImg?: string
  /** Paragraphs. */
  description: DescriptionRun[][]
}

const plain = (text: string): DescriptionRun => ({ type: runType.PLAIN, text })
const red = (text: string): DescriptionRun => ({ type: runType.HIGHLIGHTED, text })
/**
 * The line break belongs to the heading's own text, so the run after it in the same paragraph
 * starts on a new line.
 */
const heading = (text: string): DescriptionRun => ({ type: runType.HEADING, text: `${text}\n` })

/**
 * Sections and paragraphs stand in reading order, and numbers such as "3、" are typed into the
 * text: moving a paragraph means renumbering by hand. Amounts and periods are plain words too,
 * tied to no setting.
 */
export const levelDescription: DescriptionSection[] = [
  {
    title: '会员等级及权益',
    chartImg: pictures.gradeChart,
    description: [
      [plain('1、会员等级由成长值决定。成长值为会员本人的累计消费与其粉丝的累计消费之和。')],
      [
        plain('2、会员本人的消费首次计入时，取自澜朵可统计的各线上销售渠道。'),
        red('如某一渠道的数据不完整，以澜朵后台记录为准。'),
        plain('粉丝的消费仅统计澜朵自有渠道。')
      ],
      [
        plain('3、'),
        red('首次计入之后，仅统计澜朵自有平台的消费；累计消费达到下一等级时，会员自动升级。'),
        plain('已签收的订单计入累计消费，已付款未发货或运输中的订单暂不计入，退款、退货的金额将被扣除。')
      ],
      [
        plain('4、'),
        red('此前通过付费或邀请升级的VIP会员，在会员有效期内享有白金会员的权益。'),
        plain('有效期结束后，会员等级按累计消费确定。')
      ]
    ]
  },
  {
    title: '会员规则权益说明',
    description: [
      [
        heading('拉新奖励'),
        plain('粉丝的首笔订单满30元，会员即可获得与自己等级对应的拉新消费券。'),
        red('消费券在粉丝订单签收且无退款、退货后到账，有效期7天。')
      ],
      [
        heading('分享/粉丝消费返佣'),
        plain(
          '粉丝在商城消费，会员永久按等级获得返佣；非粉丝通过会员分享的链接购买，会员同样获得返佣。返佣比例因商品品类而异，特价商品及部分家电除外。'
        ),
        red('订单付款后佣金进入待入账账户，订单签收且无退款、退货后转入钱包余额，即可提现。')
      ],
      [
        heading('每月免邮券'),
        plain('白银及以上会员每月可获得免邮券，每张10元，全年最高360元。每月1日发放，当日即可使用。')
      ],
      [
        heading('VIP专属福利活动'),
        plain('包括会员专属价、专属新品0元购、专属秒杀和会员社群定时红包抽奖等。以上活动正在筹备中，敬请期待。')
      ]
    ]
  },
  {
    title: '免责声明',
    description: [
      [plain('澜朵保留对会员规则及权益的最终解释权。对于作弊、批量注册或批量参与活动的用户，澜朵有权取消其会员资格。')]
    ]
  }
]
