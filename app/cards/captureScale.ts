import { PixelRatio } from 'react-native';

export const getHDMultiplier = (): number => (PixelRatio.get() >= 3 ? 4 : 2);

export const getHDMultiplierForPlayerImage = (): number => 3;
