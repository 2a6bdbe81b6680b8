/*
 * Answers the wallet of a distributor: balance and profits, identity check, bank data and
 * withdrawals. The handlers read and change the object that distributorOf gives for the signed-in
 * customer. A withdrawal needs an approved identity, which submitIdentity alone doesn't bring
 * about: it only sets the status to APPROVING.
 */
import type { IdCardApplication } from '../../../src/distribution/authentication/AuthenticationFormStore'
import { statusConf } from '../../../src/distribution/wallet/authenticationStatus'
import type { WithdrawalApplication } from '../../../src/distribution/wallet/withdrawal/WithDrawalStore'
import { withdrawalAgreementAddress } from '../../../src/settings'
import { api } from '../catalog'
import { Refusal, type Route, type ServiceRequest, serve, signedIn, succeed, succeedWithPage } from '../route'
import { bankDistricts, banks } from '../samples/banks'
import { balanceOf, distributorOf, openWithdrawalOf, profitOf, withdrawalStatus } from '../shop/distributors'
import { withdrawalAgreementPdf } from '../web/withdrawalAgreementPdf'
import { clock, DAY } from '../world'

const own = (request: ServiceRequest) => distributorOf(signedIn(request))

function account(request: ServiceRequest) {
  const who = signedIn(request)
  return succeed({
    accountBalance: balanceOf(who),
    todayProfit: profitOf(who, DAY),
    monthProfit: profitOf(who, 30 * DAY),
    totalProfit: profitOf(who)
  })
}

function incomes(request: ServiceRequest) {
  const { status } = request.body
  // Without a status all incomes are listed; the filter runs before paging, so pages count only
  // what matches.
  const listed = own(request).incomes.filter(({ profitStatus }) => status === undefined || profitStatus === status)
  return succeedWithPage(listed, request, { page: 'currentPage' })
}

function submitIdentity(request: ServiceRequest) {
  const distributor = own(request)
  const { name, identityNum, frontPicURL, backPicURL }: IdCardApplication = request.body
  const { status } = distributor.identity
  // An application that waits or has passed can't be replaced; any other status lets the customer
  // submit again.
  if (status === statusConf.APPROVED || status === statusConf.APPROVING) throw new Refusal('请勿重复提交认证')
  if (!frontPicURL || !backPicURL) throw new Refusal('请上传身份证正反面')
  distributor.identity = { status: statusConf.APPROVING, realName: name, idNumber: identityNum }
  return succeed(null)
}

function withdraw(request: ServiceRequest) {
  const who = signedIn(request)
  const distributor = distributorOf(who)
  const { name, mobile, cardNumber, bankId, bankDistrictId, ...application }: WithdrawalApplication = request.body
  const amount = Number(application.amount)
  // Only a city's id passes, not that of its province: 302 is known, 300 isn't.
  const isKnownCity = bankDistricts.some(({ children }) => children?.some(({ id }) => id === bankDistrictId))
  if (distributor.identity.status !== statusConf.APPROVED) throw new Refusal('请先完成实名认证')
  if (!banks.some(({ id }) => id === bankId) || !isKnownCity) throw new Refusal('开户行信息有误')
  // The negated form also refuses NaN, which an amount that isn't a number turns into; testing for
  // amount <= 0 instead would let it through.
  if (!(amount > 0 && amount <= balanceOf(who))) throw new Refusal('账户余额不足')
  if (openWithdrawalOf(who)) throw new Refusal('您有一笔提现正在处理中，请到账后再申请', 915)

  // Counts before the new record is added: with two withdrawals the next id is 3. The ids stay
  // unique only while no record is removed.
  const id = distributor.withdrawals.length + 1
  distributor.withdrawals.unshift({ id, amount, status: withdrawalStatus.UNDER_WAY, createdTime: clock.now() })
  // The list is replaced, so just the card used last is remembered.
  distributor.cards = [{ accountName: name, mobile, cardNumber }]
  return succeed(null)
}

export const routes: Route[] = [
  serve(api.WALLET_QUERYACCOUNTINFO, account),
  serve(api.WALLET_PROFIT, incomes),
  serve(api.QUERY_USERIDCARD_INFO, (request) => succeed(own(request).identity)),
  serve(api.SUBMIT_USER_IDCARDINFO, submitIdentity),
  serve(api.GET_BANKLIST, () => succeed(banks)),
  serve(api.GET_DISTRICT_TREE, () => succeed({ districtNodes: bankDistricts })),
  serve(api.WITHDRAWAL_DATA, (request) => succeed(own(request).cards)),
  serve(api.WITHDRAWAL_APPLY, withdraw),
  serve(api.WITHDRAWAL_RECORD, (request) =>
    succeedWithPage(own(request).withdrawals, request, { page: 'currentPage', size: 'rowsPerPage' })
  ),
  serve(withdrawalAgreementAddress, withdrawalAgreementPdf)
]
