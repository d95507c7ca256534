import { ReservedPrefix } from '../../game/enums';

const withCups = (version: string) => [version, `libertadores_b_${version}`, `sudamericana_${version}`];

/** Ordinary versions, best first. Any other version is a special card and ranks above them. */
const plainVersions = [
  withCups('gold_rare'),
  ['gold_non-rare'],
  withCups('silver_rare'),
  ['silver_non-rare'],
  withCups('bronze_rare'),
  ['bronze_non_rare'],
];

const packVersionRank = (version: string) => -plainVersions.findIndex((same) => same.includes(version));

interface PackCard {
  squadPosition: string;
  player: { version: string; rating: number };
}

/** Returns the cards in the reserve, best first. */
export function unassignedCards<Card extends PackCard>(cards: readonly Card[]): Card[] {
  return cards
    .filter(({ squadPosition }) => squadPosition === ReservedPrefix)
    .sort(
      ({ player: a }, { player: b }) =>
        packVersionRank(b.version) - packVersionRank(a.version) || b.rating - a.rating,
    );
}
