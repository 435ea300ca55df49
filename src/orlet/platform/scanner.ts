import type { BarcodeDetector } from 'barcode-detector/ponyfill'
import decoderFile from 'zxing-wasm/reader/zxing_reader.wasm?url'

type Detector = typeof BarcodeDetector

/** The browser's own reader of codes, if it has one. Phones without the maker's services know no formats. */
async function ownDetector() {
  const { BarcodeDetector: own } = globalThis as { BarcodeDetector?: Detector }
  return (await own?.getSupportedFormats().catch(() => undefined))?.includes('qr_code') ? own : undefined
}

async function packagedDetector() {
  const { BarcodeDetector, prepareZXingModule } = await import('barcode-detector/ponyfill')
  // Without this it would be fetched from a public server.
  await prepareZXingModule({ overrides: { locateFile: () => decoderFile }, fireImmediately: true })
  return BarcodeDetector
}

let detector: Promise<BarcodeDetector> | undefined

/** Rejects when the reader could not be fetched. */
export function prepareReader() {
  detector ??= ownDetector()
    .then(async own => new (own ?? await packagedDetector())({ formats: ['qr_code'] }))
    .catch((failure) => {
      detector = undefined
      throw failure
    })
  return detector
}

/** The text of a QR code in a picture or in what a video shows; nothing when there is none. */
export async function readQrCode(picture: Blob | HTMLVideoElement): Promise<string | undefined> {
  const reader = await prepareReader()
  const codes = await reader.detect(picture).catch(() => [])
  return codes[0]?.rawValue
}

/** The camera on the phone's back. Rejects when there is none, or none that may be used. */
export async function openCamera() {
  const stream = await navigator.mediaDevices.getUserMedia({
    // Codes that carry a list of containers are dense.
    video: { facingMode: 'environment', width: { ideal: 1920 }, height: { ideal: 1080 } },
  })
  const track = stream.getVideoTracks()[0]!
  const hasTorch = Boolean((track.getCapabilities?.() as { torch?: boolean } | undefined)?.torch)
  return {
    stream,
    hasTorch,
    setTorch: (torch: boolean) => track.applyConstraints({ advanced: [{ torch } as MediaTrackConstraintSet] }),
    close: () => track.stop(),
  }
}

export type OpenCamera = Awaited<ReturnType<typeof openCamera>>

export function vibrate() {
  navigator.vibrate?.(80)
}
