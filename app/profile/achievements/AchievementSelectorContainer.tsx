import { ScrollView } from 'react-native';

import type { ScreenProps } from '../../core/navigation/feature';
import { AchievementListItem } from './AchievementListItem';
import { type AchievementRecord, divisionsList, ranksList } from './achievementRows';

/** Offers the ranks or the divisions of a game mode. */
export function AchievementSelectorContainer({ navigation, route }: ScreenProps<'achievementSelector'>) {
  const { type, onSelected } = route.params;
  const choices = type === 'rivals' ? divisionsList() : ranksList(type === 'wl' ? 'wl' : 'sb');

  function choose(choice: AchievementRecord) {
    if (!navigation.isFocused()) return;
    navigation.goBack();
    onSelected?.(choice);
  }

  return (
    <ScrollView>
      {choices.map((choice) => (
        <AchievementListItem key={choice.id} item={choice} onSelect={choose} />
      ))}
    </ScrollView>
  );
}
