// The way of a player's values onto a card, and back.
import type { PlayerList } from '../../../api/generated/playerFragments';
import { newerCardStats, olderCardStats } from '../../../cards/cardStats';
import { capitalize } from '../../../core/text/format';
import { CardGeneration } from '../../../game/enums';
import { formatPlayerStat } from '../../../game/tables';
import type { DocumentContent } from '../layers';
import { layersOf } from '../usedInDocument';
import { statTags } from './cardElements';
import { PlayerItemTag as Tag } from './PlayerItemTag';

export const isEafc = ({ playerVersion }: PlayerList) => playerVersion.generation === CardGeneration.EAFC;

export function cardTexts(player: PlayerList): Map<Tag, string> {
  const name = player.shortname ?? '';
  const stats = olderCardStats(player);
  return new Map([
    [Tag.Name, isEafc(player) ? capitalize(name) : name.toUpperCase()],
    [Tag.Rating, formatPlayerStat(player.rating)],
    [Tag.Position, player.position ?? ''],
    ...statTags.flatMap(({ value, label }, place): [Tag, string][] => [
      [value, formatPlayerStat(stats[place]!.value)],
      [label, stats[place]!.label],
    ]),
  ]);
}

/** A newer ready-made card shows a keeper's own stats, also the edited ones; a custom card asks the field stats first. */
export function withShownStats(player: PlayerList): PlayerList {
  if (!isEafc(player)) return player;
  const stats = newerCardStats(player).map(({ value }, place) => [statTags[place]!.stat, value]);
  return { ...player, ...Object.fromEntries(stats) };
}

const fieldTags = [
  ['shortname', Tag.Name],
  ['rating', Tag.Rating],
  ['position', Tag.Position],
  ...statTags.map(({ stat, value }) => [stat, value]),
];

/** The player with the texts that his card shows. What it doesn't show stays. */
export function adjustPlayer(player: PlayerList, card: DocumentContent): PlayerList {
  const texts = layersOf(card, 'text');
  const edited = fieldTags.flatMap(([field, tag]) => {
    const layer = texts.find((text) => text.tag === tag);
    return layer ? [[field, layer.text]] : [];
  });
  return { ...player, ...Object.fromEntries(edited) };
}
