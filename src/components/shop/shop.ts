/** Shops without a score yet are shown with a good one. */
export const starsOf = (score?: number | string) => Number(score) || 4.5
