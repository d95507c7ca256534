/*
 * Assembles the Spanish texts into one object by spreading the shared, game and tour groups at the
 * top level and gathering the four screen groups under screens. The tour texts therefore arrive as
 * the top-level key copilot.
 */
import { accountScreens } from './accountScreens';
import { commonTexts } from './commonTexts';
import { editorScreens } from './editorScreens';
import { gameTexts } from './gameTexts';
import { playScreens } from './playScreens';
import { socialScreens } from './socialScreens';
import { tourTexts } from './tourTexts';

/**
 * Spreads are shallow and later ones win: if two groups had the same top-level key, the later
 * group's whole value would replace the earlier one, with no merging of nested keys. The same
 * holds inside screens, where accountScreens comes last. The screens key is written after the
 * three spreads, so it would also replace a screens key coming from any of them. Keep top-level
 * keys distinct between groups, or texts vanish without a runtime error.
 */
export const spanish = {
  ...commonTexts,
  ...gameTexts,
  ...tourTexts,
  screens: { ...editorScreens, ...socialScreens, ...playScreens, ...accountScreens },
};
