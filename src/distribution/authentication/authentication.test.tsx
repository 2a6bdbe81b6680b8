/*
 * Follows an identity application from the form through refusal and success to the result page,
 * and then to the wallet. Picking and uploading are mocked, while submissions reach the simulated
 * service, whose recorded bodies show what was really sent. Navigation is part of what is tested,
 * since the back key acts differently depending on which page is on top.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { ImageUploadImpl } from '../../foundation/inject/ImageUploadImpl'
import { httpClient } from '../../foundation/net/httpClient'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { pressBackKey } from '../../toolkit/backKey'

const type = (name: string, value: string) =>
  fireEvent.change(screen.getByRole('textbox', { name }), { target: { value } })
/**
 * Holds refused submissions as well as accepted ones.
 */
const applications = () => world.requests(api.SUBMIT_USER_IDCARDINFO).map(({ body }) => body)

function takePhotos() {
  // Numbers the successful uploads, so that each photo's address tells which upload it came from.
  let count = 0
  vi.spyOn(ImageUploadImpl, 'choose').mockImplementation(async ({ succCallBack }) => succCallBack?.([]))
  return vi
    .spyOn(ImageUploadImpl, 'upload')
    .mockImplementation(async ({ succCallBack }) => succCallBack?.([{ url: `/photo-${++count}.png` }]))
}

test('an application needs both photos, survives a refusal, and is sent no more once it has been taken', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const upload = takePhotos()
  const { pressAll, opened } = await renderScene('AuthenticationFormPage')
  type('真实姓名', '陈家明')
  type('身份证号', '330106 880520 003')
  // Fails the next upload alone. It does not touch the counter, so the first photo to succeed is
  // still number 1.
  upload.mockImplementationOnce(async ({ failCallBack }) => failCallBack?.())
  await pressAll('上传身份证正面')
  await screen.findByText('图片上传失败，请重试！')
  // The front becomes photo 1 and the back photo 2. With the front deleted, the press on the
  // submit button must send nothing; the front is then taken again as photo 3.
  await pressAll('上传身份证正面', '上传身份证反面', '删除身份证正面', '立即认证', '上传身份证正面')

  world.refuse(api.SUBMIT_USER_IDCARDINFO, { once: true, desc: '系统繁忙' })
  await pressAll('立即认证')
  await screen.findByText('系统繁忙')
  // The reply is held, so the button can be pressed while it still reads "正在提交…".
  const reply = world.hang(api.SUBMIT_USER_IDCARDINFO)
  await pressAll('立即认证', '正在提交…')
  reply()
  await opened('AuthenticationResultPage')
  await screen.findByText('您的实名认证正在审核中')
  screen.getByText('陈*明')
  screen.getByText('3301****0520003')

  act(() => NavigationHelper.pop())
  await opened('AuthenticationFormPage')
  // Watched from here on, so the two earlier submissions do not count. The form must refuse the
  // press by itself.
  const post = vi.spyOn(httpClient, 'post')
  await pressAll('提交成功')
  expect(post).not.toHaveBeenCalled()
  const photos = { frontPicURL: '/photo-3.png', backPicURL: '/photo-2.png' }
  // The number was typed with spaces and has to arrive without them.
  const sent = { name: '陈家明', identityNum: '330106880520003', ...photos, idType: 1, source: 1 }
  // Two equal bodies: the refused one and the one that was taken. The presses made with a photo
  // missing and during the submission added none.
  expect(applications()).toEqual([sent, sent])
})

test('the result of a review holds the back key only while it is on top', async () => {
  const { press, opened } = await renderScene('AuthenticationResultPage', { user: '10003' })
  await screen.findByText('身份证照片模糊，请在光线充足处重新拍摄')
  await press('重新认证')
  await opened('AuthenticationFormPage')
  // The result page lies beneath the form at this point. Were its handler still active, this press
  // would lead to the wallet.
  act(() => void pressBackKey())
  await opened('AuthenticationResultPage')
  // The same key, now with the result on top, goes to the wallet.
  act(() => void pressBackKey())
  await opened('MywalletPage')
})

test('the wallet shows that a rejected name is under review again', async () => {
  takePhotos()
  const { pressAll, opened } = await renderScene('MywalletPage', { user: '10003' })
  await pressAll('实名认证未通过', '重新认证')
  await opened('AuthenticationFormPage')
  type('真实姓名', '陈家明')
  type('身份证号', '330106880520003')
  await pressAll('上传身份证正面', '上传身份证反面', '立即认证')
  await screen.findByText('您的实名认证正在审核中')
  // Goes back to the wallet opened at the start, which had shown the rejection and must now show
  // the new status.
  act(() => void pressBackKey())
  await opened('MywalletPage')
  await screen.findByText('实名认证审核中')
})
