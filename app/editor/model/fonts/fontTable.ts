// The script that makes the font files reads this table too: a new row needs only `npm run art:fonts`.

export interface FontEntry {
  readonly family: string;
  /** The font's id in saved documents. It is matched as a substring, so no title may be part of another. */
  readonly title: string;
  readonly subtitle: string;
  /** The weights. Each is one face: one file, named "Family-Weight". */
  readonly items: readonly string[];
  /** The weight that is chosen when the font is picked. */
  readonly default: number;
  readonly hasItalic: boolean;
  /** A face that looks similar, for the letters that this family lacks. */
  readonly standIn?: string;
}

/** The fonts of custom cards. */
export const cardFontTitles = { older: 'Quirolo', condensed: 'Brandvik', name: 'Van Oorden' };

export const EMOJI_FACE = 'Twemoji';
/** Has the letters and symbols that are removed from all other font files. */
export const LAST_RESORT_FACE = 'Inter-SemiBold';

function row<const Family extends string>(
  family: Family,
  title: string,
  subtitle: string,
  weights: string,
  more?: Partial<Pick<FontEntry, 'default' | 'hasItalic' | 'standIn'>>,
): FontEntry & { family: Family } {
  return { family, title, subtitle, items: weights.split(' '), default: 0, hasItalic: false, ...more };
}

/** The first row is the fallback of every lookup. */
// prettier-ignore
export const allFonts = [
  row('Unbounded', 'Bellandi', 'Italy', 'Black'),
  row('Pacifico', 'Lindqvall', 'Sweden', 'Regular'),
  row('DelaGothicOne', 'Marchais', 'France', 'Regular'),
  row('Oswald', cardFontTitles.name, 'Netherlands', 'ExtraLight Light Regular SemiBold', { default: 2 }),
  row('AmaticSC', 'Summer Festival', 'Kovira 23', 'Bold'),
  row('Alegreya', 'Castellari', 'Italy', 'Regular Bold Italic'),
  row('SedgwickAveDisplay', 'Horvenko', 'Ukraine', 'Regular', { standIn: 'ShantellSans-Bold' }),
  row('Monoton', 'Falkenau', 'Germany', 'Regular', { standIn: 'Comfortaa-Bold' }),
  row('LuckiestGuy', 'Ashcombe', 'England', 'Regular', { standIn: 'ShantellSans-Bold' }),
  row('Oswald', cardFontTitles.condensed, 'Germany', 'Regular Medium Bold', { default: 1 }),
  row('Bangers', 'Zabalde', 'Argentina', 'Regular', { standIn: 'Oswald-Bold' }),
  row('Anton', 'Tavinho', 'Brazil', 'Regular', { standIn: 'Oswald-Bold' }),
  row('RussoOne', 'Delorme', 'France', 'Regular'),
  row('Comfortaa', 'Joalison', 'Brazil', 'Bold'),
  row('BlackOpsOne', 'Thornby', 'England', 'Regular', { standIn: 'RussoOne-Regular' }),
  row('PressStart2P', 'Riveau', 'France', 'Regular'),
  row('RubikGlitch', 'Wilczak', 'Poland', 'Regular'),
  row('YesevaOne', 'Fioravel', 'Italy', 'Regular'),
  row('ShantellSans', 'Alvarim', 'Portugal', 'Bold'),
  row('Caveat', 'De Waelen', 'Belgium', 'Bold'),
  row('Tektur', 'Maddock', 'USA', 'Bold'),
  row('JetBrainsMono', 'Edmarzio', 'Brazil', 'Medium'),
  row('Lobster', 'Diakhoum', 'Senegal', 'Regular'),
  row('GreatVibes', 'El Sharaby', 'Egypt', 'Regular'),
  row('Bitter', 'Ferreyro', 'Argentina', 'ExtraLight Light Regular Medium Bold', { default: 4 }),
  row('RobotoCondensed', cardFontTitles.older, 'Argentina', 'Light Regular Medium Bold Black', { default: 4, hasItalic: true }),
  row('Righteous', 'EURO', '2020', 'Regular', { standIn: 'Jost-Bold' }),
  row('Exo2', 'Szendrei', 'Hungary', 'ExtraLight Light Regular Medium Bold ExtraBold', { default: 4, hasItalic: true }),
  row('Jost', 'Terhaar', 'Netherlands', 'Regular Bold', { default: 1, hasItalic: true }),
  row('Montserrat', 'Kuypers', 'Netherlands', 'Light Regular Medium Bold Black', { default: 4, hasItalic: true }),
  row('OpenSans', 'Olmedano', 'Spain', 'Light Regular SemiBold Bold ExtraBold', { default: 4, hasItalic: true }),
  row('Bungee', 'Pickering', 'England', 'Regular', { standIn: 'RussoOne-Regular' }),
] as const;

export type FontFamily = (typeof allFonts)[number]['family'];

/** Uses the default weight if the font doesn't have this one. */
export const faceName = (font: FontEntry, weight: number): string =>
  `${font.family}-${font.items[weight] ?? font.items[font.default]}`;
