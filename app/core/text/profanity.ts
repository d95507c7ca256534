import publishedWords from 'badwords-list/lib/array';

import { tr } from '../../i18n/tr';
import { dialogs } from '../../platform/dialogs/dialogs';

const addedWords = ['niggaa', 'n1ggaz'];
const allowedWords = ['god'];

const escapeRegExp = (word: string) => word.replace(/\W/g, '\\$&');

const listedWords = [...publishedWords, ...addedWords].filter(
  (word) => !allowedWords.includes(word.toLowerCase()),
);

// Not \b: next to an entry that starts or ends with a symbol ("sh!+"), it would require a letter.
const listedWord = `(?:^|\\W)(?:${listedWords.map(escapeRegExp).join('|')})`;
const profanity = new RegExp(`${listedWord}(?!\\w)`, 'i');
const endedProfanity = new RegExp(`${listedWord}\\W`, 'i');

/** Returns whether the only listed word is at the very end, where more letters may still make it harmless. */
export const endsInProfanity = (text: string): boolean => profanity.test(text) && !endedProfanity.test(text);

/** Returns whether the text is clean. If not, shows an alert and returns without waiting for the user. */
export function checkProfanity(text: string): boolean {
  if (!profanity.test(text)) return true;
  dialogs.alert(tr('profanity.title'), tr('profanity.message'), [{ text: tr('ok') }]);
  return false;
}
