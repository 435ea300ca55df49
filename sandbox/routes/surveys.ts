import type { Hono } from 'hono'
import { dayFromNow, page, userOf } from '../core'

const surveys = [
  { id: '1871000000000000001', surveyName: '北港闸口服务满意度调查', surveyDescription: '约需 2 分钟，帮助我们缩短您的等候时间。', starTime: dayFromNow(-1, '09:00:00') },
]

export default (app: Hono) => {
  app.get('/comment/surveyInfo/mandatory/pageUser', c => c.json(page(c, userOf(c) ? surveys : [])))
}
