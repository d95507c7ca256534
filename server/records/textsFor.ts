import type { LanguageTag } from '../../app/i18n/languageTags.ts';
import type { Services } from '../Services.ts';

/**
 * Returns the texts in the user's language. The app stores it in the user's record, where it can have any
 * value.
 */
export function textsFor<Texts>(
  { records }: Services,
  uid: string,
  texts: Record<LanguageTag, Texts>,
): Texts {
  const language = String(records.userRecord(uid)?.['locale']);
  return Object.hasOwn(texts, language) ? texts[language as LanguageTag] : texts.en;
}
