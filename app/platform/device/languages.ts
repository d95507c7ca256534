import { getLocales } from 'expo-localization';

export interface Languages {
  /** Language tags such as "pt-BR", the most wanted first. */
  preferred(): string[];
}

export const languages: Languages = {
  preferred: () => getLocales().map((locale) => locale.languageTag),
};
