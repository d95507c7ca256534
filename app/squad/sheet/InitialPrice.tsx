/*
 * Derives a title from a card's ownership data and adds a row with platform, sum and coins only
 * when there is a sum to show.
 */
import { StyleSheet, View } from 'react-native';

import { space } from '../../core/theme/metrics';
import type { Ownership } from '../../game/tables';
import { priceFormat } from '../../i18n/numbers';
import { tr } from '../../i18n/tr';
import { CoinsIcon, platformIcon, Text } from '../../ui';

/** Shows how a fantasy squad got a card: from a pack, bought, or not bought yet. */
export function InitialPrice({ card, platform }: { card: Ownership; platform: string }) {
  // For a first owner a stored price is dropped on purpose, so that no sum appears beside the pack
  // title.
  const price = card.firstOwner ? undefined : card.purchasePrice;
  // A price of 0 counts as not bought, just like null; 9000 gives "boughtFor" and the price row.
  const title = card.firstOwner ? 'firstOwned' : price ? 'boughtFor' : 'notBoughtYet';
  return (
    <View style={styles.label}>
      <Text category="c2" appearance="hint">
        {tr(`fantasySquad.${title}`)}
      </Text>
      {!!price && (
        <View style={styles.price}>
          {platformIcon(platform)(styles.icon)}
          <Text category="s2">{priceFormat(price)}</Text>
          {CoinsIcon(styles.icon)}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  label: { height: 34, alignItems: 'center', justifyContent: 'center' },
  price: { flexDirection: 'row', alignItems: 'center', gap: space(1) },
  icon: { width: 10, height: 10 },
});
