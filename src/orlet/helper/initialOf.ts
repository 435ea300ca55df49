/** The first character read with each letter: Chinese sorts by sound. */
const firsts = [...'阿八嚓哒妸发旮哈讥咔垃妈拏噢妑七呥扨它穵夕丫帀']
const letters = 'ABCDEFGHJKLMNOPQRSTWXYZ'
const sounds = new Intl.Collator('zh-CN-u-co-pinyin')

/** The letter under which an index lists a name; "#" for what begins with none. */
export function initialOf(name: string) {
  const first = name.trim().charAt(0).toUpperCase()
  if (/[A-Z]/.test(first))
    return first
  if (!/\p{Script=Han}/u.test(first))
    return '#'
  return letters[firsts.findLastIndex(start => sounds.compare(start, first) <= 0)] ?? '#'
}
