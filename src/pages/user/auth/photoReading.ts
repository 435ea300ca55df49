/*
 * Wraps the reading of a photo so that its result fills the form, tells the user of problems and
 * still reaches the caller.
 */
import type { PhotoReading } from '@/orlet/api/certification'
import type { UploadOptions } from '@/orlet/api/storedFile'
import { fillUntouched } from '@/orlet/helper/untouched'
import { modal, toast } from '@/orlet/platform/dialogs'

/** An upload for the photo field that also fills the form with what the gateway read. */
export function readInto<Form extends object, T>(
  form: Form,
  read: (file: Blob, options: UploadOptions) => Promise<PhotoReading<T>>,
  toFields: (data: Partial<T>) => Partial<Form> = () => ({}),
) {
  return async (file: Blob, options: UploadOptions) => {
    // Called before the wait, so it gets the form as it is when the upload begins.
    const fill = fillUntouched(form)
    const reading = await read(file, options)
    if (reading.ok) {
      fill(toFields(reading.data))
      if (reading.complaint)
        void toast(reading.complaint)
    }
    else if (reading.reason === 'refused' || reading.reason === 'offline') {
      // Not awaited, so the caller has the result while the dialog is open. Failures for other
      // reasons are returned without a message here.
      void modal({ title: '提示', content: reading.msg, showCancel: false })
    }
    return reading
  }
}
