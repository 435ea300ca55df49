const known = (part?: string) => part && part !== 'null' ? part : '--'

export const vesselAndVoyage = ({ vessel, voyage }: { vessel?: string, voyage?: string }) => `${vessel || '--'}/${voyage || '--'}`

/** "ABC/V2" for the gateway's "ABC-V2", which has "null" for what is missing. */
export function shipAndVoyage(text?: string) {
  const [ship, voyage] = (text ?? '').split('-')
  return `${known(ship)}/${known(voyage)}`
}

/** For texts that are shown as they come: the gateway knows neither ship nor voyage. */
export const withoutNull = (text = '') => text.replace('null-null', '--/--')

/** The gateway names trucks by plate and colour in one text. All that come to the bulk terminal have yellow plates. */
export const plateOf = (truck?: string) => ({ vehicle: truck?.slice(0, -1) ?? '', plateColorCode: '2' })
