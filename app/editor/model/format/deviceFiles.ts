// The pictures of a document that lie on a device. Ours are uploaded with a template; a stranger's are never opened.
import type { PlayerList } from '../../../api/generated/playerFragments';
import { RemoteImage } from '../../../core/media/images';
import { saveCleanImageWithPath } from '../../../core/media/uploads';
import { isWebAddress } from '../../../platform/files/fileNames';
import { type Background, isPicture } from '../backgrounds';
import { BundleImage, defaultImage, type ImageSource } from '../imageSources';
import type { DocumentContent, LayerRecord } from '../layers';

/** Answers the address to use instead; the empty one makes the picture fall back. */
type Exchange = (address: string) => string;

/** On a card a picture is an address, or a key such as a club's id. */
const isDeviceAddress = (value: unknown): value is string =>
  typeof value === 'string' && /^(\/|file|[a-z][\w+.-]*:)/i.test(value.trimStart()) && !isWebAddress(value);

function exchangeIn(content: DocumentContent, exchange: Exchange): DocumentContent {
  function source(picture: ImageSource): ImageSource {
    if (picture instanceof BundleImage || isWebAddress(picture.uri)) return picture;
    const address = picture.uri && exchange(picture.uri);
    return address ? new RemoteImage(address) : defaultImage();
  }

  const fill = <Fill extends Background | undefined>(area: Fill): Fill =>
    isPicture(area) ? { ...area, source: source(area.source) } : area;

  function fields<Item extends object>(record: Item, names: (keyof Item)[], isFile = isDeviceAddress): Item {
    const files = names.flatMap((name) => (isFile(record[name]) ? [[name, exchange(record[name])]] : []));
    return { ...record, ...Object.fromEntries(files) };
  }

  const isFace = (value: unknown): value is string =>
    typeof value === 'string' && !!value && !isWebAddress(value);

  const player = (record: PlayerList): PlayerList => ({
    ...fields(fields(record, ['avatar', 'thumbAvatar'], isFace), ['nation', 'club', 'league']),
    playerVersion: fields(record.playerVersion, ['image']),
    rewardVersion: record.rewardVersion && fields(record.rewardVersion, ['image']),
  });

  function layer(record: LayerRecord): LayerRecord {
    switch (record.kind) {
      case 'text': {
        const background = record.background && { ...record.background, fill: fill(record.background.fill) };
        return { ...record, fill: fill(record.fill), highlight: fill(record.highlight), background };
      }
      case 'shape':
        return { ...record, fill: fill(record.fill) };
      case 'image':
        return { ...record, source: source(record.source) };
      case 'lightPlayer':
        return { ...record, card: { ...record.card, player: player(record.card.player) } };
      case 'editablePlayer': {
        const playerEditor = exchangeIn(record.playerEditor, exchange);
        return { ...record, playerEditor, source: source(record.source), player: player(record.player) };
      }
      case 'squad': {
        const cards = record.squad.cards.map((card) => ({ ...card, player: player(card.player) }));
        return { ...record, squad: { ...fields(record.squad, ['managerNation', 'managerLeague']), cards } };
      }
    }
  }

  return { ...content, background: fill(content.background), layers: content.layers.map(layer) };
}

/** Each file once, however many layers show it. */
export function filesToUpload(content: DocumentContent): string[] {
  const files = new Set<string>();
  exchangeIn(content, (address) => {
    files.add(address);
    return address;
  });
  return [...files];
}

/** The same content with every file on the server. Rejects at the first upload that fails. */
export async function uploadImages(
  content: DocumentContent,
  upload: (file: string) => Promise<string> = saveCleanImageWithPath,
): Promise<DocumentContent> {
  const uploaded = new Map<string, string>();
  // oxlint-disable-next-line no-await-in-loop -- one at a time, so that a failure leaves little behind
  for (const file of filesToUpload(content)) uploaded.set(file, await upload(file));
  return exchangeIn(content, (file) => uploaded.get(file) ?? '');
}

/** Else a template could show, and with the next save publish, any file of whoever opens it. */
export const withoutDeviceFiles = (content: DocumentContent): DocumentContent =>
  exchangeIn(content, () => '');
