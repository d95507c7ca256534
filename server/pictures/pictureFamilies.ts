import { seasons } from '../../app/game/seasons.ts';
import { crestOf, flagOf, leagueBadgeOf } from './badges/badgesById.ts';
import { drawMedal } from './badges/leagueBadges.ts';
import { lookOfImage } from './cardDesigns.ts';
import { drawCardArt } from './cards/cardArt.ts';
import { looks } from './cards/looks.ts';
import type { Drawing } from './drawing/svg.ts';
import { drawLogo } from './drawing/svgFile.ts';
import { drawGroupCover } from './goods/groupCovers.ts';
import { drawPack } from './goods/packs.ts';
import { drawSticker } from './goods/stickers.ts';
import { chemistryGlyphs } from './icons/chemistryGlyphs.ts';
import { drawGlyph } from './icons/glyph.ts';
import { drawAvatar, drawDynamicFace, drawFace, drawManager } from './people/portraits.ts';
import { personFromUrl } from './people/personFromUrl.ts';
import {
  achievementKeys,
  adKeys,
  groupKeys,
  packKeys,
  pictureCounts,
  pictureSizes,
  stickerKeys,
  type AchievementKey,
  type AdKey,
} from './pictureUrls.ts';
import { drawAd } from './scenes/ads.ts';
import { drawBackground } from './scenes/backgrounds.ts';
import { drawScene } from './scenes/drawScene.ts';
import { drawFinishedCard } from './scenes/finishedCard.ts';
import type { Scene } from './scenes/Scene.ts';

interface Recipe {
  draw: () => Drawing;
  /** In pixels. Defaults to the drawing's own width. */
  width?: number;
  format: 'jpeg' | 'png' | 'webp';
}

interface Family {
  /** A regular expression for the whole path. Its groups are passed to `find`. */
  address: string;
  find: (parts: [string, string], scene: Scene | undefined) => Recipe['draw'] | false | undefined;
  width?: number;
  /** The width of the thumbnails in the folder "thumb", for a family that has them. */
  thumbWidth?: number;
  /** For parts of cards: the width under "large/", which is sharp on a card 2064 pixels wide. */
  largeWidth?: number;
}

const LARGE_CARD = 2064;
/** Also for flags: in season 10 the flag is a background behind the face. */
const LARGE_FACE = 1440;
const LARGE_BADGE = 512;

// Only one URL for each picture: if "007" or any season prefix were valid, the files would be endless.
const NUMBER = '(0|[1-9]\\d*)';
const SEASON = `(?:KOVIRA)?(${seasons.join('|')})`;
const oneOf = (keys: readonly string[]) => `(${keys.join('|')})`;

const cardArt = (size: string, form: 'regular' | 'tiny', width: number): Family => ({
  address: `cards/${SEASON}/${size}/([^/]+)\\.png`,
  width,
  largeWidth: LARGE_CARD,
  find([season, image]) {
    const look = lookOfImage(image);
    return look && (() => drawCardArt(season, look, form));
  },
});

const numbered = (
  folder: string,
  count: number,
  draw: (number: number) => Drawing,
  thumbWidth?: number,
): Family => ({
  address: `${folder}/${NUMBER}\\.jpg`,
  thumbWidth,
  find: ([number]) => Number(number) < count && (() => draw(Number(number))),
});

const keyed = <Key extends string>(
  folder: string,
  keys: readonly Key[],
  draw: (key: Key) => Drawing,
): Family => ({
  address: `${folder}/${oneOf(keys)}\\.png`,
  find:
    ([key]) =>
    () =>
      draw(key as Key),
});

function faceAt(path: string) {
  const portrait = personFromUrl(`/pictures/${path}`);
  return portrait && (() => (portrait.dynamic ? drawDynamicFace : drawFace)(portrait.person, portrait.kit));
}

const achievements: Record<AchievementKey, () => Drawing> = {
  summer: () => drawMedal('sun', looks.citrus),
  creator: () => drawMedal('paint-brush', looks.prism),
  quiz: () => drawMedal('brain', looks.sapphire),
};

const fixedAssets: Record<string, () => Drawing> = {
  commonManager: drawManager,
  legacyCard: () => drawCardArt('23', looks.graphite, 'regular'),
  legacyTinyCard: () => drawCardArt('23', looks.graphite, 'tiny'),
};

const chemistryKeys = [...Object.keys(chemistryGlyphs), 'Kovira'];
const drawChemistry = (key: string) => (key === 'Kovira' ? drawLogo() : drawGlyph(chemistryGlyphs[key]!));

// prettier-ignore
const families: Family[] = [
  cardArt('regular', 'regular', 966),
  cardArt('small', 'regular', 483),
  cardArt('tiny', 'tiny', 400),
  { address: `nations/(24/hd|1[0-8])/${NUMBER}\\.png`, largeWidth: LARGE_FACE, find: ([folder, id]) => flagOf(id, folder) },
  { address: `leagues/${SEASON}/${NUMBER}\\.png`, largeWidth: LARGE_BADGE, find: ([, id]) => leagueBadgeOf(id) },
  { address: `clubs/${SEASON}/${NUMBER}\\.png`, largeWidth: LARGE_BADGE, find: ([, id]) => crestOf(id) },
  { address: '(faces/basic/.+)', thumbWidth: 192, largeWidth: LARGE_FACE, find: ([path]) => faceAt(path) },
  { address: '(faces/dynamic/.+)', thumbWidth: 192, largeWidth: LARGE_CARD, find: ([path]) => faceAt(path) },
  { address: `avatars/([mw])${NUMBER}\\.jpg`, find: ([sex, number]) => Number(number) < pictureCounts.avatars && (() => drawAvatar(sex + number)) },
  { address: 'scenes/[0-9a-f]{16}\\.jpg', thumbWidth: 400, find: (_, scene) => scene && (() => drawScene(scene)) },
  { address: 'scenes/[0-9a-f]{16}\\.png', find: (_, scene) => scene?.kind === 'card' && (() => drawFinishedCard(scene.card)) },
  { address: `ads/(wide|tall)/${oneOf(adKeys)}\\.jpg`, find: ([shape, key]) => () => drawAd(key as AdKey, shape === 'wide' ? pictureSizes.wideAd : pictureSizes.tallAd) },
  numbered('backgrounds', pictureCounts.backgrounds, (number) => drawBackground(number, pictureSizes.editorBackground), 300),
  numbered('covers', pictureCounts.backgrounds, (number) => drawBackground(number, pictureSizes.profileBackground)),
  keyed('packs/23', packKeys, drawPack),
  keyed('groups', groupKeys, drawGroupCover),
  keyed('achievements', achievementKeys, (key) => achievements[key]()),
  { ...keyed('assets', Object.keys(fixedAssets), (key) => fixedAssets[key]!()), largeWidth: LARGE_CARD },
  { ...keyed('assets/chemistry/regular', chemistryKeys, drawChemistry), width: pictureSizes.badge.width, largeWidth: LARGE_BADGE },
  { ...keyed('stickers', stickerKeys, drawSticker), thumbWidth: 192 },
];

const patterns = families.map((family) => ({ ...family, pattern: new RegExp(`^${family.address}$`) }));

/** How to draw the picture at a path below `/pictures`, if it exists. `scene` is the path's stored scene. */
export function findRecipe(path: string, scene?: Scene): Recipe | undefined {
  const isLarge = path.startsWith('large/');
  const plainPath = path.replace(isLarge ? 'large/' : /\/thumb(?=\/[^/]+$)/, '');
  const size = isLarge ? 'largeWidth' : plainPath === path ? 'width' : 'thumbWidth';
  for (const family of patterns) {
    const match = family.pattern.exec(plainPath);
    if (!match || (size !== 'width' && !family[size])) continue;
    const draw = family.find(match.slice(1) as [string, string], scene);
    // Lists show hundreds of card parts. As WebP these have a seventh of the size, even if the URL ends in
    // ".png". The large ones are for captures, so they are lossless.
    const format = path.endsWith('.jpg') ? 'jpeg' : family.largeWidth && !isLarge ? 'webp' : 'png';
    return draw ? { draw, width: family[size], format } : undefined;
  }
  return undefined;
}
