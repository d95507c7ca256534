import { getLocales } from 'expo-localization';

/** Language tags such as "pt-BR", in the user's order of preference. */
export const preferredLanguages = (): string[] => getLocales().map((locale) => locale.languageTag);
