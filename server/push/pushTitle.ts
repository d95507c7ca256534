import { notificationTexts as de } from '../../app/i18n/de/notificationTexts.ts';
import { notificationTexts as en } from '../../app/i18n/en/notificationTexts.ts';
import { notificationTexts as es } from '../../app/i18n/es/notificationTexts.ts';
import { notificationTexts as fr } from '../../app/i18n/fr/notificationTexts.ts';
import { notificationTexts as it } from '../../app/i18n/it/notificationTexts.ts';
import { notificationTexts as nl } from '../../app/i18n/nl/notificationTexts.ts';
import { notificationTexts as pl } from '../../app/i18n/pl/notificationTexts.ts';
import { notificationTexts as pt } from '../../app/i18n/pt/notificationTexts.ts';
import { notificationTexts as ru } from '../../app/i18n/ru/notificationTexts.ts';
import type { LanguageTag } from '../../app/i18n/languageTags.ts';
import { textsFor } from '../records/textsFor.ts';
import type { Services } from '../Services.ts';

/** A text after the name of the other user, such as "liked your post". */
export type PushTextKey = keyof typeof en;

const texts: Record<LanguageTag, typeof en> = { de, en, es, fr, it, nl, pl, pt, ru };

/** Returns a title such as "@mia liked your post", in the language of the user `to`. */
export const pushTitle = (services: Services, to: string, username: string, key: PushTextKey): string =>
  `@${username} ${textsFor(services, to, texts)[key]}`;
