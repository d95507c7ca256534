export const languageTags = ['en', 'ru', 'it', 'pl', 'pt', 'de', 'fr', 'es', 'nl'] as const;

export type LanguageTag = (typeof languageTags)[number];
