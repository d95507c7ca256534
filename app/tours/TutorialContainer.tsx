import type { ScreenProps } from '../core/navigation/feature';
import { tr } from '../i18n/tr';
import { ProductPageScreen } from '../ui';

// A `Map`, since the type may come from a push and be any text, such as "constructor".
const pages = new Map<string | undefined, string>([
  ['userCards', 'user_cards'],
  ['koviraCoins', 'coins'],
  ['fantasySquad', 'fantasy_squad'],
  ['summerFestival', 'summer_fest'],
  ['verification', 'verification'],
]);

export function TutorialContainer({ route }: ScreenProps<'tutorial'>) {
  const page = pages.get(route.params?.type) ?? 'tutorial';
  return <ProductPageScreen page={page} title={tr('copilot.learnMore')} />;
}
