import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { space } from '../../core/theme/metrics';
import { makeStyles, useTheme } from '../../core/theme/ThemeContext';
import { maxTeamChemistry } from '../../game/tables';
import { priceFormat } from '../../i18n/numbers';
import { tr } from '../../i18n/tr';
import { leftToRight } from '../../platform/views/styles';
import { CoinsIcon, Icon, platformIcon, Text } from '../../ui';
import type { Copilot } from '../../ui/Step';

interface SquadInfoProps {
  price: number;
  rating: number;
  /** 0 to 5, in steps of 0.5. */
  stars: number;
  chemistry: number;
  newChemistry: boolean;
  /** Shows the remaining coins instead of the rating. */
  fantasy?: boolean;
  coins?: number | null;
  platform?: string | null;
  copilot?: Copilot;
}

export const SquadInfoHeight = 45;
const STAR = 15;
export const STAR_GOLD = '#E7A931';

/** The totals of a squad in three panels. */
export function SquadInfo(props: SquadInfoProps) {
  const { price, fantasy, coins, platform } = props;
  return (
    <View {...props.copilot} style={useStyles().strip}>
      <PriceView
        title={tr(fantasy ? 'fantasySquad.playerCost' : 'screens.squads.price')}
        price={price}
        platform={platform}
      />
      {fantasy ? (
        <PriceView title={tr('fantasySquad.coinsLeft')} price={coins ?? 0} platform={platform} />
      ) : (
        <RatingView {...props} />
      )}
      <ChemistryView {...props} />
    </View>
  );
}

function Panel({ title, children }: { title: string; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View accessible role="group" aria-label={title} style={styles.panel}>
      <Text
        category="c2"
        appearance="hint"
        numberOfLines={1}
        style={[styles.title, title.length > 16 && styles.longTitle]}
      >
        {title}
      </Text>
      <View style={styles.row}>{children}</View>
    </View>
  );
}

function PriceView({
  title,
  price,
  platform,
}: Pick<SquadInfoProps, 'price' | 'platform'> & { title: string }) {
  return (
    <Panel title={title}>
      {platformIcon(platform)({ width: 10, height: 10 })}
      <Text category="s2" status={price < 0 ? 'danger' : 'basic'} numberOfLines={1}>
        {priceFormat(price)}
      </Text>
      {CoinsIcon({ width: 12, height: 12 })}
    </Panel>
  );
}

function RatingView({ rating, stars }: Pick<SquadInfoProps, 'rating' | 'stars'>) {
  const styles = useStyles();
  const grey = useTheme()['border-basic-color-4'];
  const five = (color: string) =>
    [1, 2, 3, 4, 5].map((key) => <Icon key={key} name="star" width={STAR} height={STAR} tintColor={color} />);
  return (
    <Panel title={tr('screens.squads.rating')}>
      <View style={styles.stars}>
        {five(grey)}
        <View style={[styles.stars, styles.earned, { width: stars * STAR }]}>{five(STAR_GOLD)}</View>
      </View>
      <Text category="s2">{rating}</Text>
    </Panel>
  );
}

function ChemistryView({ chemistry, newChemistry }: Pick<SquadInfoProps, 'chemistry' | 'newChemistry'>) {
  const styles = useStyles();
  const { width } = useWindowDimensions();
  return (
    <Panel title={tr('screens.squads.chemistry')}>
      <View style={[styles.bar, { width: width / 3 - 40 }]}>
        <View style={[styles.filled, { width: `${(100 * chemistry) / maxTeamChemistry(newChemistry)}%` }]} />
      </View>
      <Text category="s2">{chemistry}</Text>
    </Panel>
  );
}

const useStyles = makeStyles((theme) => ({
  strip: {
    height: SquadInfoHeight,
    padding: 5,
    flexDirection: 'row',
    backgroundColor: theme['background-basic-color-1'],
  },
  panel: { flex: 1, justifyContent: 'center' },
  title: { fontSize: 10, textAlign: 'center' },
  // For the long titles of some languages: on a small phone, a third of the width holds no more.
  longTitle: { fontSize: 8.5 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space(1) },
  stars: { flexDirection: 'row', ...leftToRight },
  earned: { position: 'absolute', left: 0, top: 0, overflow: 'hidden' },
  bar: {
    height: 10,
    borderRadius: 5,
    overflow: 'hidden',
    backgroundColor: theme['border-basic-color-4'],
  },
  filled: { height: '100%', borderRadius: 5, backgroundColor: theme['color-primary-active'] },
}));
