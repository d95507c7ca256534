import type { ImageStyle, StyleProp } from 'react-native';

import { tr } from '../../i18n/tr';
import { Picture } from '../../ui';
import { chemistryBadge } from './chemistryPictures';

interface PlayerChemistryProps {
  /** 0 to 3. */
  value: number;
  wrongPosition?: boolean;
  /** Must set the badge's size. The picture is sharp up to 48 points. */
  style?: StyleProp<ImageStyle>;
}

export function PlayerChemistry({ value, wrongPosition, style }: PlayerChemistryProps) {
  return (
    <Picture
      source={chemistryBadge(value, wrongPosition)}
      fit="contain"
      style={style}
      accessibilityLabel={`${tr('screens.squads.chemistry')} ${value}`}
    />
  );
}
