/*
 * Builds the ordered list of phases that lead from a base design to a new one. Four phases are
 * fixed, and up to two more depend on the season and the bar. The order matters, because
 * `RarityDraft` walks forward through the list and a later phase overwrites fields that an earlier
 * one has set.
 */
import type { CardVersion } from '../../../../cards/cardRecords';
import { factsOf } from '../../../../game/tables';
import { tr } from '../../../../i18n/tr';

type ColorKey =
  'textColor' | 'linesColor' | 'topTextColor' | 'tinyCardTextColor' | 'tinyCardTopTextColor' | 'barColor';

export interface RarityPhase {
  type: 'image' | 'smallImage' | 'color';
  message: string;
  /** The fields of the design that the phase sets. */
  keys: (ColorKey | 'image' | 'smallCard')[];
}

const colorPhase = (message: string, ...keys: ColorKey[]): RarityPhase => ({ type: 'color', message, keys });

function lastPhases({ season, barActive }: CardVersion): RarityPhase[] {
  // `playstyles` is tested first, so season 25 gets its colour phase even with `barActive` false.
  // Otherwise a classic season or an inactive bar adds nothing, and season 23 with a bar adds two
  // phases.
  const { classic, playstyles } = factsOf(season);
  if (playstyles) return [colorPhase(tr('screens.editor.raritySelectPlaystyleColor'), 'barColor')];
  if (classic || !barActive) return [];
  return [
    colorPhase(tr('screens.editor.raritySelectBarColor'), 'barColor'),
    colorPhase(tr('screens.editor.raritySelectLinesColor'), 'linesColor'),
  ];
}

/**
 * The two pictures must stay first and in this order, since `leaveMainImage` adds 2 to the index
 * to skip the small one. The first colour fills five fields, so leaving a later phase untouched
 * keeps the main colour for the top text and the lines.
 */
export const rarityPhases = (base: CardVersion): RarityPhase[] => [
  { type: 'image', message: tr('screens.editor.rarityUploadImage'), keys: ['image'] },
  { type: 'smallImage', message: tr('screens.editor.rarityUploadSmallImage'), keys: ['smallCard'] },
  colorPhase(
    tr('screens.editor.raritySelectBottomTextColor'),
    'textColor',
    'linesColor',
    'tinyCardTextColor',
    'topTextColor',
    'tinyCardTopTextColor',
  ),
  colorPhase(tr('screens.editor.raritySelectTopTextColor'), 'topTextColor', 'tinyCardTopTextColor'),
  ...lastPhases(base),
];
