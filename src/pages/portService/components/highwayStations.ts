/** Where trucks with a motorway discount load and unload; refunds name one for each of their two boxes. */
export async function loadHighwayStations(type?: string) {
  return { code: 0, data: type === 'highway1' || type === 'highway2' ? [{ label: 'duzi', value: 1 }] : [] }
}
