export type ThemeName = 'light' | 'dark';
export type ThemeChoice = ThemeName | 'system';

/** "text-control-color" and the colours behind it, which are the same in both themes. */
const fills = {
  'text-control-color': '#FFFFFF',
  'color-primary-default': '#6C47FF',
  'color-primary-pressed': '#5733E6',
  'color-primary-active-border': '$color-primary-active',
  'color-primary-transparent-default': 'rgba(108, 71, 255, 0.14)',
  'color-success-default': '#0B8649',
  'color-info-default': '#1A6FE0',
  'color-warning-default': '#B25E00',
  'color-danger-default': '#DB2440',
  'color-danger-600': '#B81A33',
  'background-notice-color': 'rgba(72, 81, 104, 0.88)',
} as const;

const aliases = {
  'background-alternative-color-1': '$text-basic-color',
  'text-alternate-color': '$background-basic-color-1',
  'text-primary-active-color': '$color-primary-active',
  'text-primary-hover-color': '$text-primary-color',
  'color-basic-default-border': '$border-basic-color-3',
  'color-basic-active-border': '$border-basic-color-4',
  'color-basic-focus-border': '$border-basic-color-4',
  'color-control-focus-border': '$text-hint-color',
  'color-success-active-border': '$text-success-color',
  'color-danger-active-border': '$text-danger-color',
  'border-basic-color-1': '$background-basic-color-1',
  'border-basic-color-2': '$background-basic-color-3',
} as const;

const dark = {
  ...fills,
  ...aliases,
  'background-basic-color-1': '#09090D',
  'background-basic-color-2': '#14141B',
  'background-basic-color-3': '#1E1E28',
  'background-basic-color-4': '#2A2A37',
  'background-backdrop-color': 'rgba(0, 0, 0, 0.62)',
  'border-basic-color-3': '#2A2A37',
  'border-basic-color-4': '#414153',
  'text-basic-color': '#F4F4F8',
  'text-hint-color': '#9C9CB0',
  'text-disabled-color': '#626274',
  'text-primary-color': '#A48FFF',
  'text-info-color': '#62A8FF',
  'text-success-color': '#35D185',
  'text-warning-color': '#FFB547',
  'text-danger-color': '#F8475C',
  'text-level-easy-color': '#99CF46',
  'text-level-medium-color': '#E8B516',
  'text-level-hard-color': '#C87909',
  'text-level-expert-color': '#BD2F2F',
  'color-primary-100': '#C9C8DA',
  'color-primary-active': '#9279FF',
  'color-basic-control-transparent-600': 'rgba(30, 30, 40, 0.92)',
} as const;

export type ThemeToken = keyof typeof dark;

/** A value is "#rrggbb", "rgba(...)", or "$" and the name of another token. */
export type ThemeRecord = Record<ThemeToken, `#${string}` | `rgba${string}` | `$${ThemeToken}`>;

const light: ThemeRecord = {
  ...fills,
  ...aliases,
  'background-basic-color-1': '#FFFFFF',
  'background-basic-color-2': '#F6F6FA',
  'background-basic-color-3': '#EDEDF4',
  'background-basic-color-4': '#E1E1EB',
  'background-backdrop-color': 'rgba(9, 9, 13, 0.45)',
  'border-basic-color-3': '#E1E1EB',
  'border-basic-color-4': '#C4C4D3',
  'text-basic-color': '#12121A',
  'text-hint-color': '#5F5F73',
  'text-disabled-color': '#A0A0B2',
  'text-primary-color': '#5B36EE',
  'text-info-color': '#155FC4',
  'text-success-color': '#087540',
  'text-warning-color': '#9A5100',
  'text-danger-color': '#C81C37',
  'text-level-easy-color': '#44700C',
  'text-level-medium-color': '#7D6000',
  'text-level-hard-color': '#9A5100',
  'text-level-expert-color': '#BD2F2F',
  'color-primary-100': '#4A495E',
  'color-primary-active': '$text-primary-color',
  'color-basic-control-transparent-600': 'rgba(237, 237, 244, 0.92)',
};

export const themes: Record<ThemeChoice, ThemeRecord> = { light, dark, system: dark };

export function getColor(record: ThemeRecord, token: ThemeToken): string {
  const value = record[token];
  return value.startsWith('$') ? getColor(record, value.slice(1) as ThemeToken) : value;
}

/** A theme with resolved references: every token has its colour. */
export type Theme = Record<ThemeToken, string>;

function resolve(record: ThemeRecord): Theme {
  const tokens = Object.keys(record) as ThemeToken[];
  return Object.fromEntries(tokens.map((token) => [token, getColor(record, token)])) as Theme;
}

export const resolvedThemes: Record<ThemeName, Theme> = { light: resolve(light), dark: resolve(dark) };
