// Converts a player's values into the texts of a card, and back.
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

function cardName(player: PlayerList): string {
  const name = player.shortname ?? '';
  return isEafc(player) ? capitalize(name) : name.toUpperCase();
}

export function cardTexts(player: PlayerList, name = cardName(player)): Map<Tag, string> {
  const stats = olderCardStats(player);
  return new Map([
    [Tag.Name, name],
    [Tag.Rating, formatPlayerStat(player.rating)],
    [Tag.Position, player.position ?? ''],
    ...statTags.flatMap(({ value, label }, place): [Tag, string][] => [
      [value, formatPlayerStat(stats[place]!.value)],
      [label, stats[place]!.label],
    ]),
  ]);
}

/**
 * Copies the stats that a ready-made card shows into the fields that a custom card reads first. On newer
 * cards they differ for a keeper.
 */
export function withShownStats(player: PlayerList): PlayerList {
  if (!isEafc(player)) return player;
  const stats = newerCardStats(player).map(({ value }, place) => [statTags[place]!.stat, value]);
  return { ...player, ...Object.fromEntries(stats) };
}

const fieldTags: [field: keyof PlayerList, tag: Tag][] = [
  ['shortname', Tag.Name],
  ['rating', Tag.Rating],
  ['position', Tag.Position],
  ...statTags.map(({ stat, value }): [keyof PlayerList, Tag] => [stat, value]),
];

const textOf = (card: DocumentContent, tag: Tag) =>
  layersOf(card, 'text').find((layer) => layer.tag === tag)?.text;

/**
 * The name, if the user typed it: it keeps its capitals. Undefined for the player's own name, and for a
 * design of another generation, which uses another case.
 */
export function keptName(before: PlayerList, card: DocumentContent, after: PlayerList): string | undefined {
  const name = textOf(card, Tag.Name);
  return name === cardName(before) || isEafc(before) !== isEafc(after) ? undefined : name;
}

/** The player with the texts on the card. Values that the card doesn't show stay unchanged. */
export function adjustPlayer(player: PlayerList, card: DocumentContent): PlayerList {
  const edited = fieldTags.flatMap(([field, tag]) => {
    const text = textOf(card, tag);
    return text === undefined ? [] : [[field, text]];
  });
  return { ...player, ...Object.fromEntries(edited) };
}
