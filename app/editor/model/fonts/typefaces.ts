import { Skia, type SkTypeface, type SkTypefaceFontProvider } from '@shopify/react-native-skia';

import { faceFiles } from '../../../assets/editorFonts/faceFiles';
import { loadTypeface } from '../../../platform/drawing/loadTypeface';
import { EMOJI_FACE, LAST_RESORT_FACE } from './fontTable';

/** Pictures, the letters of flags, skin tones and key caps. */
const emoji = /[\u203c\u2049\u2139-\u2bff\u3030-\u3299\u{1f000}-\u{1faff}]|\u20e3/u;
/** Line breaks, joiners and variation selectors, which no face needs to have. */
const unseen = /[\s\u200b-\u200f\u{e0020}-\u{e007f}]|\ufe0e|\ufe0f/gu;

const providers = new Map<string, SkTypefaceFontProvider>();

const typefaceOf = (face: string): Promise<SkTypeface> =>
  loadTypeface(faceFiles[face]!).catch((cause: unknown) => {
    throw new Error(`Couldn't create typeface for ${face}`, { cause });
  });

/** The faces in which a letter is looked for, in this order. */
export const faceChain = (face: string, standIn: string | undefined): string[] =>
  standIn ? [face, standIn, EMOJI_FACE, LAST_RESORT_FACE] : [face, EMOJI_FACE, LAST_RESORT_FACE];

/** Loads a face, and its fallbacks only as far as the text needs them: the emoji weigh as much as 25 faces. */
export async function providerFor(
  face: string,
  standIn: string | undefined,
  text: string,
): Promise<SkTypefaceFontProvider> {
  const loaded = new Map<string, SkTypeface>();
  let missing = [...new Set(text.replace(unseen, ''))];
  for (const name of faceChain(face, standIn)) {
    const mayHelp = (sign: string) => name === LAST_RESORT_FACE || emoji.test(sign) === (name === EMOJI_FACE);
    if (name !== face && !missing.some(mayHelp)) continue;
    const typeface = await typefaceOf(name);
    loaded.set(name, typeface);
    missing = missing.filter((sign) => !typeface.getGlyphIDs(sign, 1)[0]);
  }

  const key = [...loaded.keys()].join();
  let provider = providers.get(key);
  if (!provider) {
    provider = Skia.TypefaceFontProvider.Make();
    for (const [name, typeface] of loaded) provider.registerFont(typeface, name);
    providers.set(key, provider);
  }
  return provider;
}
