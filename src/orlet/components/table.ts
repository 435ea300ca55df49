/** One column of a table; the first one stays in sight. */
export interface TableColumn<Row = any> {
  key: keyof Row & string
  label: string
  /** The value in words; "--" stands for none and for 0. */
  text?: (value: any, row: Row) => unknown
  /** Shows 0 as it is, and nothing for none. */
  plain?: boolean
}

export function cellText<Row>(row: Row, { key, text, plain }: TableColumn<Row>) {
  const value = text ? text(row[key], row) : row[key]
  if (plain)
    return String(value ?? '')
  return value ? String(value) : '--'
}

/** About how wide a text is, in em. */
export const widthOf = (text = '') => [...text].reduce((width, letter) => width + (letter > '\u2E7F' ? 1 : 0.66), 0)

/** Rows that are drawn one by one can't agree on widths, so these follow from the texts: as grid columns, in em. Headings are bold. */
export function columnWidths<Row>(columns: TableColumn<Row>[], rows: Row[]) {
  return columns.map((column) => {
    const longest = rows.reduce((most, row) => Math.max(most, widthOf(cellText(row, column))), widthOf(column.label) * 1.1)
    const width = Math.min(longest, 14) + 1.65
    // Room that is left goes to the columns by their width; equal shares would make all as wide as the widest.
    return `minmax(${width}em, ${width}fr)`
  }).join(' ')
}
