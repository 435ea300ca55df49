/** "J" brings cargo into the port; all else takes it out. */
export const direction = (jsflag: unknown) => jsflag === 'J' ? '集港' : '疏港'
