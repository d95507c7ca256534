const plainLetters: Record<string, string> = { ø: 'o', ł: 'l', đ: 'd', ı: 'i', ß: 'ss', æ: 'ae', œ: 'oe' };

/** Each word is compared with every item, so a very long text would keep the server busy for minutes. */
const MAX_TEXT_LENGTH = 100;

/** Normalizes names and search texts: "Søren  Müller-Vik" becomes "soren muller vik". */
export function searchKey(text: string): string {
  return text
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\p{M}'’]/gu, '')
    .replace(/[øłđıßæœ]/g, (letter) => plainLetters[letter]!)
    .replace(/[\s.,-]+/g, ' ')
    .trim();
}

export const searchWords = (text: string) => searchKey(text.slice(0, MAX_TEXT_LENGTH)).split(' ');

/**
 * Fuzzy search: returns the items whose key contains every word of the text. The closest matches come first,
 * and equally close ones keep their order. Typing errors are allowed only when nothing matches exactly.
 */
export function bestMatches<Item>(
  items: readonly Item[],
  text: string,
  keyOf: (item: Item) => string,
): Item[] {
  const words = searchWords(text);
  for (const distanceOf of [distanceAsTyped, distanceWithErrors]) {
    const matches = items
      .map((item) => ({
        item,
        distance: words.reduce((sum, word) => sum + distanceOf(word, keyOf(item)), 0),
      }))
      .filter(({ distance }) => distance < Infinity);
    if (matches.length > 0) return matches.sort((a, b) => a.distance - b.distance).map(({ item }) => item);
  }
  return [];
}

const maxErrorsIn = (word: string) => (word.length < 4 ? 0 : word.length < 8 ? 1 : 2);

const alphabet = [...'abcdefghijklmnopqrstuvwxyz'];

/** Returns how a name can start if the word has at most one typing error. An index can look these up. */
export function mendedStarts(word: string): string[] {
  if (maxErrorsIn(word) === 0) return [word];
  // This covers every error in the last letter.
  const starts = new Set([word.slice(0, -1)]);
  for (let at = 0; at < word.length - 1; at++) {
    const [before, letter, after] = [word.slice(0, at), word[at]!, word.slice(at + 1)];
    starts.add(before + after).add(before + after[0] + letter + after.slice(1));
    for (const other of alphabet) starts.add(before + other + after).add(before + other + letter + after);
  }
  return [...starts];
}

function distanceAsTyped(word: string, key: string): number {
  if (!key.includes(word)) return Infinity;
  const padded = ` ${key} `;
  if (word === '' || padded.includes(` ${word} `)) return 0;
  return padded.includes(` ${word}`) ? 1 : 2;
}

function distanceWithErrors(word: string, key: string): number {
  if (key.includes(word)) return 0;
  const maxErrors = maxErrorsIn(word);
  const errors = Math.min(...key.split(' ').map((name) => errorsInStartOf(name, word, maxErrors)));
  return errors <= maxErrors ? errors : Infinity;
}

/**
 * The edit distance (missing, extra, wrong and swapped letters) between the word and the closest start of the
 * name.
 */
function errorsInStartOf(name: string, word: string, maxErrors: number): number {
  let twoAbove: number[] = [];
  let above = [...Array(name.length + 1).keys()];
  for (let w = 1; w <= word.length; w++) {
    const row = [w];
    for (let n = 1; n <= name.length; n++) {
      const wrong = word[w - 1] === name[n - 1] ? 0 : 1;
      const swapped = w > 1 && n > 1 && word[w - 1] === name[n - 2] && word[w - 2] === name[n - 1];
      const bySwap = swapped ? twoAbove[n - 2]! + 1 : Infinity;
      row.push(Math.min(above[n]! + 1, row[n - 1]! + 1, above[n - 1]! + wrong, bySwap));
    }
    if (Math.min(...row) > maxErrors) return Infinity;
    [twoAbove, above] = [above, row];
  }
  return Math.min(...above);
}
