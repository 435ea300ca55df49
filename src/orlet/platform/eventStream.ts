export interface StreamEvents {
  open: () => void
  /** The stream has broken and stays closed. */
  error: () => void
  message: (data: string) => void
}

export interface EventStream {
  close: () => void
}

/** Opens a stream of server-sent events; throws when there can be none at the address. */
export function openEventStream(address: string, events: StreamEvents): EventStream {
  const source = new EventSource(address)
  source.onopen = events.open
  source.onmessage = event => events.message(event.data)
  source.onerror = () => {
    // Left alone it would reopen by a rule of its own.
    source.close()
    events.error()
  }
  return source
}
