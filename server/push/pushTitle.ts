import { notificationTexts } from '../../app/i18n/notificationTexts.ts';
import type { Services } from '../Services.ts';

type Texts = typeof notificationTexts.en;

/** The app keeps its language in its user's record, where any value can be. */
const textsByLanguage = new Map<unknown, Texts>(Object.entries(notificationTexts));

/** "@mia liked your post", in the language of the user `to`. */
export function pushTitle({ records }: Services, to: string, username: string, news: keyof Texts): string {
  const texts = textsByLanguage.get(records.userRecord(to)?.['locale']) ?? notificationTexts.en;
  return `@${username} ${texts[news]}`;
}
