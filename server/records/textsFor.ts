import type { LanguageTag } from '../../app/i18n/languageTags.ts';
import type { Services } from '../Services.ts';

/** The texts in the user's language. His app keeps that in his record, where any value can be. */
export function textsFor<Texts>(
  { records }: Services,
  uid: string,
  texts: Record<LanguageTag, Texts>,
): Texts {
  const language = String(records.userRecord(uid)?.['locale']);
  return Object.hasOwn(texts, language) ? texts[language as LanguageTag] : texts.en;
}
