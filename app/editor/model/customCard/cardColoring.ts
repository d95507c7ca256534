import { type CardColors, OWN_CHEMISTRY_STYLE } from '../../../cards/cardColors';
import { remoteChemistryIcon } from '../../../cards/cardSources';
import { createSolidColorBackground } from '../backgrounds';
import type { ContentCreatorStore } from '../ContentCreatorStore';
import { uriFromImageSource } from '../imageSources';
import { statTags } from './cardElements';
import { PlayerItemTag as Tag } from './PlayerItemTag';

export type ElementColors = Pick<CardColors, 'text' | 'top' | 'lines'>;

/** The design's colour for each text and line. */
export const colorRoles = new Map<Tag | undefined, keyof ElementColors>([
  [Tag.Rating, 'top'],
  [Tag.Position, 'top'],
  [Tag.PositionLine, 'top'],
  [Tag.NationLine, 'top'],
  [Tag.NameLine, 'lines'],
  [Tag.VerticalLine, 'lines'],
  [Tag.ChemistryLine, 'lines'],
  [Tag.Name, 'text'],
  ...statTags.flatMap(({ value, label }) => [[value, 'text'] as const, [label, 'text'] as const]),
]);

/** Recolours the card's own elements, but not the layers that the user added. */
export function batchUpdateColor(card: ContentCreatorStore, colors: ElementColors): void {
  for (const [tag = '', role] of colorRoles) {
    const fill = createSolidColorBackground(colors[role]);
    card.itemByTag('text', tag)?.update({ fill });
    card.itemByTag('shape', tag)?.update({ fill });
  }
  const icon = card.itemByTag('image', Tag.Chemistry);
  // The app's logo keeps its colours, as on the ready-made cards. In a single colour it can't be recognized.
  const isLogo = uriFromImageSource(icon?.record.source) === remoteChemistryIcon(OWN_CHEMISTRY_STYLE).uri;
  if (!isLogo) icon?.update({ tintColor: colors.text });
}
