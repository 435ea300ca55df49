/** Numbers of a contact carry blanks, seen and unseen, and mostly the country. */
export const mobileNumber = (typed: string) => typed.normalize('NFKC').replace(/[\s\p{Cf}]/gu, '').replace(/^\+?86(?=1\d{10}$)/, '')
