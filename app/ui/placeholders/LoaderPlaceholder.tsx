import { View } from 'react-native';

import { space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { platformTexts } from '../../platform/texts/platformTexts';
import { Text } from '../controls/Text';
import { BouncingBall } from './BouncingBall';

const height = 80;

export const makeSearchLabel = (text?: string | null): string =>
  text ? `${tr('common.searchingFor')} "${text}" ...` : '';

export function LoaderPlaceholder({ text }: { text?: string }) {
  const styles = useStyles();
  return (
    <View style={styles.area}>
      <View accessible role="progressbar" aria-label={text || platformTexts.loading} style={styles.band}>
        <BouncingBall size={height} />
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
  band: { height, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  text: { flexShrink: 1, paddingRight: space(6) },
}));
