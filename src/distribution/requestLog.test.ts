/*
 * Runs the withdrawal and identity stores against the simulated shop while request logging is on,
 * then searches the whole log for numbers that must not be in it. The stores' own values are
 * checked first, so the test knows that the card number did arrive and the identity number reached
 * the review.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { startShop } from '../../simulator/renderScene'
import { consoleLogInfos, RequestLog } from '../foundation/net/RequestLog'
import { AuthenticationFormStore } from './authentication/AuthenticationFormStore'
import { AuthenticationResultStore } from './authentication/AuthenticationResultStore'
import { WithDrawalStore } from './wallet/withdrawal/WithDrawalStore'

test('identity and card numbers stay out of the request log, whether they are sent or received', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  await startShop()
  await RequestLog.isEnable()
  RequestLog.setEnable(true)
  // The switch belongs to `RequestLog` and outlives the test, so it is turned off even when an
  // expectation fails.
  onTestFinished(() => RequestLog.setEnable(false))

  const withdrawal = new WithDrawalStore()
  await withdrawal.getBankList()
  await withdrawal.geWithdrawalData('10001')
  await withdrawal.apply()
  const application = new AuthenticationFormStore()
  application.enter('identityNum', '310115199203150028')
  await application.apply()
  const review = new AuthenticationResultStore()
  await review.queryUserIdCardInfo()
  expect(withdrawal.texts.cardNumber).toBe('6200000000000010001')
  expect(review.userInfoData[1]?.value).toBe('3101****9203150028')

  // The store can have its answer before the log entry has its response; without the wait below,
  // the search could pass on a log that is still incomplete.
  const lastCall = consoleLogInfos.findLast(({ url }) => url?.includes('queryUserIdCardInfo'))
  await vi.waitFor(() => expect(lastCall?.response).toBeTruthy())
  const log = JSON.stringify(consoleLogInfos)
  expect(log).toContain('华江银行')
  expect(log).not.toMatch(/6200000000000010001|310115199203150028/)
})
