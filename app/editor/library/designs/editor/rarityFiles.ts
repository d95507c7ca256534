/*
 * Turns a finished design into one that the server knows: the art is uploaded first, because the
 * mutation needs the key that the upload returns. The upload is memoized, so a retry after a
 * failed mutation need not send the same files again. `exportBox` belongs to an earlier step and
 * sets the size at which the fitted pictures are drawn.
 */
import { ApiClient } from '../../../../api/ApiClient';
import { ADD_PLAYER_VERSION } from '../../../../api/documents/designs';
import type { PlayerVersionInput } from '../../../../api/generated/designs';
import type { PlayerVersionDetails } from '../../../../api/generated/playerFragments';
import { getHDMultiplier } from '../../../../cards/captureScale';
import { cardColors } from '../../../../cards/cardColors';
import { getCardAspectRation } from '../../../../cards/cardGeometry';
import type { CardVersion } from '../../../../cards/cardRecords';
import { calculateViewSize, type Size } from '../../../../core/geometry';
import { memoizeAsync } from '../../../../core/media/memoizeAsync';
import { savePlayerVersion } from '../../../../core/media/uploads';
import { sessionUserId } from '../../../../platform/backend/signIn/session';
import { pictures } from '../../../../platform/media/pictures';
import type { AccessLevel } from '../../access/accessLevels';
import { uniqueFileName } from '../../assets/uploadAsset';

/** A design in the making: `image` and `smallCard` are files on the device. */
export interface EditedDesign
  extends CardVersion, Partial<Pick<PlayerVersionDetails, 'startColor' | 'centerColor' | 'endColor'>> {
  smallCard?: string;
}

/**
 * The editor asks for name and access level last, so they become required only for the upload and
 * the mutation.
 */
type FinishedDesign = EditedDesign & { name: string; access: AccessLevel };

/** The size in pixels of the pictures that the user fits. */
export function exportBox(season: string, tiny: boolean): Size {
  // A multiplier of 2 gives the factor 1 and a space of 644 x 900; a multiplier of 3 gives 966 x
  // 1350.
  const sharpness = getHDMultiplier() / 2;
  // Fits the card's aspect ratio into that space. At factor 1, the tiny card of season 24 gets
  // about 644 x 758.31, so a side need not be a whole number.
  return calculateViewSize(644 * sharpness, 900 * sharpness, getCardAspectRation(season, tiny));
}

/** Stretches the picture instead of cropping it. */
function resizeVersionImage(path: string, aspectRatio: number, width: number) {
  // The height is rounded to whole pixels: with a ratio of 644 / 900, a width of 193 gives 269.7
  // and so 270.
  const size = { width, height: Math.round(width / aspectRatio) };
  return pictures.redraw(path, { size, format: 'png', quality: 1 });
}

/** Uploads the art in its three sizes and returns the key by which cards find it. Memoized for retries. */
const uploadVersionImages = memoizeAsync(
  ({ image, smallCard, name, season }: FinishedDesign) =>
    JSON.stringify([sessionUserId(), image, smallCard, name, season]),
  async ({ image, smallCard, name, season }) => {
    // The key above lists what shapes the files or their id. Colours and access level are absent
    // from it, so changing them before a retry does not call for a new upload.
    const small = await resizeVersionImage(image, getCardAspectRation(season), 193);
    // A small picture that the user fitted is used as it is. Without one, the main picture is
    // squeezed into the tiny card's ratio, which may distort it.
    const tiny = smallCard
      ? { path: smallCard }
      : await resizeVersionImage(image, getCardAspectRation(season, true), 400);
    // The three files share one id, so a single key is enough to refer to each size.
    const id = uniqueFileName(name);
    // If one of the uploads fails, the function rejects and `addPlayerVersion` does not get as far
    // as the mutation.
    await Promise.all([
      savePlayerVersion({ path: image }, season, id, 'regular'),
      savePlayerVersion(small, season, id, 'small'),
      savePlayerVersion(tiny, season, id, 'tiny'),
    ]);
    return id;
  },
);

/**
 * The fields are listed one by one to keep the base's `id` and the local path in `smallCard` out
 * of the input. `image` is the uploaded key, not the file in `design.image`, and `custom` is true
 * whatever the base says.
 */
export const preparePlayerVersionInput = (design: FinishedDesign, image: string): PlayerVersionInput => ({
  name: design.name,
  image,
  startColor: design.startColor,
  centerColor: design.centerColor,
  endColor: design.endColor,
  barColor: design.barColor,
  barActive: design.barActive,
  textColor: cardColors(design).text,
  linesColor: design.linesColor,
  topTextColor: design.topTextColor,
  tinyCardTextColor: design.tinyCardTextColor,
  tinyCardTopTextColor: design.tinyCardTopTextColor,
  custom: true,
  access: design.access,
  generation: design.generation,
  season: design.season,
});

export async function addPlayerVersion(design: FinishedDesign): Promise<PlayerVersionDetails> {
  const version = preparePlayerVersionInput(design, await uploadVersionImages(design));
  const { data } = await ApiClient.getInstance().mutate({
    mutation: ADD_PLAYER_VERSION,
    variables: { version },
  });
  // Without this check, an empty answer would pass for a saved design. The error takes the user
  // back to the editor with the draft intact.
  if (!data?.addPlayerVersion) throw new Error('The server answered without a design');
  return data.addPlayerVersion;
}
