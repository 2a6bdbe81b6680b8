/*
 * Opens the viewer through its ref, as its owners do, and reads the footer and the pictures from
 * the dialog.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { expect, test } from 'vitest'
import { ImageViewerModal, type ImageViewerModalProps } from './ImageViewerModal'

/**
 * The dialog can be found only after show, which runs in act so that its content is drawn before
 * the search.
 */
function open(props: ImageViewerModalProps) {
  const viewer = createRef<ImageViewerModal>()
  render(<ImageViewerModal ref={viewer} {...props} />)
  act(() => viewer.current?.show())
  return screen.getByRole('dialog')
}

const images = ['a', 'b', 'c', 'd', 'e'].map((file) => ({ url: `https://pictures.example/${file}.png` }))

test.each<[string, ImageViewerModalProps, string]>([
  ['a picture without a name', { images, index: 2 }, '3/5'],
  ['a picture with one', { images: [{ url: 'a.png', name: '雅致白' }] }, '雅致白1/1'],
  ['no pictures', { images: [], index: 0 }, '']
])('under %s', (_name, props, footer) => {
  expect(open(props).textContent).toBe(footer)
})

test('another picture stands in for one that does not load', () => {
  const dialog = open({ images: images.slice(0, 1), failImageSource: { url: 'none.png', width: 375, height: 375 } })
  const shown = () => [...dialog.querySelectorAll('img')].map((image) => image.getAttribute('src'))
  expect(shown()).toContain(images[0]?.url)
  fireEvent.error(dialog.querySelector(`img[src="${images[0]?.url}"]`) as Element)
  expect(shown()).toEqual(['none.png'])
})
