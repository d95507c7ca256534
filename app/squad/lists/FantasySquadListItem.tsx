/*
 * Draws one fantasy squad in a list, filling the shared squad row with the author's name, the
 * squad's value and its best players. The value is priced for the squad's own platform, not for
 * the viewer's. The row, its handlers and the social bar come from `SquadRow`.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { FantasySquadList } from '../../api/generated/squadFragments';
import { ShortCard } from '../../cards/ShortCard';
import { space } from '../../core/theme/metrics';
import { useTheme } from '../../core/theme/ThemeContext';
import { priceFormat } from '../../i18n/numbers';
import { defaultRank } from '../../social/people/ranks';
import { Wl } from '../../social/people/Wl';
import { CoinsIcon, platformIcon, Text } from '../../ui';
import { listedPrice } from './rowFacts';
import type { SquadLinks } from './squadLinks';
import { SquadRow } from './SquadRow';

/**
 * Memoised, so a list can render again without redrawing its rows. That works only while `item`
 * and `links` keep their identity: a `links` object built anew on each render would undo it.
 */
export const FantasySquadListItem = memo(function FantasySquadListItem({
  item,
  links,
}: {
  item: FantasySquadList;
  links: SquadLinks;
}) {
  const tintColor = useTheme()['text-hint-color'];
  const { platform } = item;
  // A squad without a platform shows 0 and no platform icon. A negative value is possible and
  // appears in the danger colour.
  const value = platform ? listedPrice(item, platform) : 0;
  // A missing rank counts as the default one, which passes the check below and is shown. Only a
  // rank above the default hides the badge.
  const rank = item.currentRank ?? defaultRank;
  return (
    <SquadRow
      squad={item}
      links={links}
      description={item.author.username}
      onPress={() => links.onFantasySquadPress(item)}
      accessory={
        <View style={styles.value}>
          {!!platform && platformIcon(platform)([styles.icon, { tintColor }])}
          <Text category="s1" status={value < 0 ? 'danger' : undefined}>
            {priceFormat(value)}
          </Text>
          {CoinsIcon(styles.icon)}
        </View>
      }
    >
      <View style={styles.details}>
        {rank <= defaultRank && <Wl rank={rank} size={55} />}
        {item.bestPlayers.map((card, place) => (
          <ShortCard
            key={place}
            player={card}
            cardWidth={75}
            cardHeight={90}
            hideAltPositions
            username
            fullAvatar
            showFirstOwner
          />
        ))}
      </View>
    </SquadRow>
  );
});

const styles = StyleSheet.create({
  value: { flexDirection: 'row', alignItems: 'center', gap: space(1) },
  icon: { width: 14, height: 14 },
  details: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space(4),
    paddingVertical: space(1),
  },
});
