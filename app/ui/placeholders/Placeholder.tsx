import { HeaderShownContext } from '@react-navigation/elements';
import { useNavigation, useRoute } from '@react-navigation/native';
import { use } from 'react';
import { View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { radius, space } from '../../core/theme/metrics';
import { makeStyles, useTheme } from '../../core/theme/ThemeContext';
import { BackButton } from '../controls/BackButton';
import { Text } from '../controls/Text';
import { TopBar } from '../controls/TopBar';
import { Icon } from '../icons/Icon';

/** Stands for every screen that is not built yet. */
export function Placeholder() {
  const styles = useStyles();
  const theme = useTheme();
  const { name } = useRoute();
  const navigation = useNavigation();
  const hasHeader = use(HeaderShownContext);
  return (
    <SafeAreaView edges={hasHeader ? [] : ['top']} style={styles.screen}>
      {!hasHeader && navigation.canGoBack() && <TopBar left={<BackButton />} />}
      <View style={styles.middle}>
        <View style={styles.sign}>
          <Icon name="layers-outline" width={32} height={32} tintColor={theme['text-primary-color']} />
        </View>
        <Text category="h6">{name}</Text>
        <Text appearance="hint">This screen is not built yet.</Text>
      </View>
    </SafeAreaView>
  );
}

const useStyles = makeStyles((theme) => ({
  screen: { flex: 1, backgroundColor: theme['background-basic-color-1'] },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space(1), padding: space(6) },
  sign: {
    marginBottom: space(3),
    padding: space(5),
    borderRadius: radius.large,
    backgroundColor: theme['color-primary-transparent-default'],
  },
}));
