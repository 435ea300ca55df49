import type { Component } from 'vue'
import type { ImAttachment, ImMessage } from '@/orlet/platform/imService'
import { File, FileArchive, FileChartPie, FileImage, FileMusic, FileSpreadsheet, FileText, FileVideo } from '@lucide/vue'
import { openDocument } from '@/orlet/platform/documents'
import { previewImages } from '@/orlet/platform/images'
import { go } from '@/orlet/router'
import { mediaAddress } from './messageText'
import { stopSound } from './player'

const fileIcons: [RegExp, Component][] = [
  [/png|gif|jpe?g/i, FileImage],
  [/(?:pdf|docx?)$/i, FileText],
  [/xlsx?$/i, FileSpreadsheet],
  [/pptx?$/i, FileChartPie],
  [/(?:zip|rar|7z)$/i, FileArchive],
  [/(?:mp3|wav)$/i, FileMusic],
  [/(?:mp4|mkv|rmvb|wmv|avi|flv|mov)$/i, FileVideo],
]
/** By the ending of the file's name. */
export const fileIcon = (ending = '') => fileIcons.find(([kinds]) => kinds.test(ending))?.[1] ?? File

/** Of a call, as the service counts them. */
export const callStates: Record<number, string> = { 1: '通话时长', 2: '已取消', 3: '已拒绝', 4: '超时未接听', 5: '忙线未接听' }

/** "mm:ss", with hours in front where there are any; nothing for a call that nobody took. */
export function callDuration(durations: ImAttachment['durations']) {
  const seconds = durations?.[0]?.duration
  if (!seconds)
    return ''
  const parts = [Math.floor(seconds / 60) % 60, seconds % 60]
  return (seconds < 3600 ? parts : [Math.floor(seconds / 3600), ...parts]).map(part => String(part).padStart(2, '0')).join(':')
}

export function sizeText(bytes = 0) {
  return bytes < 1024 * 1024 ? `${Math.ceil(bytes / 1024)} KB` : `${(bytes / 1024 / 1024).toFixed(1)} MB`
}

/** The service's storage reads what is wanted of a file from its address. */
export function withParameter(address: string, name: string, value = '') {
  return address.startsWith('http') ? `${address}${address.includes('?') ? '&' : '?'}${name}=${encodeURIComponent(value)}` : address
}

const openers: Record<string, (address: string, name: string) => unknown> = {
  image: address => address && previewImages([address]),
  video(address) {
    stopSound()
    if (address)
      go('/pages/Velquo/pages/Chat/video-play', {}, { record: { videoUrl: address } })
  },
  file: (address, name) => openDocument(withParameter(address, 'download', name), name),
}

/** Opens the picture, video or file of a message; tells whether it is one. */
export function openAttachment({ type, attach = {} }: ImMessage) {
  const open = openers[type]
  open?.(mediaAddress(attach.url), attach.name ?? '')
  return Boolean(open)
}
