import { describe, expect, test } from 'vitest';

import { getColor, resolvedThemes, themes, type ThemeToken } from './themes';

function luminance(color: string): number {
  const [red, green, blue] = [1, 3, 5].map((at) => {
    const share = parseInt(color.slice(at, at + 2), 16) / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red! + 0.7152 * green! + 0.0722 * blue!;
}

function contrast(one: string, other: string): number {
  const [dark, light] = [luminance(one), luminance(other)].sort((a, b) => a - b);
  return (light! + 0.05) / (dark! + 0.05);
}

const statuses = ['primary', 'success', 'info', 'warning', 'danger'] as const;
const grounds = ['background-basic-color-1', 'background-basic-color-2', 'background-basic-color-3'] as const;
const texts: ThemeToken[] = [
  'text-basic-color',
  'text-hint-color',
  'text-primary-active-color',
  'color-primary-100',
  ...statuses.map((status) => `text-${status}-color` as const),
];
const pairs: [ThemeToken, ThemeToken][] = [
  ...texts.flatMap((text) => grounds.map((ground): [ThemeToken, ThemeToken] => [text, ground])),
  ...statuses.map((status): [ThemeToken, ThemeToken] => ['text-control-color', `color-${status}-default`]),
  ['text-alternate-color', 'background-alternative-color-1'],
  ['text-alternate-color', 'text-danger-color'],
];

describe.each(['light', 'dark'] as const)('the %s theme', (name) => {
  const theme = resolvedThemes[name];

  test('gives every token a colour', () => {
    expect(Object.entries(theme).filter(([, color]) => !/^(#[0-9A-F]{6}|rgba\(.+\))$/.test(color))).toEqual(
      [],
    );
  });

  test('keeps text legible on its backgrounds', () => {
    expect(pairs.filter(([text, ground]) => !(contrast(theme[text], theme[ground]) >= 4.5))).toEqual([]);
  });
});

test('follows references over several steps', () => {
  expect(getColor(themes.light, 'text-primary-active-color')).toBe(themes.light['text-primary-color']);
});
