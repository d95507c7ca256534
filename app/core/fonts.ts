// One import a weight: a package's root would pull all its files into the app.
import { OpenSans_400Regular } from '@expo-google-fonts/open-sans/400Regular';
import { OpenSans_600SemiBold } from '@expo-google-fonts/open-sans/600SemiBold';
import { OpenSans_700Bold } from '@expo-google-fonts/open-sans/700Bold';
import { useFonts } from 'expo-font';

/** The names that styles give as `fontFamily`, and their files. */
const fonts = {
  'opensans-regular': OpenSans_400Regular,
  'opensans-semibold': OpenSans_600SemiBold,
  'opensans-bold': OpenSans_700Bold,
};

/** True once texts can be drawn. A font that fails to load must not keep the app shut. */
export function useAppFonts(): boolean {
  const [loaded, failure] = useFonts(fonts);
  return loaded || failure !== null;
}
