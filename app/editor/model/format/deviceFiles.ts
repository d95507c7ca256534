// Pictures of a document that are files on a device. They are uploaded when the user saves a template, and
// replaced by the default picture when the user opens somebody else's.
import type { PlayerList } from '../../../api/generated/playerFragments';
import { RemoteImage } from '../../../core/media/RemoteImage';
import { saveCleanImageWithPath } from '../../../core/media/uploads';
import { isWebUrl } from '../../../platform/files/fileNames';
import { type Background, isPicture } from '../backgrounds';
import { BundleImage, defaultImage, type ImageSource } from '../imageSources';
import type { DocumentContent, LayerRecord } from '../layers';

/** Returns the URI to use instead, or an empty string for the default picture. */
type ReplaceUri = (uri: string) => string;

/** On a card, a picture is a URI or a key such as a club's id. */
const isDeviceUri = (value: unknown): value is string =>
  typeof value === 'string' && /^(\/|file|[a-z][\w+.-]*:)/i.test(value.trimStart()) && !isWebUrl(value);

function replaceDeviceFiles(content: DocumentContent, replace: ReplaceUri): DocumentContent {
  function source(picture: ImageSource): ImageSource {
    if (picture instanceof BundleImage || isWebUrl(picture.uri)) return picture;
    const uri = picture.uri && replace(picture.uri);
    return uri ? new RemoteImage(uri) : defaultImage();
  }

  const fill = <Fill extends Background | undefined>(area: Fill): Fill =>
    isPicture(area) ? { ...area, source: source(area.source) } : area;

  function fields<Item extends object>(record: Item, names: (keyof Item)[], isFile = isDeviceUri): Item {
    const files = names.flatMap((name) => (isFile(record[name]) ? [[name, replace(record[name])]] : []));
    return { ...record, ...Object.fromEntries(files) };
  }

  const isFace = (value: unknown): value is string =>
    typeof value === 'string' && !!value && !isWebUrl(value);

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
        const playerEditor = replaceDeviceFiles(record.playerEditor, replace);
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

/** Lists each file once, even if several layers show it. */
export function filesToUpload(content: DocumentContent): string[] {
  const files = new Set<string>();
  replaceDeviceFiles(content, (uri) => {
    files.add(uri);
    return uri;
  });
  return [...files];
}

/** Uploads every file and returns the content with the new URLs. Rejects at the first upload that fails. */
export async function uploadImages(
  content: DocumentContent,
  upload: (file: string) => Promise<string> = saveCleanImageWithPath,
): Promise<DocumentContent> {
  const uploaded = new Map<string, string>();
  // oxlint-disable-next-line no-await-in-loop -- one at a time, so that a failure leaves little behind
  for (const file of filesToUpload(content)) uploaded.set(file, await upload(file));
  return replaceDeviceFiles(content, (file) => uploaded.get(file) ?? '');
}

/**
 * Without this, a template could show any file of the user who opens it, and the next save would publish it.
 */
export const withoutDeviceFiles = (content: DocumentContent): DocumentContent =>
  replaceDeviceFiles(content, () => '');
