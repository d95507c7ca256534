import publishedWords from 'badwords-list/lib/array';
import { tr } from '../i18n/tr';
import { dialogs } from '../platform/dialogs/dialogs';

const addedWords = ['niggaa', 'n1ggaz'];
const allowedWords = ['god'];

const literally = (word: string) => word.replace(/\W/g, '\\$&');

const listedWords = [...publishedWords, ...addedWords].filter(
  (word) => !allowedWords.includes(word.toLowerCase()),
);

// Not \b: next to an entry that starts or ends with a sign ("sh!+") it would ask for a letter there.
const profanity = new RegExp(`(?:^|\\W)(?:${listedWords.map(literally).join('|')})(?!\\w)`, 'i');

/** True when the text is clean. Otherwise it tells the user, and answers without waiting for him. */
export function checkProfanity(text: string): boolean {
  if (!profanity.test(text)) return true;
  dialogs.alert(tr('profanity.title'), tr('profanity.message'), [{ text: tr('ok') }]);
  return false;
}
