export interface PickedFile {
  /** Ends in the file's name, because readers look at its ending. */
  uri: string
  file: File
  type: string
  fileSize: number
  width: number
  height: number
}

function chooseFile(fromCamera: boolean) {
  return new Promise<File | undefined>((resolve) => {
    const input = document.createElement('input')
    input.type = 'file'
    input.accept = 'image/*'
    if (fromCamera) input.capture = 'environment'
    input.onchange = () => resolve(input.files?.[0])
    input.oncancel = () => resolve(undefined)
    input.click()
  })
}

/** Lets the user choose one picture. Answers nothing when the user gave up or the file is no picture. */
export async function pickImage({ fromCamera = false } = {}): Promise<PickedFile | undefined> {
  const file = await chooseFile(fromCamera)
  if (!file) return undefined
  const address = URL.createObjectURL(file)
  try {
    const picture = new Image()
    picture.src = address
    await picture.decode()
    const { naturalWidth: width, naturalHeight: height } = picture
    const uri = `${address}#${encodeURIComponent(file.name)}`
    return { uri, file, type: file.type, fileSize: file.size, width, height }
  } catch {
    URL.revokeObjectURL(address)
    return undefined
  }
}
