/**
 * Files that wait on the phone until the gateway has them, also through a reload and after the
 * application was killed. Each has an `id`; what else is kept with it is its owner's business.
 */
interface Kept { id: string, file: File }

function settled<T>(request: IDBRequest<T>) {
  return new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error!)
  })
}

let opened: Promise<IDBDatabase> | undefined

async function open() {
  const request = indexedDB.open('kept-files', 1)
  request.onupgradeneeded = () => request.result.createObjectStore('files', { keyPath: 'id' })
  const database = await settled(request)
  // Phones close it while they show another application.
  database.onclose = () => opened = undefined
  return database
}

async function files(mode: IDBTransactionMode) {
  opened ??= open().catch((failure) => {
    opened = undefined
    throw failure
  })
  return (await opened).transaction('files', mode).objectStore('files')
}

/** All of them reject where the browser keeps nothing, as in a private window. */
export const keptFiles = {
  async all<T extends Kept>(): Promise<T[]> {
    const records = await settled((await files('readonly')).getAll())
    return records.map(({ bytes, name, type, ...record }) => ({ ...record, file: new File([bytes], name, { type }) }))
  },
  async put({ file, ...record }: Kept) {
    // Some web views can't read files back that they have stored as such.
    const bytes = await file.arrayBuffer()
    await settled((await files('readwrite')).put({ ...record, bytes, name: file.name, type: file.type }))
    void navigator.storage?.persist?.()
  },
  async remove(id: string) {
    await settled((await files('readwrite')).delete(id))
  },
}
