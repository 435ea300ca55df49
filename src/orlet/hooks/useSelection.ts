import { reactive, shallowRef } from 'vue'

/** Rows that were tapped, in that order. They stay chosen while searches and reloads hide or renew them. */
export function useSelection<Row extends { id: string | number }>() {
  const rows = shallowRef<Row[]>([])
  const has = ({ id }: Row) => rows.value.some(row => row.id === id)

  function toggle(row: Row) {
    rows.value = has(row) ? rows.value.filter(({ id }) => id !== row.id) : [...rows.value, row]
  }
  function clear() {
    rows.value = []
  }
  return reactive({ rows, has, toggle, clear })
}
