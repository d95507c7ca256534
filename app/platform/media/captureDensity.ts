import { PixelRatio } from 'react-native';

/** Pixels per point in pictures that users share. */
export const captureDensity = PixelRatio.get();
