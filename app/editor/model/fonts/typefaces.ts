import { Skia, type SkTypeface, type SkTypefaceFontProvider } from '@shopify/react-native-skia';

import { faceFiles } from '../../../assets/editorFonts/faceFiles';
import { loadTypeface } from '../../../platform/drawing/loadTypeface';
import { EMOJI_FACE, LAST_RESORT_FACE } from './fontTable';

/** Emoji, and the characters that flags, skin tones and keycaps are made of. */
const emoji = /[\u203c\u2049\u2139-\u2bff\u3030-\u3299\u{1f000}-\u{1faff}]|\u20e3/u;
/** Line breaks, joiners and variation selectors. No face needs a glyph for them. */
const invisible = /[\s\u200b-\u200f\u{e0020}-\u{e007f}]|\ufe0e|\ufe0f/gu;

const providers = new Map<string, SkTypefaceFontProvider>();

const typefaceOf = (face: string): Promise<SkTypeface> =>
  loadTypeface(faceFiles[face]!).catch((cause: unknown) => {
    throw new Error(`Couldn't create typeface for ${face}`, { cause });
  });

/** The faces that are searched for a letter, in this order. */
export const faceChain = (face: string, standIn: string | undefined): string[] =>
  standIn ? [face, standIn, EMOJI_FACE, LAST_RESORT_FACE] : [face, EMOJI_FACE, LAST_RESORT_FACE];

/** Loads a face, and only the fallbacks that the text needs: the emoji file is as large as 25 faces. */
export async function providerFor(
  face: string,
  standIn: string | undefined,
  text: string,
): Promise<SkTypefaceFontProvider> {
  const loaded = new Map<string, SkTypeface>();
  let missing = [...new Set(text.replace(invisible, ''))];
  for (const name of faceChain(face, standIn)) {
    const mayHelp = (character: string) =>
      name === LAST_RESORT_FACE || emoji.test(character) === (name === EMOJI_FACE);
    if (name !== face && !missing.some(mayHelp)) continue;
    const typeface = await typefaceOf(name);
    loaded.set(name, typeface);
    missing = missing.filter((character) => !typeface.getGlyphIDs(character, 1)[0]);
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
