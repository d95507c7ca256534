// Each weight is imported by itself: a package's root would bundle all its font files.
import { BarlowCondensed_400Regular } from '@expo-google-fonts/barlow-condensed/400Regular';
import { BarlowCondensed_500Medium } from '@expo-google-fonts/barlow-condensed/500Medium';
import { BarlowCondensed_700Bold } from '@expo-google-fonts/barlow-condensed/700Bold';
import { Exo2_500Medium } from '@expo-google-fonts/exo-2/500Medium';
import { Exo2_700Bold } from '@expo-google-fonts/exo-2/700Bold';
import { Exo2_800ExtraBold } from '@expo-google-fonts/exo-2/800ExtraBold';
import { OpenSans_400Regular } from '@expo-google-fonts/open-sans/400Regular';
import { OpenSans_600SemiBold } from '@expo-google-fonts/open-sans/600SemiBold';
import { OpenSans_700Bold } from '@expo-google-fonts/open-sans/700Bold';
import { Oswald_500Medium } from '@expo-google-fonts/oswald/500Medium';
import { Oswald_600SemiBold } from '@expo-google-fonts/oswald/600SemiBold';
import { RobotoCondensed_500Medium } from '@expo-google-fonts/roboto-condensed/500Medium';
import { RobotoCondensed_700Bold } from '@expo-google-fonts/roboto-condensed/700Bold';
import { useEffect, useState } from 'react';

import { loadFonts } from '../../platform/launch/fontFiles';
import { logCatch } from '../errors/logError';

const textFonts = {
  'opensans-regular': OpenSans_400Regular,
  'opensans-semibold': OpenSans_600SemiBold,
  'opensans-bold': OpenSans_700Bold,
};

const cardFonts = {
  'BarlowCondensed-Regular': BarlowCondensed_400Regular,
  'BarlowCondensed-Medium': BarlowCondensed_500Medium,
  'BarlowCondensed-Bold': BarlowCondensed_700Bold,
  'Knul-Medium': Exo2_500Medium,
  'Knul-Bold': Exo2_700Bold,
  'Knul-ExtraBold': Exo2_800ExtraBold,
  'CardDisplay-CondensedMedium': Oswald_500Medium,
  'CardDisplay-CondensedBold': Oswald_600SemiBold,
  'CardDisplay-Bold': Oswald_600SemiBold,
  'DINPro-CondensedMedium': RobotoCondensed_500Medium,
  'DINPro-CondensedBold': RobotoCondensed_700Bold,
  'DINPro-Bold': RobotoCondensed_700Bold,
};

export type FontKey = keyof typeof textFonts | keyof typeof cardFonts;

/** Returns whether the fonts have loaded or failed. A missing font must not keep the app from opening. */
export function useAppFonts(): boolean {
  const [settled, setSettled] = useState(false);
  useEffect(() => {
    void loadFonts(textFonts, cardFonts)
      .catch(logCatch('Load fonts'))
      .then(() => setSettled(true));
  }, []);
  return settled;
}
