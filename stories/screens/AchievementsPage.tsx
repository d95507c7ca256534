/*
 * Shows the achievement selector once for each of two types. `Selector` builds the route by hand,
 * as a navigator would, and logs the choice.
 */
import { useNavigation } from '@react-navigation/native';

import type { ScreenProps } from '../../app/core/navigation/feature';
import { AchievementSelectorContainer } from '../../app/profile/achievements/AchievementSelectorContainer';
import { InApp, useLog } from '../mock/InApp';
import { Variants } from '../Variants';

type Props = ScreenProps<'achievementSelector'>;

/**
 * A component of its own, so that its hooks run beneath `InApp`.
 */
function Selector({ type }: { type: 'wl' | 'rivals' }) {
  const log = useLog();
  const params: Props['route']['params'] = {
    type,
    onSelected: (choice) => log('onSelected')(choice.type, choice.rank, choice.division),
  };
  // The type serves as the route's key, so the two variants don't share one.
  return (
    <AchievementSelectorContainer
      navigation={useNavigation<Props['navigation']>()}
      route={{ key: type, name: 'achievementSelector', params }}
    />
  );
}

const choices = (type: 'wl' | 'rivals') => (
  <InApp>
    <Selector type={type} />
  </InApp>
);

export const AchievementsPage = () => <Variants of={{ wl: choices('wl'), rivals: choices('rivals') }} />;
