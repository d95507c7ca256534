/*
 * Fills the editor's library with groups of pictures and the assets in them. The groups are put
 * together once when the module loads, from the game tables, the sticker keys and the background
 * titles. addAssets then stores each group followed by its entries. The ids follow from the group
 * and the entry alone, so the templates can refer to a background without a lookup.
 */
import { assetGroupIds, chemistryStyleGroups, clubs, leagues, nations } from '../../../app/game/tables.ts';
import type { Random } from '../../base/Random.ts';
import { addAsset } from '../../library/assets.ts';
import {
  chemistryPicture,
  clubPicture,
  editorBackground,
  flagPicture,
  groupCover,
  leaguePicture,
  sticker,
  stickerKeys,
  type GroupKey,
  type Picture,
} from '../../pictures/pictureUrls.ts';
import type { Services } from '../../Services.ts';
import { regulars } from '../community/people.ts';

/**
 * The key ends up in the asset's id and name. For a background it is the index of its title, so
 * moving a title in the list gives it another picture and another id.
 */
type Entry = [key: string | number, title: string, picture: Picture];

interface Group {
  id: string;
  key: GroupKey;
  entries: Entry[];
  /** This many of the last entries are in the community's tab. */
  uploads?: number;
}

// prettier-ignore
const backgroundTitles = [
  'Floodlit stadium', 'Pink prism', 'Midnight stage', 'Northern lights', 'Stadium at dusk', 'On fire',
  'Violet stage', 'Blue prism', 'Saturday stadium', 'Arcade sunset', 'Green stage', 'Lagoon',
  'Cup night stadium', 'Black and gold', 'Red stage', 'Nebula', 'Away stadium', 'Sunburst',
  'Purple stage', 'Lightning', 'Sunday stadium', 'Comic burst', 'Awards stage', 'Orbit',
];

/**
 * Only the first letter changes its case: 'corner-flag' becomes 'Corner flag'.
 */
const inWords = (key: string) => key.charAt(0).toUpperCase() + key.slice(1).replaceAll('-', ' ');
/**
 * Sorts a copy, with the language fixed so that the order doesn't depend on the machine's
 * settings.
 */
const byTitle = (entries: Entry[]) => entries.toSorted(([, a], [, b]) => a.localeCompare(b, 'en'));

/** In the order of the app. */
const groups: Group[] = [
  {
    id: 'group-stickers',
    key: 'stickers',
    entries: stickerKeys.map((key) => [key, key === 'mvp' ? 'MVP' : inWords(key), sticker(key)]),
    uploads: 4,
  },
  {
    id: assetGroupIds.backgrounds,
    key: 'backgrounds',
    entries: backgroundTitles.map((title, number) => [number, title, editorBackground(number)]),
    uploads: 8,
  },
  {
    id: assetGroupIds.chemistry,
    key: 'chemistry',
    entries: byTitle(
      chemistryStyleGroups
        .flatMap(({ styles }) => styles)
        .map((style) => {
          // The key has no space or capitals, while the title keeps the style's own spelling.
          const key = style.replace(' ', '').toLowerCase();
          return [key, inWords(style), chemistryPicture(key)];
        }),
    ),
  },
  {
    id: assetGroupIds.clubs,
    key: 'clubs',
    entries: byTitle(Object.entries(clubs).map(([id, club]) => [id, club.club_name, clubPicture(id)])),
  },
  {
    id: assetGroupIds.leagues,
    key: 'leagues',
    entries: byTitle(leagues.map(({ league_id: id, league_name }) => [id, league_name, leaguePicture(id)])),
  },
  {
    id: assetGroupIds.nations,
    key: 'nations',
    entries: byTitle(nations.map(({ country_id: id, country_name }) => [id, country_name, flagPicture(id)])),
  },
];

/**
 * Takes the key of the group and not its id: background 3 is 'asset-backgrounds-3'.
 */
export const assetId = (group: GroupKey, key: string | number) => `asset-${group}-${key}`;

export function addAssets({ db }: Services, random: Random): void {
  // Positions count from the end of the list: the nations get 0 and the stickers, which come first
  // in the app, get 5.
  for (const [position, { id, key, entries, uploads = 0 }] of groups.toReversed().entries()) {
    db.insert('asset_groups', { id, name: inWords(key), imagePath: groupCover(key), position });
    for (const [index, [name, title, { url, thumbUrl, width, height }]] of entries.entries()) {
      // Of the 24 backgrounds, those from index 16 on get a random regular as author. Without
      // uploads the limit equals the number of entries, so no asset has an author.
      addAsset(db, {
        id: assetId(key, name),
        groupId: id,
        authorId: index < entries.length - uploads ? undefined : random.pick(regulars).id,
        name: String(name),
        title,
        imagePath: url,
        thumbImagePath: thumbUrl,
        width,
        height,
      });
    }
  }
}
