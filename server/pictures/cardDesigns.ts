import { factsOf, seasons } from '../../app/game/seasons.ts';
import { looks, type Look } from './cards/looks.ts';

type DesignLevel = 'bronze' | 'silver' | 'gold';
export type DesignRarity = 'common' | 'rare' | 'special' | 'hero' | 'icon';

interface Edition {
  id: string;
  name: string;
  level: DesignLevel;
  /** Invented players get any of the "special" designs, but of another rarity always the first. */
  rarity: DesignRarity;
  /** The first season that has it. */
  since: number;
  look: Look;
}

// The app uses some of these ids (pack order, reward cards, icon mode), so their spelling must not change.
// prettier-ignore
const editions: Edition[] = [
  { id: 'bronze_non_rare',  name: 'Bronze',             level: 'bronze', rarity: 'common',  since: 10, look: looks.bronze },
  { id: 'bronze_rare',      name: 'Bronze Rare',        level: 'bronze', rarity: 'rare',    since: 10, look: looks.bronzeRare },
  { id: 'silver_non-rare',  name: 'Silver',             level: 'silver', rarity: 'common',  since: 10, look: looks.silver },
  { id: 'silver_rare',      name: 'Silver Rare',        level: 'silver', rarity: 'rare',    since: 10, look: looks.silverRare },
  { id: 'gold_non-rare',    name: 'Gold',               level: 'gold',   rarity: 'common',  since: 10, look: looks.gold },
  { id: 'gold_rare',        name: 'Gold Rare',          level: 'gold',   rarity: 'rare',    since: 10, look: looks.goldRare },
  { id: 'if_bronze_rare',   name: 'Bronze In Form',     level: 'bronze', rarity: 'special', since: 10, look: looks.blackBronze },
  { id: 'if_silver_rare',   name: 'Silver In Form',     level: 'silver', rarity: 'special', since: 10, look: looks.blackSilver },
  { id: 'if_gold_rare',     name: 'Gold In Form',       level: 'gold',   rarity: 'special', since: 10, look: looks.blackGold },
  { id: 'tots_gold_rare1',  name: 'Best of the Season', level: 'gold',   rarity: 'special', since: 10, look: looks.sapphire },
  { id: 'year_gold_rare',   name: 'Best of the Year',   level: 'gold',   rarity: 'special', since: 10, look: looks.midnight },
  { id: 'icon_gold_rare',   name: 'Icon',               level: 'gold',   rarity: 'icon',    since: 10, look: looks.ivory },
  { id: 'hero_gold_rare',   name: 'Hero',               level: 'gold',   rarity: 'hero',    since: 10, look: looks.violet },
  { id: 'ember_gold_rare',  name: 'On Fire',            level: 'gold',   rarity: 'special', since: 15, look: looks.ember },
  { id: 'fut_champ',        name: 'Champions',          level: 'gold',   rarity: 'special', since: 17, look: looks.crimson },
  { id: 'prism_gold_rare',  name: 'Rising Stars',       level: 'gold',   rarity: 'special', since: 19, look: looks.prism },
  { id: 'frost_gold_rare',  name: 'Ice Cold',           level: 'gold',   rarity: 'special', since: 21, look: looks.frost },
  { id: 'aurora_gold_rare', name: 'Northern Lights',    level: 'gold',   rarity: 'special', since: 22, look: looks.aurora },
  { id: 'volt_gold_rare',   name: 'High Voltage',       level: 'gold',   rarity: 'special', since: 23, look: looks.volt },
];

/** Art that isn't part of the game, for the designs of the sample community. */
const communityEditions = [
  { id: 'arcade', name: 'Arcade Nights', look: looks.arcade },
  { id: 'blossom', name: 'Cherry Blossom', look: looks.blossom },
  { id: 'emerald', name: 'Emerald Marble', look: looks.emerald },
  { id: 'nebula', name: 'Nebula', look: looks.nebula },
  { id: 'lagoon', name: 'Blue Lagoon', look: looks.lagoon },
  { id: 'citrus', name: 'Citrus Pop', look: looks.citrus },
];

const looksByImage = new Map<string, Look>([
  ...[...editions, ...communityEditions].map(({ id, look }) => [id, look] as const),
  // The app requests these two by name: the manager's card and a new custom card.
  ['gold_rare_1', looks.goldRare],
  ['default', looks.graphite],
]);

/** Each art key can be drawn in the shape of any season. */
export const lookOfImage = (image: string): Look | undefined => looksByImage.get(image);

function versionOf({ id, name, look }: Pick<Edition, 'id' | 'name' | 'look'>, season: string) {
  return {
    id,
    name,
    season,
    image: id === 'gold_rare' && season === '23' ? 'gold_rare_1' : id,
    generation: factsOf(season).generation,
    startColor: look.field[0],
    centerColor: look.field[1],
    endColor: look.field[2],
    barColor: look.panel[0],
    barActive: false,
    textColor: look.ink,
    linesColor: look.ink,
    topTextColor: look.topInk,
    tinyCardTextColor: look.ink,
    tinyCardTopTextColor: look.topInk,
  };
}

export type DesignFields = ReturnType<typeof versionOf>;
export type CardDesign = DesignFields & { level: DesignLevel; rarity: DesignRarity };

/** The game's own designs, sorted by season and then from bronze upwards. */
export const cardDesigns: CardDesign[] = seasons.flatMap((season) =>
  editions
    .filter(({ since }) => since <= Number(season))
    .map((edition) => ({ ...versionOf(edition, season), level: edition.level, rarity: edition.rarity })),
);

/** `season` may be a user-made one such as "KOVIRA25". */
export const communityDesigns = (season: string): DesignFields[] =>
  communityEditions.map((edition) => versionOf(edition, season));
