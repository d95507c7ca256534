/*
 * Connects taps in the player sheet to edits of the squad draft and to navigation. Taps on the
 * card and on the player's data share the same link handlers, which look for a replacement with a
 * matching filter. Changes to the card itself go through pure-looking operations that return new
 * cards, and draft.edit takes the result. What a tap may do depends on whether the squad is a
 * fantasy one, whether it is editable and which chemistry model it uses.
 */
import type { PlayerList } from '../../api/generated/playerFragments';
import type { PartActions } from '../../cards/cardInputs';
import { push } from '../../core/navigation/navigate';
import { SquadNavigatorNodes } from '../../core/navigation/routes';
import { CardOption } from '../../game/enums';
import { positionIndex } from '../../game/tables';
import { FilterFactory, type PlayerFilterItem } from '../../players/filters/playerFilters';
import { showChemistryPicker } from '../../ui';
import { changePlayerChemistry, changePlayerPosition, changePlayerVersion } from '../model/cardOperations';
import type { SquadCard } from '../model/squadCard';
import { refusesDouble, replacePlayer } from '../screen/pickPlayers';
import type { SquadDraft } from '../screen/SquadDraft';
import type { SquadNavigation } from '../screen/useSquadDraft';
import { fantasyMenuItems, menuItems } from './cardMenus';
import type { CardActions } from './PlayerSheet';

/** Returns the handlers for taps in the player sheet. */
export function cardActions(draft: SquadDraft, navigation: SquadNavigation, card: SquadCard): CardActions {
  const { player } = card;

  // Takes the player as an argument because it also opens versions other than the one on the card.
  const openDetails = ({ id, fullname, season }: PlayerList) =>
    push(navigation, SquadNavigatorNodes.PlayerDetails, { id, fullname, season, platform: draft.platform });

  // The slot comes from squadPosition, whereas the position filter below uses card.position; the
  // two can differ.
  const replaceBy = (filter: PlayerFilterItem | undefined) =>
    replacePlayer(draft, navigation, positionIndex(card.squadPosition), filter);

  // With "satisfies" each handler keeps its own type and is known to exist, so onPress can call it
  // without a check.
  const links = {
    onNationPress: (id) => replaceBy(FilterFactory.fromNation(id)),
    onLeaguePress: (id) => replaceBy(FilterFactory.fromLeague(id)),
    onClubPress: (clubId, leagueId) => replaceBy(FilterFactory.fromClub({ clubId, leagueId })),
    onVersionPress: (version) => replaceBy(FilterFactory.fromVersion(version)),
  } satisfies Partial<CardActions>;

  const onPress: PartActions = {
    [CardOption.Nation]: () => links.onNationPress(player.nation),
    [CardOption.Club]: () => links.onClubPress(player.club, player.league),
    [CardOption.Version]: () => links.onVersionPress(player.playerVersion),
    [CardOption.Position]: () => replaceBy(FilterFactory.fromPosition(card.position)),
    // A fantasy squad stores no styles.
    [CardOption.Chemistry]: draft.fantasy
      ? undefined
      : () =>
          showChemistryPicker(card.chemistryStyle, (style) => {
            // Picking the current style again makes no edit. The cards are read from the draft at
            // this moment, not when the picker opened.
            if (style !== card.chemistryStyle)
              draft.edit({ cards: changePlayerChemistry(draft.cards, card, style) });
          }),
  };

  // In the counter model the slot decides the position.
  const choosesPosition = draft.editable && !draft.context.newChemistry;

  return {
    ...links,
    menuItems: (draft.fantasy ? fantasyMenuItems : menuItems)(draft, card, () => openDetails(player)),
    onPress,
    // The order of the checks matters: the card's own version does nothing, a fantasy squad only
    // opens the details of another version, and a refused double ends before the edit.
    changePlayerVersion(version) {
      if (version.id === player.id) return;
      if (draft.fantasy) return openDetails(version);
      if (refusesDouble(draft, version)) return;
      draft.edit({ cards: changePlayerVersion(draft.cards, version, card.squadPosition, draft.context) });
    },
    onSelected: choosesPosition
      ? (position) => {
          // Tapping the position the card already has makes no edit.
          if (position !== card.position)
            draft.edit({ cards: changePlayerPosition(draft.cards, card, position, draft.context) });
        }
      : undefined,
  };
}
