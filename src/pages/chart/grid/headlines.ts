import { settings } from '@/orlet/config/settings'

/** The articles lie beside their pictures, and can be replaced with them. */
const folder = new URL('static/publicity/', settings.webAddress || location.href)

export const headlines = [
  '澜汐港新一代自动化堆场投入运行',
  '海铁联运班列全年开行突破一千列',
  '港口开放日：三百名市民走进码头',
  '岸电全覆盖，靠港船舶用上绿色电',
  '内陆无水港再添新站，货物家门口报关',
].map((title, at) => ({
  id: `guid${at + 1}`,
  title,
  link: new URL(`articles.html#guid${at + 1}`, folder).href,
  img: `/static/publicity/${at + 1}.svg`,
}))
