/** What a file is, by the ending of its name. */
const kinds: Record<string, string[]> = {
  image: ['jpg', 'png', 'gif', 'bmp', 'jpeg', 'webp'],
  video: ['mp4', 'avi', 'rmvb', 'rm', 'asf', 'divx', 'mpg', 'mpeg', 'mpe', 'wmv', 'mkv', 'vob'],
  audio: ['mp3', 'wav', 'wma', 'ogg', 'ape', 'acc', 'flac'],
  word: ['doc', 'docx'],
  ppt: ['ppt', 'pptx'],
  pdf: ['pdf'],
  excel: ['xls', 'xlsx'],
  txt: ['txt'],
  zip: ['zip', 'rar', '7z', 'gz', 'tar'],
}

/**
 * Only the part after the last dot counts, in lower case: '清单.tar.gz' gives 'gz', hence 'zip'. A
 * name without a dot is its own ending, so 'README' ends as 'other'.
 */
export function kindOf(name: string) {
  const ending = name.split('.').at(-1)!.toLowerCase()
  return Object.keys(kinds).find(kind => kinds[kind]!.includes(ending)) ?? 'other'
}

export function bytesToSize(bytes: number) {
  if (!bytes)
    return '0 B'
  // 1536 bytes give power 1 and '1.50 KB'. The cap at 4 keeps larger sizes in TB, the last unit.
  const power = Math.min(Math.floor(Math.log(bytes) / Math.log(1024)), 4)
  return `${(bytes / 1024 ** power).toFixed(2)} ${['B', 'KB', 'MB', 'GB', 'TB'][power]}`
}
