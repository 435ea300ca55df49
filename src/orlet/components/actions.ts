/** What can be done with a record. Which of them show follows its state, so that a table tells it all. */
export interface Action {
  text: string
  run: () => unknown
  /** Always unless given. */
  shown?: unknown
  tone?: 'primary' | 'danger'
  /** Waits behind "更多功能". */
  more?: boolean
}

/** A condition that is given and empty hides, also one that nothing is known of yet. */
export const isShown = (one: { shown?: unknown }) => !('shown' in one) || one.shown
