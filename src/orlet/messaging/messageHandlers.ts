/*
 * Turns notices from the stream into what the user sees. Types 1 and 2 become a toast; type 4
 * opens a dialog and then leads to the home page; other types show nothing.
 */
import type { NoticeEvent, NoticeStreamClient } from './noticeStream'
import { homePage } from '../config/pages'
import { modal, toast } from '../platform/dialogs'
import { reLaunch } from '../platform/pageStack'
import { useUserStore } from '../store/user'

async function tellAccountChange({ eventTitle, eventContent }: NoticeEvent) {
  try {
    await modal({ title: eventTitle || '系统提示', content: eventContent || '账户状态发生变化', showCancel: false })
  }
  catch (failure) {
    console.error('处理账户切换消息失败:', failure)
  }
  // Outside the `try`, so the way home and the renewed user info follow even when the dialog
  // fails.
  reLaunch(homePage)
  void useUserStore().getInfo()
}

async function showNotice(notice: NoticeEvent) {
  try {
    if (notice.eventType === 4)
      await tellAccountChange(notice)
    else if (notice.eventType === 1 || notice.eventType === 2)
      await toast(notice.eventContent || '收到新消息')
  }
  catch (failure) {
    console.error('SSE 数据解析失败:', failure)
    await toast('消息处理失败')
  }
}

export function registerMessageHandlers(stream: NoticeStreamClient) {
  stream.registerHandler('message', showNotice)
}
