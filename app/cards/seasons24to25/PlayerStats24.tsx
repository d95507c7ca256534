import { memo } from 'react';
import { View } from 'react-native';

import { formatPlayerStat, hasChemistryBonus } from '../../game/tables';
import type { RegularCardProps } from '../cardInputs';
import { newerCardStats } from '../cardStats';
import { TouchableText } from '../parts/Touchable';
import type { Scaled } from '../sheets';
import type { lettering } from './layouts';

interface Props extends Pick<RegularCardProps, 'player' | 'chemistryBonus' | 'onPress'> {
  sheet: Scaled<typeof lettering>;
  color: string;
}

export const PlayerStats24 = memo(function PlayerStats24({
  sheet,
  player,
  chemistryBonus,
  color,
  onPress,
}: Props) {
  const common = { color, onPress };
  return (
    <View style={hasChemistryBonus(chemistryBonus) ? sheet.liftedStatRow : sheet.statRow}>
      {newerCardStats(player, chemistryBonus).map(({ label, value, bonus, labelOption, valueOption }) => (
        <View key={valueOption}>
          <TouchableText {...common} text={label} style={sheet.statLabel} option={labelOption} />
          <TouchableText
            {...common}
            text={formatPlayerStat(value)}
            style={sheet.statValue}
            option={valueOption}
          />
          {bonus !== 0 && (
            <TouchableText
              {...common}
              text={`+${formatPlayerStat(bonus)}`}
              style={sheet.statBonus}
              option={valueOption}
            />
          )}
        </View>
      ))}
    </View>
  );
});
