/*
 * Presents a squad's manager as a card, so that it can be drawn like a player, and offers the menu
 * for changing the manager's nation or league or removing the manager.
 */
import { HERO_CLUB_ID, makeDefaultPlayer } from '../../game/tables';
import { tr } from '../../i18n/tr';
import { urls } from '../../platform/backend/urls';
import { dialogs } from '../../platform/dialogs/dialogs';
import { makePlayer, type SquadCard } from './squadCard';

/** Managers get the heroes' club, whose cards show the league's badge instead of the club's. */
export function makeManager(nation: string, league: string): SquadCard {
  const base = makeDefaultPlayer('MANAGER', nation, HERO_CLUB_ID);
  const avatar = `${urls.pictures}/assets/commonManager.png`;
  const colors = { textColor: '#4d331f', barColor: '#fbe18a' };
  const playerVersion = { ...base.playerVersion, image: 'gold_rare_1', season: '23', ...colors };
  const player = { ...base, league, avatar, thumbAvatar: avatar, rating: -1, season: '23', playerVersion };
  // These fields must follow the spread, because `makePlayer` sets the player's own position and
  // marks each card as `temp`.
  return { ...makePlayer(player, 'manager'), position: 'M', temp: false };
}

export function selectManagerOption(onNation: () => void, onLeague: () => void, onRemove: () => void): void {
  // The order must match the first three options, since the chosen index picks the action. Cancel
  // has index 3, where there is no action, and a missing choice is treated the same way.
  const actions = [onNation, onLeague, onRemove];
  dialogs.actionSheet(
    {
      title: tr('screens.squads.manager.editAlert'),
      options: [
        tr('screens.editor.nationTitle'),
        tr('screens.editor.leagueTitle'),
        tr('common.emptyOption'),
        tr('common.cancel'),
      ],
      cancelButtonIndex: actions.length,
    },
    (choice = actions.length) => actions[choice]?.(),
  );
}
