import { getLocales } from 'expo-localization';

/** Language tags such as "pt-BR", the most wanted first. */
export const preferredLanguages = (): string[] => getLocales().map((locale) => locale.languageTag);
