import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'
import { openOverlay } from './overlay'
import { screen, toPoints } from './screen'
import { Text } from './Text'
import { TouchableOpacity, TouchableWithoutFeedback } from './Touchable'
import { closeWindow, openWindow } from './windowLayer'

interface PickerOptions {
  title: string
  takePhotoButtonTitle: string
  chooseFromLibraryButtonTitle: string
  cancelButtonTitle: string
  cameraType?: 'back' | 'front'
  /** Larger pictures are made smaller, in pixels. */
  maxWidth?: number
  maxHeight?: number
  /** Quality of a picture that is written anew, 0 to 1. */
  quality?: number
  [other: string]: unknown
}

interface PickedFile {
  /** Ends in the file's name, because readers look at its ending. */
  uri: string
  type: string
  fileSize: number
  width: number
  height: number
}

/** Nothing but a reason when the user gave up or the file is no picture. */
export type PickerAnswer = Partial<PickedFile> & { didCancel?: boolean; error?: string }

type Origin = 'camera' | 'library'

/** Asks where the picture comes from. The browser opens a file only while a press is being handled. */
function askForOrigin(options: PickerOptions, choose: (origin?: Origin) => void) {
  const answer = (origin?: Origin) => {
    close()
    choose(origin)
  }
  const close = openOverlay(<OriginSheet options={options} onChoose={answer} />, answer)
}

function OriginSheet({ options, onChoose }: { options: PickerOptions; onChoose: (origin?: Origin) => void }) {
  const { title, takePhotoButtonTitle, chooseFromLibraryButtonTitle, cancelButtonTitle } = options
  const row = (label: string, origin?: Origin) => (
    <TouchableOpacity
      activeOpacity={0.6}
      style={[styles.row, !origin && styles.apart]}
      onPress={() => onChoose(origin)}
    >
      <Text style={styles.label}>{label}</Text>
    </TouchableOpacity>
  )
  return (
    <View style={styles.cover}>
      <TouchableWithoutFeedback style={StyleSheet.absoluteFill} onPress={() => onChoose()} />
      <View style={styles.sheet}>
        <Text style={styles.title}>{title}</Text>
        {row(takePhotoButtonTitle, 'camera')}
        {row(chooseFromLibraryButtonTitle, 'library')}
        {row(cancelButtonTitle)}
      </View>
    </View>
  )
}

function openFile(capture: string | undefined, take: (file?: File) => void) {
  // In no document WebKit may drop the input while the album is open, and the picture with it. Not every browser tells
  // that the album was closed without a choice: then the input goes with its screen.
  const window = openWindow(<Fragment />, true)
  const input = document.createElement('input')
  input.type = 'file'
  input.accept = 'image/*'
  input.hidden = true
  if (capture) input.capture = capture
  const finish = (file?: File) => {
    closeWindow(window)
    take(file)
  }
  input.onchange = () => finish(input.files?.[0])
  input.oncancel = () => finish()
  window.place.layer.append(input)
  input.click()
}

const chooseFile = (options: PickerOptions) =>
  new Promise<File | undefined>((resolve) => {
    const capture = options.cameraType === 'front' ? 'user' : 'environment'
    askForOrigin(options, (origin) => {
      if (origin) openFile(origin === 'camera' ? capture : undefined, resolve)
      else resolve(undefined)
    })
  })

async function readPicture(file: Blob) {
  const picture = new Image()
  const address = URL.createObjectURL(file)
  try {
    picture.src = address
    await picture.decode()
    return picture
  } finally {
    URL.revokeObjectURL(address)
  }
}

/** Kinds of pictures that a browser can write. */
const WRITABLE = ['image/jpeg', 'image/png', 'image/webp']

async function shrink(file: File, { maxWidth = Infinity, maxHeight = Infinity, quality }: PickerOptions) {
  const picture = await readPicture(file)
  const { naturalWidth, naturalHeight } = picture
  const scale = Math.min(1, maxWidth / naturalWidth, maxHeight / naturalHeight)
  if (scale === 1 || !WRITABLE.includes(file.type)) return { file, width: naturalWidth, height: naturalHeight }

  const canvas = document.createElement('canvas')
  canvas.width = Math.round(naturalWidth * scale)
  canvas.height = Math.round(naturalHeight * scale)
  canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height)
  const smaller = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, file.type, quality))
  return { file: smaller ?? file, width: canvas.width, height: canvas.height }
}

/** Lets the user choose one picture from the camera or the album. */
export async function pickImage(options: PickerOptions): Promise<PickerAnswer> {
  const chosen = await chooseFile(options)
  if (!chosen) return { didCancel: true }
  try {
    const { file, width, height } = await shrink(chosen, options)
    const uri = `${URL.createObjectURL(file)}#${encodeURIComponent(chosen.name)}`
    return { uri, type: file.type, fileSize: file.size, width, height }
  } catch (error) {
    return { error: String(error) }
  }
}

/** The content of a picked picture, for a form. */
export async function readPickedFile(uri: string, type: string) {
  const file = await (await fetch(uri)).blob()
  return new Blob([file], { type })
}

const styles = StyleSheet.create({
  cover: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  sheet: {
    overflow: 'hidden',
    borderTopLeftRadius: toPoints(24),
    borderTopRightRadius: toPoints(24),
    paddingBottom: screen.bottomInset,
    backgroundColor: '#fff'
  },
  title: { paddingVertical: toPoints(28), fontSize: toPoints(26), textAlign: 'center', color: '#999999' },
  row: {
    height: toPoints(108),
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: '#E6E6E6'
  },
  apart: { borderTopWidth: toPoints(16), height: toPoints(124), borderColor: '#F6F7F8' },
  label: { fontSize: toPoints(32), color: '#2C2C2C' }
})
