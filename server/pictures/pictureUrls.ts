/*
 * Builds the addresses of pictures and announces their sizes, without drawing anything. Each
 * address gets its prefix from `at`, and the helpers above it decide on folder, file name and
 * thumbnail. Numbers for faces, avatars and backgrounds are wrapped to the size of their family,
 * so different records can share a picture. The key lists exist at run time and also define the
 * key types, so loops over the keys and the types can't drift apart.
 */
import { currentSeason } from '../../app/game/seasons.ts';
import { kitNumberOf } from './people/kits.ts';
import type { Scene } from './scenes/Scene.ts';

/**
 * In pixels for pictures. The poster panel uses the same type with points.
 */
export interface Size {
  width: number;
  height: number;
}

/** URLs are paths on this server, as they are stored in the database. */
export interface Picture extends Size {
  url: string;
  thumbUrl: string;
}

/** The number of pictures in each numbered family. Higher numbers repeat them, to limit disk space. */
export const pictureCounts = { faces: 1500, avatars: 200, backgrounds: 24 };

/**
 * Clients are told these sizes before a picture exists, so a drawing has to come out in exactly
 * the size listed here. `satisfies` checks the entries but keeps their names known to the
 * compiler.
 */
export const pictureSizes = {
  face: { width: 512, height: 512 },
  dynamicFace: { width: 644, height: 900 },
  avatar: { width: 320, height: 320 },
  profileBackground: { width: 1200, height: 675 },
  editorBackground: { width: 1080, height: 1350 },
  squarePost: { width: 1080, height: 1080 },
  tallPost: { width: 1080, height: 1350 },
  sticker: { width: 512, height: 512 },
  pack: { width: 512, height: 512 },
  flag: { width: 240, height: 160 },
  badge: { width: 256, height: 256 },
  wideAd: { width: 1200, height: 675 },
  tallAd: { width: 1080, height: 2040 },
} satisfies Record<string, Size>;

const at = (path: string) => `/pictures/${path}`;

/**
 * The size is that of the full picture, and the thumbnail only shares its proportions. The sticker
 * `goal` gets `/pictures/stickers/goal.png` and `/pictures/stickers/thumb/goal.png`.
 */
export const withThumb = (folder: string, file: string, size: Size): Picture => ({
  url: at(`${folder}/${file}`),
  thumbUrl: at(`${folder}/thumb/${file}`),
  ...size,
});

export interface FaceOptions {
  woman?: boolean;
  /** A larger cut-out that covers the whole card. It fits the seasons 24 and 25 only. */
  dynamic?: boolean;
}

/** The same `person` has the same face in every club's shirt. */
export function playerFace(person: number, club: string | number, { woman, dynamic }: FaceOptions = {}) {
  // The club affects only the folder and the person only the file name, which keeps a face the
  // same across shirts. Person 1507 gives 1507 % 1500 = 7, hence `m7.png`. The number must be a
  // whole number from 0, as `%` keeps a minus sign.
  const { url, thumbUrl, width, height } = withThumb(
    `faces/${dynamic ? 'dynamic' : 'basic'}/${kitNumberOf(club)}`,
    `${woman ? 'w' : 'm'}${person % pictureCounts.faces}.png`,
    dynamic ? pictureSizes.dynamicFace : pictureSizes.face,
  );
  // Renamed to the fields that a player's card uses. `SceneCard.avatar` expects this `avatar`.
  return { avatar: url, thumbAvatar: thumbUrl, imageWidth: width, imageHeight: height };
}

/**
 * User 1234 gets 1234 % 200 = 34, so `w34.jpg` for a woman.
 */
export const userAvatar = (person: number, { woman }: Pick<FaceOptions, 'woman'> = {}) =>
  at(`avatars/${woman ? 'w' : 'm'}${person % pictureCounts.avatars}.jpg`);

/**
 * Covers share their count with the editor backgrounds but have their own folder and shape. Number
 * 26 becomes 26 % 24 = 2.
 */
export const profileBackground = (number: number) => at(`covers/${number % pictureCounts.backgrounds}.jpg`);

export const editorBackground = (number: number): Picture =>
  withThumb('backgrounds', `${number % pictureCounts.backgrounds}.jpg`, pictureSizes.editorBackground);

/**
 * A poster has to be tall because its panel of 360 by 450 points, enlarged three times, is exactly
 * 1080 by 1350.
 */
export const postSize = (kind: Scene['kind']): Size =>
  ['card', 'lineup', 'poster'].includes(kind) ? pictureSizes.tallPost : pictureSizes.squarePost;

/**
 * The thumbnail is a still in the full size of the video, not a reduced picture.
 */
export const postVideo: Picture = {
  url: at('videos/pack-opening.mp4'),
  thumbUrl: at('videos/pack-opening.jpg'),
  width: 540,
  height: 540,
};

/** Values for a pack's `image`. The app builds the URL. */
export const packKeys = ['bronze', 'silver', 'gold', 'rare_gold', 'special', 'icon'] as const;
export type PackKey = (typeof packKeys)[number];

// prettier-ignore
export const stickerKeys = [
  'ball', 'trophy', 'medal', 'crown', 'fire', 'bolt', 'star', 'heart', 'boot', 'gloves', 'whistle', 'goat',
  'goal', 'mvp', 'legend', 'hat-trick', 'top-bins', 'matchday', 'here-to-win', 'clean-sheet',
] as const;
export type StickerKey = (typeof stickerKeys)[number];

export const sticker = (key: StickerKey): Picture =>
  withThumb('stickers', `${key}.png`, pictureSizes.sticker);

export const groupKeys = ['nations', 'leagues', 'clubs', 'chemistry', 'backgrounds', 'stickers'] as const;
export type GroupKey = (typeof groupKeys)[number];

export const groupCover = (key: GroupKey) => at(`groups/${key}.png`);

export const achievementKeys = ['summer', 'creator', 'quiz'] as const;
export type AchievementKey = (typeof achievementKeys)[number];

export const achievementBadge = (key: AchievementKey) => at(`achievements/${key}.png`);

export const adKeys = ['cards', 'packs', 'fantasy', 'quiz'] as const;
export type AdKey = (typeof adKeys)[number];

export const adPicture = (key: AdKey, shape: 'wide' | 'tall') => at(`ads/${shape}/${key}.jpg`);

/**
 * Small enough to serve as their own thumbnail. Equal addresses tell a caller that there is no
 * smaller version.
 */
const small = (path: string, size: Size): Picture => ({ url: at(path), thumbUrl: at(path), ...size });

export const flagPicture = (nation: string) => small(`nations/24/hd/${nation}.png`, pictureSizes.flag);
/**
 * The season is part of the address, so records that store it keep their badge when the current
 * season changes.
 */
export const leaguePicture = (league: string | number, season: string = currentSeason) =>
  small(`leagues/${season}/${league}.png`, pictureSizes.badge);
export const clubPicture = (club: string | number, season: string = currentSeason) =>
  small(`clubs/${season}/${club}.png`, pictureSizes.badge);
export const chemistryPicture = (style: string) =>
  small(`assets/chemistry/regular/${style}.png`, pictureSizes.badge);

export const commonManager = at('assets/commonManager.png');
export const legacyCard = at('assets/legacyCard.png');
export const legacyTinyCard = at('assets/legacyTinyCard.png');
