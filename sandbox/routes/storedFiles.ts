import type { Hono } from 'hono'
import { idOf, ok, refuse, userOf } from '../core'

const files = new Map<string, File>()

/** Keeps an uploaded file and answers its stored path. */
export function storeFile(file: File) {
  const fileName = `${idOf()}.${file.name.split('.').at(-1)}`
  files.set(fileName, file)
  return `/admin/sys-file/show?fileName=${fileName}`
}

/** For files that sample records name, or that a restart has forgotten. */
function drawing(text: string) {
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 640 400"><rect width="640" height="400" fill="#dbe7f3"/><text x="320" y="212" text-anchor="middle" font-size="30" fill="#3d5a78" font-family="sans-serif">${text.replace(/[<&]/g, '')}</text></svg>`
}

export default (app: Hono) => {
  app.post('/admin/sys-file/uploadOSS', async (c) => {
    const { file } = await c.req.parseBody()
    if (!userOf(c))
      return c.json(refuse('请先登录'))
    // The proxy before the gateway says this, not the gateway.
    if (file instanceof File && file.size > 5 * 1024 * 1024)
      return c.html('<h1>413 Request Entity Too Large</h1>', 413)
    return c.json(file instanceof File ? ok(storeFile(file)) : refuse('请选择文件'))
  })
  // Further parameters follow the stored path with "&".
  app.get('/admin/sys-file/show', (c) => {
    const fileName = c.req.query('fileName') ?? ''
    const file = files.get(fileName)
    return file
      ? c.body(file.stream(), 200, { 'Content-Type': file.type || 'application/octet-stream' })
      : c.body(drawing(fileName.replace(/\.\w+$/, '')), 200, { 'Content-Type': 'image/svg+xml' })
  })
  app.get('/admin/sys-file/getOriginalByFileName', c => c.json(ok(files.get(c.req.query('fileName') ?? '')?.name ?? null)))
}
