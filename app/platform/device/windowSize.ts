import { Dimensions } from 'react-native';

const { width, height } = Dimensions.get('window');

/** As at start, in points. For sizes that must not change under the user's hands when the keyboard comes. */
export const windowSize = { width, height };
