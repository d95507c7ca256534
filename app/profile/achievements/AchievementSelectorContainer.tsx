import { ScrollView } from 'react-native';

import type { ScreenProps } from '../../core/navigation/feature';
import { useHandBack } from '../../core/navigation/useHandBack';
import { AchievementListItem } from './AchievementListItem';
import { type AchievementRecord, divisionsList, ranksList } from './achievementRows';

/** Lets the user choose a rank or a division of a game mode. */
export function AchievementSelectorContainer({ route }: ScreenProps<'achievementSelector'>) {
  const handBack = useHandBack();
  const { type, onSelected } = route.params;
  const choices = type === 'rivals' ? divisionsList() : ranksList(type === 'wl' ? 'wl' : 'sb');

  const choose = (choice: AchievementRecord) => handBack(() => onSelected?.(choice));

  return (
    <ScrollView>
      {choices.map((choice) => (
        <AchievementListItem key={choice.id} item={choice} onSelect={choose} />
      ))}
    </ScrollView>
  );
}
