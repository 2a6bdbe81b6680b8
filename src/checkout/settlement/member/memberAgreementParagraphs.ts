/*
 * Holds the member service agreement as data, in reading order: each paragraph has a type and a
 * list of styled spans. Small builders fill in the types, so the list itself reads almost like
 * plain text. Nothing is drawn here; whoever renders the list has to pick the looks from `type`
 * and `styleType`.
 */
import { serviceHotline } from '../../../settings'

interface Span {
  styleType: 'common' | 'bold' | 'red' | 'mini'
  text: string
}

interface Paragraph {
  type: 'date' | 'warn' | 'title' | 'content' | 'contact'
  /**
   * The tuple type asks for at least one span, so a paragraph without text is a compile error.
   */
  content: [Span, ...Span[]]
}

const common = (text: string): Span => ({ styleType: 'common', text })
const bold = (text: string): Span => ({ styleType: 'bold', text })
const red = (text: string): Span => ({ styleType: 'red', text })

/**
 * Takes its parameter type from Paragraph, so calling it with no span doesn't compile either. It
 * serves clauses that change style midway, as 1.1 does with a bold term before a common
 * definition, and those set wholly in bold or red.
 */
const mixed = (...content: Paragraph['content']): Paragraph => ({ type: 'content', content })
/**
 * The short form for a clause that is in the common style from end to end.
 */
const clause = (text: string) => mixed(common(text))
const title = (text: string): Paragraph => ({ type: 'title', content: [bold(text)] })
const contact = (text: string): Paragraph => ({ type: 'contact', content: [{ styleType: 'mini', text }] })

/**
 * Clause numbers are typed into the texts, so adding or removing a clause means renumbering by
 * hand. Some entries lean on their neighbours: 2.5 introduces the two red items after it, 4.18
 * refers back to 4.17, and 7.3 announces the contact lines. The array is built once, on import,
 * and the hotline is read at that moment.
 */
export const memberAgreementParagraphs: Paragraph[] = [
  { type: 'date', content: [common('生效日期：2026年1月1日')] },
  { type: 'warn', content: [red('请您在开通前仔细阅读本协议，并特别留意以粗体标示的条款。')] },
  mixed(
    common('本协议由您与澜朵商城的运营方（以下称“商城”）就ZODA会员服务订立。'),
    bold('您勾选开卡、支付会员费或使用会员权益，即表示已阅读并同意本协议，'),
    common('本协议自此对双方具有约束力。')
  ),

  title('第一条 定义'),
  mixed(
    bold('1.1 ZODA会员：'),
    common('指支付会员费或以商城认可的其他方式取得会员资格，在有效期内享有会员权益的用户。')
  ),
  mixed(bold('1.2 兑换码激活：'), common('指在有效期内输入商城或其合作方发放的兑换码，以开通或延长会员资格。')),

  title('第二条 会员条款的确认与接受'),
  clause('2.1 您应具备完全民事行为能力；未成年人应在监护人同意并陪同下开通会员。'),
  clause('2.2 会员费及有效期以开通页面的展示为准，有效期自支付成功或激活之时起算。'),
  clause('2.3 有效期内再次开通的，新的有效期自原有效期届满之日起顺延。'),
  clause('2.4 有效期届满而未续费的，会员资格自动终止，商城不会自动扣费。'),
  mixed(red('2.5 会员服务开通后即时生效。除法律另有规定外，下列情形不退还会员费：')),
  mixed(red('（1）您在有效期内自行停止使用会员服务或注销账号；')),
  mixed(red('（2）您因违反本协议而被暂停或终止会员资格。')),

  title('第三条 会员权益'),
  clause('3.1 会员可享受会员价、专享优惠券、购物返澜币等权益，其内容、范围和使用方法以会员中心的说明为准。'),

  title('第四条 会员须知'),
  clause('4.1 您应提供真实、准确的账号信息，并在信息变化时及时更新。'),
  clause('4.2 会员资格与开通时的账号绑定，不能转移至其他账号。'),
  clause('4.3 您应妥善保管账号和密码，发现被他人使用时应立即联系客服。'),
  clause('4.4 会员权益仅供您个人及家庭消费使用。'),
  clause('4.5 您不得出售、出租或出借会员资格及会员权益。'),
  clause('4.6 您不得以转售牟利为目的，利用会员价批量购买商品。'),
  clause('4.7 您不得使用自动化程序、系统漏洞或虚假交易获取权益。'),
  clause('4.8 您不得使用盗取、伪造或来源不明的兑换码。'),
  clause('4.9 会员价仅适用于带有会员价标识的商品，以结算页显示的金额为准。'),
  clause('4.10 会员权益能否与其他优惠同时使用，以相应活动的规则为准。'),
  clause('4.11 优惠券应在其有效期内使用，不找零，不兑现，过期不补发。'),
  clause('4.12 澜币的获得、使用和有效期适用商城公布的澜币规则。'),
  clause('4.13 订单退款时，因该订单获得的澜币及其他奖励将相应扣回。'),
  clause('4.14 开卡赠品数量有限；赠品缺货时，商城可提供价值相当的替代品。'),
  clause('4.15 由合作方提供的权益，同时适用合作方的服务规则。'),
  clause('4.16 商城按照隐私政策处理为提供会员服务所必需的个人信息。'),
  mixed(bold('4.17 您违反本条约定的，商城可视情节予以警告、取消相关订单、收回不当获得的权益、暂停或终止会员资格。')),
  clause('4.18 您对上述处理有异议的，可向客服申诉，商城将在十五个工作日内答复。'),

  title('第五条 协议的变更'),
  mixed(common('5.1 商城可根据法律法规或服务的变化修订本协议，'), bold('修订内容将在生效前至少七日于会员中心公示。')),
  mixed(bold('5.2 您不同意修订内容的，可在其生效前联系客服终止服务；生效后继续使用的，视为接受修订后的协议。')),

  title('第六条 法律适用与争议解决'),
  clause('6.1 本协议的订立、履行和解释适用中华人民共和国法律。'),
  clause('6.2 因本协议产生争议的，双方应首先友好协商，也可请求消费者组织调解。'),
  clause('6.3 协商或调解不成的，任何一方均可向有管辖权的人民法院提起诉讼。'),

  title('第七条 其他'),
  clause('7.1 本协议未约定的事项，适用商城的用户协议及已公布的规则。'),
  clause('7.2 本协议的部分条款无效的，不影响其余条款的效力。'),
  clause('7.3 如有疑问或建议，您可通过以下方式联系我们：'),
  contact('在线客服：在任一商品页面点击“客服”'),
  contact(`消费者热线：${serviceHotline}`)
]
