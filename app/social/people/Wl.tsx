import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { lowLine, Picture, Text } from '../../ui';
import { imageForRank } from './rankPictures';
import { defaultRank, LAST_TOP_RANK, rankTitle } from './ranks';

interface Props {
  rank: number | null | undefined;
  size: number;
  additionalStyle?: StyleProp<ViewStyle>;
}

/** The badge for a rank code. In the top 100 it shows the place. */
export function Wl({ rank, size, additionalStyle }: Props) {
  const code = rank ?? defaultRank;
  return (
    <View role="img" aria-label={rankTitle(code)} style={[{ width: size, height: size }, additionalStyle]}>
      <Picture source={imageForRank(code, size < 60).imageSource} style={StyleSheet.absoluteFill} />
      {code <= LAST_TOP_RANK && (
        <Text category="s2" style={[styles.place, lowLine(size / 4), { top: size / 2.3 }]}>
          {code}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The gold of the picture's lettering, in both themes.
  place: { position: 'absolute', left: '46%', right: '2%', textAlign: 'center', color: '#FBDD6C' },
});
