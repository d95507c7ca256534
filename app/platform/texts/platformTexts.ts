import { locale } from '../../i18n/locale';
import type { LanguageTag } from '../../i18n/tables';
import { dutch } from './dutch';
import { english, type PlatformTexts, type PlatformTranslation } from './english';
import { french } from './french';
import { german } from './german';
import { italian } from './italian';
import { polish } from './polish';
import { portuguese } from './portuguese';
import { russian } from './russian';
import { spanish } from './spanish';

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
