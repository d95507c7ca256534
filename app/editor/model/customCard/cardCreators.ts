import type { PlayerList } from '../../../api/generated/playerFragments';
import { cardColors } from '../../../cards/cardColors';
import { isSquareFace } from '../../../cards/facePlacement';
import { logError } from '../../../core/errors/logError';
import type { Size } from '../../../core/geometry';
import { RemoteImage } from '../../../core/media/RemoteImage';
import { createSolidColorBackground } from '../backgrounds';
import { emptyFlags } from '../card/playerCard';
import type { NewLayer } from '../ContentCreatorStore';
import { deserializeFont } from '../fonts/FontItem';
import { identityTransform } from '../geometry';
import type { DocumentContent, PlayerCard } from '../layers';
import { panelOfCard } from '../newPost';
import { measureText } from '../text/typesetting';
import { colorRoles } from './cardColoring';
import { type CardElement, cardFonts, type TextElement } from './cardElements';
import { cardLayouts } from './cardLayouts';
import { nameScale, ONE_LINE } from './cardName';
import { cardPictures, type KeptPictures } from './cardPictures';
import { cardTexts, isEafc } from './cardTexts';
import { PlayerItemTag as Tag } from './PlayerItemTag';

type ElementLayer = NewLayer<'text'> | NewLayer<'image'> | NewLayer<'shape'>;

async function textLayer(
  element: TextElement,
  text: string,
  color: string,
  card: Size,
): Promise<NewLayer<'text'> | undefined> {
  if (!text) return undefined;
  const { tag, x, y, size, width, flushLeft } = element;
  const { title, item, scale, lift } = cardFonts[element.font];
  const font = deserializeFont({ title, item, size: size * scale });
  try {
    const measured = await measureText(text, font, ONE_LINE, 1);
    const frame = {
      ...measured,
      x: flushLeft ? x : x + (width - measured.width) / 2,
      y: y + (size - measured.height) / 2 - lift * size,
    };
    const trans = identityTransform();
    if (tag === Tag.Name) trans.scale = Math.min(1, nameScale(measured, card));
    return { kind: 'text', tag, text, font, fill: createSolidColorBackground(color), frame, trans };
  } catch (failure) {
    logError('Unable to measure a text of the card', failure);
    return undefined;
  }
}

export interface CardSettings {
  tinyCard?: boolean;
  kept?: KeptPictures;
  /** Shown unchanged. Without it, the player's own name is shown in the case that the design uses. */
  name?: string;
  /** The ready-made card that is converted. The new card hides the same elements and looks the same. */
  look?: PlayerCard;
}

const flagOf = new Map<string | undefined, keyof PlayerCard>([
  [Tag.Image, emptyFlags.avatar],
  [Tag.Nation, emptyFlags.nation],
  [Tag.Club, emptyFlags.club],
  [Tag.League, emptyFlags.league],
  [Tag.Position, emptyFlags.position],
]);

/** Builds a player's card as a document, in the layout of the design's generation. It never rejects. */
export async function makeCardContentCreator(
  player: PlayerList,
  { tinyCard = false, kept = {}, name, look }: CardSettings = {},
): Promise<DocumentContent> {
  const layout = cardLayouts[isEafc(player) ? 'eafc' : 'older'][tinyCard ? 'tiny' : 'regular'];
  const paneSize = panelOfCard(layout.ratio);
  const colors = cardColors(player.playerVersion);
  const texts = cardTexts(player, name);
  const pictures = cardPictures(player, tinyCard, kept, look);

  async function layerOf(element: CardElement): Promise<ElementLayer | undefined> {
    if (element.kind === 'image') {
      const picture = pictures[element.role];
      // A player without a club has no badge. A capture would wait for its picture and fail.
      if (picture.source instanceof RemoteImage && !picture.source.uri) return undefined;
      return { kind: 'image', type: 'asset', frame: element.frame, ...picture };
    }
    const color = colors[colorRoles.get(element.tag) ?? 'text'];
    if (element.kind === 'text') return textLayer(element, texts.get(element.tag) ?? '', color, paneSize);
    const fill = element.type === 'line' ? color : player.playerVersion.barActive && colors.bar;
    return fill ? { ...element, fill: createSolidColorBackground(fill) } : undefined;
  }

  const elements = layout.elements(paneSize, isSquareFace(player), player.playerVersion.season);
  const built = await Promise.all(elements.map(layerOf));
  function isHidden({ tag }: ElementLayer) {
    const flag = flagOf.get(tag);
    return flag && look?.[flag];
  }
  const layers = built
    .filter((layer) => layer !== undefined)
    .filter((layer) => !isHidden(layer))
    .map((layer, order) => ({ trans: identityTransform(), ...layer, id: String(order), order }));
  return { paneSize, background: createSolidColorBackground('transparent'), layers };
}
