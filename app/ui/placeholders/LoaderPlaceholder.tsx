import { use } from 'react';
import { View } from 'react-native';

import { space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { Text } from '../controls/Text';
import { ScrollHostContext } from '../lists/scrolling/ScrollHost';
import { BouncingBall } from './BouncingBall';

const HEIGHT = 80;

export const makeSearchLabel = (text?: string | null): string =>
  text ? `${tr('common.searchingFor')} "${text}" ...` : '';

/** A loader in the same place as `Empty` and `LoadFailure`, which may replace it. */
export function LoaderPlaceholder({ text }: { text?: string }) {
  const styles = useStyles();
  const isHosted = use(ScrollHostContext) !== undefined;
  return (
    <View style={[styles.area, !isHosted && styles.centred]}>
      <View
        accessible
        role="progressbar"
        aria-label={text || tr('common.loading')}
        style={[styles.band, !isHosted && styles.raised]}
      >
        <BouncingBall size={HEIGHT} />
        {!!text && (
          <Text category="p2" appearance="hint" numberOfLines={2} style={styles.text}>
            {text}
          </Text>
        )}
      </View>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  area: { flexGrow: 1, backgroundColor: theme['background-basic-color-1'] },
  centred: { justifyContent: 'center' },
  // `Empty` and `LoadFailure` have text below their icon, which puts it above the middle.
  raised: { top: '-6%' },
  band: { height: HEIGHT, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  text: { flexShrink: 1, paddingRight: space(6) },
}));
