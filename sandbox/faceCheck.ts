/*
 * Replaces the camera check with a full-screen dialog in which the developer picks the outcome.
 * `verify` waits for that choice, posts it to the gateway with the `certifyId`, and then turns it
 * into a result code for the caller.
 */
import type { FaceCheck } from '../src/orlet/platform/vendors'

/** Stands for the face service: the developer decides what the camera would have seen. */
export const faceCheck: FaceCheck = {
  getMetaInfo: () => ({ deviceType: 'sandbox', appVersion: '1.0.0' }),
  async verify({ certifyId }) {
    const passed = await askDeveloper()
    // Awaited, so the gateway has answered before the caller learns the code. A network failure is
    // swallowed and the caller still gets its result.
    await fetch('/sandbox/gateway/sandbox/face', {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ certifyId, passed }),
    }).catch(() => {})
    return { code: passed ? 1000 : 2006 }
  },
}

function askDeveloper(): Promise<boolean> {
  const dialog = document.body.appendChild(document.createElement('dialog'))
  dialog.style.cssText = 'width:100vw;height:100dvh;max-width:none;max-height:none;border:0;background:#10151c;color:#fff;text-align:center'
  dialog.innerHTML = `
    <form method="dialog" style="display:grid;gap:24px;justify-items:center;padding-top:12vh;font-size:1.0625rem">
      <div style="width:200px;height:200px;border:4px solid #c13;border-radius:50%;background:radial-gradient(circle at 50% 38%,#8fa3b8 27%,transparent 28%),radial-gradient(circle at 50% 100%,#8fa3b8 38%,#232c37 39%)"></div>
      <h2>模拟人脸识别</h2>
      <p>开发环境没有人脸识别服务，请选择识别结果</p>
      <button value="passed" style="width:240px;min-height:48px;border-radius:8px;background:#0a7d45">识别通过</button>
      <button style="width:240px;min-height:48px;border:1px solid;border-radius:8px">识别未通过</button>
    </form>`
  dialog.showModal()
  return new Promise(resolve => dialog.addEventListener('close', () => {
    dialog.remove()
    // The second button has no value and Escape sets none, so both leave `returnValue` different
    // from 'passed' and count as a failed check.
    resolve(dialog.returnValue === 'passed')
  }))
}
