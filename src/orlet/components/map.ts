/** In the coordinates that Chinese maps use (GCJ-02). */
export interface MapPoint {
  latitude: number
  longitude: number
}

export interface MapMarker extends MapPoint {
  icon: string
  /** In pixels. */
  size: number
  /** Shows above the marker: with a tap on it, or always. */
  callout?: { text: string, color: string, always?: boolean }
}

export interface MapArea {
  points: MapPoint[]
  color: string
  /** Of the line around it, in pixels. */
  width: number
  /** Of what it covers, from 0 to 1. */
  opacity: number
}
