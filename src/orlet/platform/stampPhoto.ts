interface StampLine {
  text: string
  /** From the photo's lower edge to the line the letters stand on. */
  bottom: number
}

const longestSide = 2048
const textWidth = 270

/** Half the photo's size as JPEG, with red lines at its foot. Nothing when the photo can't be read. */
export async function stampPhoto(file: File, lines: StampLine[]): Promise<File | undefined> {
  const picture = await createImageBitmap(file).catch(() => undefined)
  if (!picture)
    return undefined
  const scale = Math.min(0.5, longestSide / Math.max(picture.width, picture.height))
  const canvas = document.createElement('canvas')
  canvas.width = Math.round(picture.width * scale)
  canvas.height = Math.round(picture.height * scale)
  const context = canvas.getContext('2d')!
  context.drawImage(picture, 0, 0, canvas.width, canvas.height)
  picture.close()
  context.font = '16px sans-serif'
  context.fillStyle = 'rgb(243,8,27)'
  for (const { text, bottom } of lines)
    context.fillText(text, Math.max(canvas.width - textWidth, 8), Math.max(canvas.height - bottom, 16))
  const stamped = await new Promise<Blob | null>(done => canvas.toBlob(done, 'image/jpeg', 0.7))
  return stamped ? new File([stamped], `photo-${Date.now()}.jpg`, { type: 'image/jpeg' }) : undefined
}
