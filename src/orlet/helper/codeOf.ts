/** The number of a truck, box or paper as records have it. People copy it with blanks, small letters and the dot of plates. */
export const codeOf = (written: unknown) => String(written).replace(/[\s·]/g, '').toUpperCase()
