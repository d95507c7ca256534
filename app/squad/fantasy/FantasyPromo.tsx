import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { CSSAnimationProperties } from 'react-native-reanimated';

import type { ScreenProps } from '../../core/navigation/feature';
import { push } from '../../core/navigation/navigate';
import { SquadNavigatorNodes } from '../../core/navigation/routes';
import { space } from '../../core/theme/metrics';
import { tr } from '../../i18n/tr';
import { Button, CoinsIcon, MovingView, Text } from '../../ui';
import { CardFan } from '../../ui/placeholders/CardFan';
import { STAR_GOLD } from '../pitch/SquadInfo';
import { fantasySettings } from './fantasySettings';

/** Explains the rules before the user spends any coins. */
export const FantasyPromoContainer = observer(function FantasyPromoContainer({
  navigation,
}: ScreenProps<'fantasyPromo'>) {
  const { initialCoins, minFantasySquadChemistry, tax } = fantasySettings();
  const rules = [
    tr('fantasySquad.initialCapital', { initialCoins }),
    tr('fantasySquad.minSquadChemistry', { value: minFantasySquadChemistry }),
    tr('fantasySquad.tradeTax', { value: (tax * 100).toFixed(0) }),
    tr('fantasySquad.rankUpdates'),
    tr('fantasySquad.weeklyRewards'),
  ];
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <Text role="heading" category="s1" style={styles.title}>
          {tr('fantasySquad.promoTitle')}
        </Text>
        <RisingCoins />
        <View style={styles.rules}>
          {rules.map((rule) => (
            <Text key={rule} category="s2" appearance="hint">
              {rule}
            </Text>
          ))}
        </View>
      </ScrollView>
      <Button
        size="large"
        style={styles.next}
        onPress={() => push(navigation, SquadNavigatorNodes.SelectMarketPlatform)}
      >
        {tr('screens.onboarding.next')}
      </Button>
    </>
  );
});

const RISE_MS = 2600;

const coins = [-84, 40, -30, 88, 6, -62, 66].map((x, index, all): CSSAnimationProperties => ({
  animationName: {
    from: { opacity: 0, transform: [{ translateX: x / 3 }, { translateY: 0 }, { scale: 0.5 }] },
    '50%': { opacity: 1 },
    to: { opacity: 0, transform: [{ translateX: x * 1.2 }, { translateY: -115 }, { scale: 1.1 }] },
  },
  animationDuration: RISE_MS,
  animationDelay: (index * RISE_MS) / all.length,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-out',
}));

function RisingCoins() {
  return (
    <View aria-hidden style={styles.stage}>
      {coins.map((rise, index) => (
        <MovingView key={index} style={styles.coin} motion={rise}>
          {CoinsIcon()}
        </MovingView>
      ))}
      <CardFan icon="star" color={STAR_GOLD} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: space(4) },
  title: { textAlign: 'center' },
  stage: { width: 250, height: 250, alignItems: 'center', justifyContent: 'flex-end' },
  coin: { position: 'absolute', top: 120, opacity: 0 },
  rules: { gap: space(2) },
  next: { margin: space(4) },
});
