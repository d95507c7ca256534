import type { LanguageTag } from '../i18n/tables';
import { locale } from '../i18n/tr';
import { dutch } from './texts/dutch';
import { english, type PlatformTexts, type PlatformTranslation } from './texts/english';
import { french } from './texts/french';
import { german } from './texts/german';
import { italian } from './texts/italian';
import { polish } from './texts/polish';
import { portuguese } from './texts/portuguese';
import { russian } from './texts/russian';
import { spanish } from './texts/spanish';

const translations: Record<LanguageTag, PlatformTranslation> = {
  en: english,
  ru: russian,
  it: italian,
  pl: polish,
  pt: portuguese,
  de: german,
  fr: french,
  es: spanish,
  nl: dutch,
};

export const platformTexts: PlatformTexts = { ...english, ...translations[locale] };
