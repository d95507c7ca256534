import { CardGeneration } from '../../game/enums';

interface Card {
  position: string;
  playerVersion: { generation: string };
}

const isOutfield = ({ position }: Card) => position !== 'GK';
const hasPlaystyles = ({ playerVersion }: Card) => playerVersion.generation === CardGeneration.EAFC;

const tabs = [
  { key: 'info', titleKey: 'screens.squads.info', isPresent: () => true },
  { key: 'stats', titleKey: 'screens.squads.attributes', isPresent: isOutfield },
  { key: 'playstyles', titleKey: 'screens.squads.playstyles', isPresent: hasPlaystyles },
  { key: 'RPP', titleKey: 'screens.squads.ratings', isPresent: isOutfield },
] as const;

export type DetailTab = (typeof tabs)[number]['key'];

/** The tabs of a card and the open one. The stored index may come from a card with more tabs. */
export function detailTabs(card: Card, storedIndex: number) {
  const present = tabs.filter(({ isPresent }) => isPresent(card));
  const index = storedIndex % present.length;
  return { tabs: present, index, open: present[index]?.key ?? 'info' };
}
