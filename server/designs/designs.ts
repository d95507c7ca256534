import type { PlayerVersionInput } from '../../app/api/generated/designs.ts';
import { factsOf, gameSeasonOf } from '../../app/game/seasons.ts';
import type { Database } from '../base/Database.ts';
import { cardDesigns, type CardDesign } from '../pictures/cardDesigns.ts';
import { addSharedItem, type Shareable, type SharedItem } from '../sharing/sharing.ts';

export interface DesignRow extends SharedItem {
  season: string;
  look: string;
}

export type NewDesign = PlayerVersionInput & { id?: string };

// prettier-ignore
const lookFields = [
  'image', 'generation', 'barActive', 'startColor', 'centerColor', 'endColor', 'barColor', 'textColor',
  'linesColor', 'topTextColor', 'tinyCardTextColor', 'tinyCardTopTextColor',
];

const bySeason = Map.groupBy(cardDesigns, (design) => design.season);

/** The game's designs of a season, bronze first. The app's own seasons have none. */
export const gameDesigns = (season: string): CardDesign[] => bySeason.get(season) ?? [];

export function gameDesign(season: string, id: string): CardDesign | undefined {
  return gameDesigns(gameSeasonOf(season)).find((design) => design.id === id);
}

export const designSharing = (season: string): Shareable => ({
  name: `designs/${season}`,
  table: 'custom_designs',
});

export function addDesign(db: Database, authorId: string, design: NewDesign, created: number): string {
  const { season, name, access } = design;
  const id = addSharedItem(db, designSharing(season), { id: design.id, authorId, name, access, created });
  const look = {
    ...design,
    generation: design.generation ?? factsOf(season).generation,
    barActive: design.barActive ?? false,
  };
  db.insert('custom_designs', { id, season, look: JSON.stringify(look, lookFields) });
  return id;
}

/** `ids` is a JSON list. */
export function designsByIds(db: Database, ids: string) {
  return db
    .all<DesignRow & { key: string }>(
      `SELECT id AS key, * FROM shared_items JOIN custom_designs USING (id)
       WHERE id IN (SELECT value FROM json_each(:ids))`,
      { ids },
    )
    .map(withLook);
}

export function withLook<Row extends DesignRow>(row: Row): Row {
  return { ...row, ...JSON.parse(row.look) };
}
