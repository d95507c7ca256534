import type { PlayerList } from '../../../api/generated/playerFragments';
import { plainPlaystyles } from '../../../game/tables';
import type { PlayerCard } from '../layers';

const MAX_PLAYSTYLES = 4;

/** The flag that hides each element. */
export const emptyFlags = {
  avatar: 'emptyImage',
  nation: 'emptyNation',
  club: 'emptyClub',
  league: 'emptyLeague',
  position: 'emptyPosition',
} as const;

export type Face = Pick<PlayerList, 'avatar' | 'thumbAvatar' | 'imageWidth' | 'imageHeight'>;

export type HideableElement = keyof typeof emptyFlags;

export const makePlayerCard = (player: PlayerList, chemistryStyle = 'basic'): PlayerCard => ({
  player,
  initialVersion: player.version,
  regularImage: (player.imageWidth ?? 0) === (player.imageHeight ?? 0),
  cardLabels: {},
  chemistryStyle,
  squadCard: false,
  flip: false,
});

/** Also shows an element that was hidden, if it gets a new value. */
export function updatePlayerDetails(card: PlayerCard, details: Partial<PlayerList>): PlayerCard {
  const shown = Object.entries(emptyFlags).filter(([element]) => element in details);
  return {
    ...card,
    ...Object.fromEntries(shown.map(([, flag]) => [flag, false])),
    ...('avatar' in details && { initialVersion: '', customAvatar: true, flip: false }),
    player: { ...card.player, ...details },
  };
}

/** True for another author's design from the store. The elements of such a card can't be hidden. */
export function isLocked({ playerVersion }: PlayerList, userId: string | undefined): boolean {
  const design: { access: string | null; author?: { id: string } | null } = playerVersion;
  return design.access === 'store' && !(design.author && design.author.id === userId);
}

export function toggleEmpty(card: PlayerCard, element: HideableElement, userId: string | undefined) {
  const flag = emptyFlags[element];
  // An element that was hidden before the card got this design can still be shown again.
  return isLocked(card.player, userId) && !card[flag] ? card : { ...card, [flag]: !card[flag] };
}

/** An empty `playstyle` removes the entry. */
export function updatePlaystyle(card: PlayerCard, playstyle: string, index: number): PlayerCard {
  const playstylePlusList = [...(card.player.playstylePlusList ?? [])];
  playstylePlusList.splice(index, 1, ...(playstyle ? [playstyle] : []));
  return updatePlayerDetails(card, { playstylePlusList });
}

export function addPlaystyle(card: PlayerCard): PlayerCard {
  const list = card.player.playstylePlusList ?? [];
  const next = plainPlaystyles.find((name) => !list.includes(name));
  return next && list.length < MAX_PLAYSTYLES ? updatePlaystyle(card, next, list.length) : card;
}

const isIconDesign = (version = '') => version.includes('icon') && version.includes('gold_rare');

/** True if the user gave the card an icon's design. False if it started with one. */
export const iconMode = ({ player, initialVersion }: PlayerCard): boolean =>
  isIconDesign(player.version) && !isIconDesign(initialVersion);
