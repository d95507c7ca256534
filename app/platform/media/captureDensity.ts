import { PixelRatio } from 'react-native';

/** Pixels for each point, in a picture that leaves the device. */
export const captureDensity = PixelRatio.get();
