/*
 * Gives the seeded users card designs, own cards, packs and rewards. Designs come first, because
 * the cards of the first few users are then dressed in them by id. Those ids, like the ids of
 * cards and packs, are built from seasons and positions in the user list, so the order of the
 * users matters.
 */
import { currentSeason, ownSeasonOf, seasons } from '../../../app/game/seasons.ts';
import type { Random } from '../../base/Random.ts';
import { addDesign } from '../../designs/designs.ts';
import { DAY, HOUR } from '../../base/durations.ts';
import { grantPack } from '../../packs/packs.ts';
import { grantReward } from '../../packs/rewards.ts';
import { communityDesigns } from '../../pictures/cardDesigns.ts';
import { giveCard } from '../../players/ownCards.ts';
import { readPlayers } from '../../players/players.ts';
import type { Services } from '../../Services.ts';

/**
 * The last three seasons in reverse order, each followed by its own-card season, except that the
 * final own-card season is dropped. That makes five entries.
 */
const designSeasons = seasons
  .slice(-3)
  .reverse()
  .flatMap((season) => [season, ownSeasonOf(season)])
  .slice(0, -1);
/**
 * The turn of the season shifts this list, so that an author's access varies: the sixth design is
 * private in the first season and in the store in the second.
 */
const accessInTurn = ['store', 'community', 'store', 'community', 'community', 'private'];
const HOSTS = 4;

/** Each of the first users gets a design in every season, and may use the others' store designs. */
export function fillDesigns({ db, clock }: Services, random: Random, userIds: string[]): void {
  designSeasons.forEach((season, turn) => {
    communityDesigns(season).forEach((look, index) => {
      // There must be at least as many users as designs in a season.
      const authorId = userIds[index]!;
      const access = accessInTurn[(index + turn) % accessInTurn.length]!;
      const design = { ...look, id: `design-${season}-${look.id}`, access };
      const itemId = addDesign(db, authorId, design, clock.now() - random.int(2, 900) * HOUR);
      if (access === 'private') return;
      const others = userIds.filter((id) => id !== authorId);
      for (const userId of random.sample(others, random.int(3, 30)))
        db.insert('shared_item_likes', { itemId, userId });
      if (access !== 'store') return;
      // The first five users besides the author, which includes every other host.
      for (const userId of others.slice(0, HOSTS + 1)) db.insert('shared_item_shares', { itemId, userId });
    });
  });
}

export function fillOwnCards({ db, clock }: Services, random: Random, userIds: string[]): void {
  // Sorted by id, so that the same random seed picks the same cards. The players must have been
  // added before.
  const golds = readPlayers(
    db,
    'SELECT * FROM players WHERE season = :currentSeason AND rating >= 78 ORDER BY id',
    {
      currentSeason,
    },
  );
  userIds.slice(0, 20).forEach((userId, index) => {
    random.sample(golds, index < HOSTS ? 9 : random.int(2, 5)).forEach((model, place) => {
      giveCard(db, userId, model, clock.now() - random.int(1, 60) * DAY, `card-${index + 1}-${place + 1}`);
    });
    if (index >= HOSTS) return;
    // The id must equal one built by fillDesigns for the own-card season. It is put together with
    // a look of the current season, so looks at the same index need the same id in both.
    db.run('UPDATE players SET customDesignId = :design WHERE ownerId = :userId AND id = :card', {
      userId,
      card: `card-${index + 1}-1`,
      design: `design-${ownSeasonOf(currentSeason)}-${communityDesigns(currentSeason)[index]!.id}`,
    });
    grantPack(db, { userId }, index % 2 === 0 ? 'icon' : 'special', { id: `pack-${index + 1}` });
    const reward = {
      name: 'Thank you',
      description: 'For a month of great cards and kind comments.',
      coins: 750,
      boosts: 1,
    };
    grantReward(db, { userId }, { ...reward, packKinds: ['rare_gold'] }, `reward-${index + 1}`);
  });
}
