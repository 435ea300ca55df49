import type { Article } from '@/orlet/api/content'
import { formatDate } from '@/orlet/helper/date'

/** As in "2024-3-5 09:07:02". */
export const publishedAt = ({ publishDate }: Article) => formatDate(publishDate)?.replace(/-0/g, '-') ?? ''
