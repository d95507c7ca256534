import { english } from './en/english';
import { dutch } from './translations/dutch';
import { french } from './translations/french';
import { german } from './translations/german';
import { italian } from './translations/italian';
import { polish } from './translations/polish';
import { portuguese } from './translations/portuguese';
import { russian } from './translations/russian';
import { spanish } from './translations/spanish';

export interface Table {
  [name: string]: string | Table | undefined;
}

type Paths<T> = {
  [Name in keyof T & string]: T[Name] extends string ? Name : `${Name}.${Paths<T[Name]>}`;
}[keyof T & string];

type Sparse<T> = { [Name in keyof T]?: T[Name] extends string ? string : Sparse<T[Name]> };

export type TextKey = Paths<typeof english>;

/** A language's table. What it leaves out is shown in English. */
export type Translation = Sparse<typeof english>;

export const languageTags = ['en', 'ru', 'it', 'pl', 'pt', 'de', 'fr', 'es', 'nl'] as const;

export type LanguageTag = (typeof languageTags)[number];

export const tables: Record<LanguageTag, Translation> = {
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
