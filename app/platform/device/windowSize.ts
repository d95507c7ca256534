import { Dimensions, Platform } from 'react-native';

const sizeNow = () => {
  const { width, height } = Dimensions.get('window');
  return { width, height };
};

/** The window's size at the start, in points. For sizes that must not change when the keyboard opens. */
export const windowSize = sizeNow();

// Foldable phones change the window's size. On Android the keyboard doesn't, because it lies over the window.
if (Platform.OS === 'android')
  Dimensions.addEventListener('change', () => Object.assign(windowSize, sizeNow()));
