import { SafeAreaView } from 'react-native-safe-area-context';

import type { ScreenProps } from '../core/navigation/feature';
import { makeStyles } from '../core/theme/ThemeContext';
import { tr } from '../i18n/tr';
import { BackButton, ProductPage, TopBar } from '../ui';

// A map, because the type may come from a push and be any text, such as "constructor".
const pages = new Map<string | undefined, string>([
  ['userCards', 'user_cards'],
  ['koviraCoins', 'coins'],
  ['fantasySquad', 'fantasy_squad'],
  ['summerFestival', 'summer_fest'],
  ['verification', 'verification'],
]);

export function TutorialContainer({ route }: ScreenProps<'tutorial'>) {
  const styles = useStyles();
  const page = pages.get(route.params?.type) ?? 'tutorial';
  return (
    <SafeAreaView style={styles.screen}>
      <TopBar left={<BackButton />} />
      <ProductPage page={page} title={tr('copilot.learnMore')} />
    </SafeAreaView>
  );
}

const useStyles = makeStyles((theme) => ({
  screen: { flex: 1, backgroundColor: theme['background-basic-color-1'] },
}));
