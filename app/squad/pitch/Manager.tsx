/*
 * Shows the squad's manager in the top left corner of the pitch. If both a nation and a league are
 * chosen, they are turned into a player-like object that an ordinary player card can draw.
 * Otherwise an empty slot takes its place. Presses work only when the manager is editable, and the
 * part of the card that was pressed selects the callback.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { PlayerCardShort } from '../../cards/seasons19to23/PlayerCardShort';
import { Position } from '../../cards/slots/Position';
import { CardOption } from '../../game/enums';
import type { ManagerId } from '../../game/tables';
import { tr } from '../../i18n/tr';
import { Touchable } from '../../ui';
import { makeManager } from '../model/manager';
import { layers } from './layers';
import type { CardSize } from './pitchLayout';

export interface ManagerInputs {
  managerNation?: ManagerId;
  managerLeague?: ManagerId;
  onPressManager?: () => void;
  onPressManagerLeague?: () => void;
  onPressManagerNation?: () => void;
}

const SCALE = 0.7;

export function Manager(props: ManagerInputs & CardSize & { editable?: boolean }) {
  const { managerNation: nation, managerLeague: league, editable, onPressManager } = props;
  const label = tr('screens.squads.manager.alertTitle');
  // Both sides shrink by the same factor, which keeps the proportions: 100 by 140 becomes 70 by
  // 98.
  const size = { cardWidth: SCALE * props.cardWidth, cardHeight: SCALE * props.cardHeight };
  // One value without the other is not enough for a card. The memo keeps the same object until the
  // nation or the league changes.
  const manager = useMemo(
    () => (nation && league ? makeManager(nation, league) : undefined),
    [nation, league],
  );

  // An option other than club or nation falls through to the general manager callback. Each
  // callback is optional, and a missing one makes the press do nothing.
  function pressed(option: CardOption) {
    // The manager's card shows the league's badge instead of the club's.
    if (option === CardOption.Club) props.onPressManagerLeague?.();
    else if (option === CardOption.Nation) props.onPressManagerNation?.();
    else onPressManager?.();
  }

  return (
    <View testID="manager" style={styles.corner}>
      {manager ? (
        <Touchable aria-label={label} disabled={!editable} onPress={onPressManager}>
          <PlayerCardShort
            {...size}
            player={manager}
            emptyPosition
            username
            onPress={editable ? pressed : undefined}
          />
        </Touchable>
      ) : (
        <Position {...size} label={label} onPress={editable ? onPressManager : undefined} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', left: 0, top: 0, zIndex: layers.controls },
});
