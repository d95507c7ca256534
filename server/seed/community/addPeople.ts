import { clubs, nations } from '../../../app/game/tables.ts';
import type { Random } from '../../base/Random.ts';
import { DAY } from '../../base/durations.ts';
import { profileBackground, userAvatar } from '../../pictures/pictureUrls.ts';
import type { Services } from '../../Services.ts';
import { createUser } from '../../users/users.ts';
import { people } from './people.ts';

/** All people joined before the first post, this long ago. */
export const COMMUNITY_AGE = 360 * DAY;

export function addPeople(services: Services, random: Random): void {
  const { db, clock } = services;
  // Only a few clubs, so that the standings of a club have more than one row.
  const favouriteClubs = random.sample(Object.keys(clubs), 14);

  for (const [index, person] of people.entries()) {
    const regular = person.bio !== '';
    const platform = random.pick(['ps', 'ps', 'xbox', 'pc']);
    createUser(services, person);
    db.run(
      `UPDATE users SET name = :name, bio = :bio, avatarPath = :avatar, backgroundPath = :background,
         nation = :nation, club = :club, platform = :platform, ${platform}Nickname = :nickname,
         coins = :coins, emailVerified = 1, created = :created, registered = :created
       WHERE id = :id`,
      {
        id: person.id,
        name: person.name,
        bio: person.bio,
        avatar: regular || random.chance(0.85) ? userAvatar(index, person) : '',
        background: regular ? profileBackground(index) : '',
        nation: Object.values(nations).find((nation) => nation.country_name === person.nation)!.country_id,
        club: regular || random.chance(0.5) ? random.pick(favouriteClubs) : null,
        platform,
        nickname: person.username.replaceAll('_', '') + random.int(2, 99),
        coins: random.int(10, 240) * 10,
        created: clock.now() - COMMUNITY_AGE - random.int(1, 700) * DAY,
      },
    );
  }
}
