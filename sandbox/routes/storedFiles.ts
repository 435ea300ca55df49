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

/** One page that says what file it stands for; readers find the objects without a table of them. */
function document(text: string) {
  const page = `BT /F1 24 Tf 72 720 Td (${text.replace(/[^\w .-]/g, '')}) Tj ET`
  return `%PDF-1.4
1 0 obj <</Type /Catalog /Pages 2 0 R>> endobj
2 0 obj <</Type /Pages /Kids [3 0 R] /Count 1>> endobj
3 0 obj <</Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources <</Font <</F1 5 0 R>>>>>> endobj
4 0 obj <</Length ${page.length}>> stream
${page}
endstream endobj
5 0 obj <</Type /Font /Subtype /Type1 /BaseFont /Helvetica>> endobj
trailer <</Root 1 0 R>>
%%EOF`
}

export default (app: Hono) => {
  app.post('/admin/sys-file/uploadOSS', async (c) => {
    const { file } = await c.req.parseBody()
    if (!userOf(c))
      return c.json(refuse('', 424), 424 as 400)
    // The proxy before the gateway says this, not the gateway.
    if (file instanceof File && file.size > 5 * 1024 * 1024)
      return c.html('<h1>413 Request Entity Too Large</h1>', 413)
    return c.json(file instanceof File ? ok(storeFile(file)) : refuse('请选择文件'))
  })
  // Further parameters follow the stored path with "&".
  app.get('/admin/sys-file/show', (c) => {
    const fileName = c.req.query('fileName') ?? ''
    const file = files.get(fileName)
    if (!file && fileName.endsWith('.pdf'))
      return c.body(document(fileName), 200, { 'Content-Type': 'application/pdf' })
    return file
      ? c.body(file.stream(), 200, { 'Content-Type': file.type || 'application/octet-stream' })
      : c.body(drawing(fileName.replace(/\.\w+$/, '')), 200, { 'Content-Type': 'image/svg+xml' })
  })
  app.get('/admin/sys-file/getOriginalByFileName', c => c.json(ok(files.get(c.req.query('fileName') ?? '')?.name ?? null)))
}
