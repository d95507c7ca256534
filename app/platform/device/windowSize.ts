import { Dimensions, Platform } from 'react-native';

const sizeNow = () => {
  const { width, height } = Dimensions.get('window');
  return { width, height };
};

/** As at start, in points. For sizes that must not change under the user's hands when the keyboard comes. */
export const windowSize = sizeNow();

// Some phones fold. Their keyboard lies over the window and changes nothing.
if (Platform.OS === 'android')
  Dimensions.addEventListener('change', () => Object.assign(windowSize, sizeNow()));
