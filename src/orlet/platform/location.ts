import gcoord from 'gcoord'

/** Where this phone is, in the coordinates that Chinese maps use (GCJ-02); nothing when it may not or cannot tell. */
export function currentPosition(): Promise<{ latitude: number, longitude: number } | undefined> {
  return new Promise((resolve) => {
    if (!navigator.geolocation)
      return resolve(undefined)
    navigator.geolocation.getCurrentPosition(({ coords }) => {
      const [longitude, latitude] = gcoord.transform([coords.longitude, coords.latitude], gcoord.WGS84, gcoord.GCJ02)
      resolve({ latitude, longitude })
    }, () => resolve(undefined), { timeout: 10_000, maximumAge: 60_000 })
  })
}
