import publishedWords from 'badwords-list/lib/array';

import { tr } from '../../i18n/tr';
import { dialogs } from '../../platform/dialogs/dialogs';

const addedWords = ['niggaa', 'n1ggaz'];
const allowedWords = ['god'];

const literally = (word: string) => word.replace(/\W/g, '\\$&');

const listedWords = [...publishedWords, ...addedWords].filter(
  (word) => !allowedWords.includes(word.toLowerCase()),
);

// Not \b: next to an entry that starts or ends with a sign ("sh!+") it would ask for a letter there.
const listedWord = `(?:^|\\W)(?:${listedWords.map(literally).join('|')})`;
const profanity = new RegExp(`${listedWord}(?!\\w)`, 'i');
const endedProfanity = new RegExp(`${listedWord}\\W`, 'i');

/** True while the only listed word stands at the very end, where more letters may still make it harmless. */
export const endsInProfanity = (text: string): boolean => profanity.test(text) && !endedProfanity.test(text);

/** True when the text is clean. Otherwise it tells the user, and answers without waiting for him. */
export function checkProfanity(text: string): boolean {
  if (!profanity.test(text)) return true;
  dialogs.alert(tr('profanity.title'), tr('profanity.message'), [{ text: tr('ok') }]);
  return false;
}
