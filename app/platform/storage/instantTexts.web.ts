import type { InstantTexts } from './instantTexts';
import { pageTexts, watchOtherTabs } from './pageTexts';

const SECTION = 'quick';

export const instantTexts: InstantTexts = {
  ...pageTexts(SECTION),
  onChangeElsewhere: (listener) => watchOtherTabs(SECTION, listener),
};
