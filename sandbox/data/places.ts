/**
 * Builds the list of places that routes start from and lead to. Every row goes through one
 * builder, which takes longitude before latitude but nests them as `point`; swapped numbers would
 * still compile and put the place elsewhere. Rows inside China leave out the country, while rows
 * abroad must pass both its code and its name.
 */
function place(name: string, areaName: string, areaCode: string, address: string, lon: number, lat: number, countryCode = 'CN', countryName = '中国') {
  return { name, areaName, areaCode, address, point: { lat, lon }, countryCode, countryName }
}
/**
 * Derived from the builder, so a field added to its result reaches this type too.
 */
export type Place = ReturnType<typeof place>

/** Where routes can be planned from and to, as people name them. */
export const places = [
  place('澜汐', '天津市-滨海新区', '120116', '港湾路 1 号', 117.7932, 38.9846),
  place('石家庄', '河北省-石家庄市', '130100', '城北物流园 12 号库', 114.5149, 38.0428),
  place('保定', '河北省-保定市', '130600', '东三环物流园', 115.4646, 38.874),
  place('洛阳', '河南省-洛阳市', '410300', '工业路 8 号', 112.4345, 34.663),
  place('西安', '陕西省-西安市', '610100', '城东铁路货场', 108.9398, 34.3416),
  place('青岛', '山东省-青岛市', '370200', '星河口 6 号泊位', 120.3826, 36.0671),
  place('上海', '上海市-浦东新区', '310115', '白鹭湾集装箱码头 5 号门', 121.5447, 31.2214),
  place('南通', '江苏省-南通市', '320600', '江汐港区 2 号泊位', 120.8943, 31.9802),
  place('青屿', '青屿', 'KR01', '青屿港 3 号码头', 129.0756, 35.1796, 'KR', '韩国'),
  place('松岬', '松岬', 'KR02', '松岬港 2 号码头', 126.7052, 37.4563, 'KR', '韩国'),
  place('雪见', '雪见', 'JP01', '雪见港 1 号码头', 139.7917, 35.6226, 'JP', '日本'),
  place('樱屿', '樱屿', 'JP02', '樱屿港 4 号码头', 135.4326, 34.6413, 'JP', '日本'),
]
