/*
 * Creates two kinds of squads from the players already in the database. Themed squads come from a
 * list of names with a taste in players, and their cards get random styles and loyalty. Fantasy
 * squads must buy their line-up at the prices of the day they were created, and the first four
 * also get packs and a reward. Both kinds take their line-up from pickLineUp and are stored with
 * addSquad, so players and users have to exist before. The daily job runs once at the end of the
 * fantasy squads.
 */
import { ReservedPrefix } from '../../../app/game/enums.ts';
import { currentSeason, isHeroCard, isIconCard, seasons } from '../../../app/game/tables.ts';
import type { Random } from '../../base/Random.ts';
import { DAY, HOUR } from '../../base/durations.ts';
import { grantPack } from '../../packs/packs.ts';
import { grantReward, weeklyReward } from '../../packs/rewards.ts';
import { dayNumber, priceOnDay } from '../../players/market.ts';
import { readPlayers, type Player } from '../../players/players.ts';
import type { Services } from '../../Services.ts';
import { runDailyJob } from '../../squads/dailyJob.ts';
import { cardOf, type Card } from '../../squads/squadCards.ts';
import { addSquad } from '../../squads/squads.ts';
import { bigLeagues } from './footballers.ts';
import { pickLineUp } from './lineUps.ts';

/**
 * A theme yields one squad for each of its names. Without a season, the squad is picked from the
 * current one.
 */
interface Theme {
  names: string[];
  likes: (player: Player) => boolean;
  managerNation: string;
  managerLeague: string;
  season?: string;
}

const ofLeague = (managerLeague: string, managerNation: string, ...names: string[]): Theme => ({
  names,
  likes: (player) => player.league === managerLeague,
  managerNation,
  managerLeague,
});
/**
 * The first two arguments are in the opposite order to ofLeague, so that each helper starts with
 * what its theme is about.
 */
const ofNation = (managerNation: string, managerLeague: string, ...names: string[]): Theme => ({
  ...ofLeague(managerLeague, managerNation, ...names),
  // This has to follow the spread, or the league test from ofLeague would remain in force.
  likes: (player) => player.nation === managerNation,
});
const mixed = (likes: Theme['likes'], ...names: string[]): Theme => ({
  ...ofLeague('', '', ...names),
  likes,
});

/**
 * The slice has three seasons, but the last of them isn't taken.
 */
const [seasonBefore, lastSeason] = seasons.slice(-3);

// prettier-ignore
const themes: Theme[] = [
  ofLeague('13', '14', 'Rainy Tuesday XI', 'Boxing Day Best', 'Get It Launched', 'Pies and Pace', 'Top Four or Bust', 'Weekend Main'),
  ofLeague('53', '45', 'Pass, Pass, Siesta', 'Los Magos', 'Ninety Percent Possession', 'Tapas and Triangles', 'La Furia'),
  ofLeague('31', '27', 'Espresso Counter', 'One Nil Merchants', 'La Grande Bellezza', 'Bolt the Door', 'Sunday in Italy'),
  ofLeague('19', '21', 'Press Till They Drop', 'Autobahn Attack', 'Standing Terrace', 'Heavy Metal Football', 'Vollgas'),
  ofLeague('16', '18', 'Les Fusées', 'Croissant Counter', 'Va Va Voom', 'Talent Factory'),
  ofNation('54', '53', 'Samba Season', 'Beach Rules', 'Five Star Skills Only'),
  ofNation('18', '16', 'Liberté, Égalité, Pace', 'Allez Allez'),
  ofNation('14', '13', 'This Year, Surely', 'Home Grown'),
  ofNation('45', '53', 'Red Carousel'),
  mixed((player) => isIconCard(player) || isHeroCard(player), 'Old but Gold', "Dad's Favourites", 'Hall of Fame', 'Testimonial Match'),
  mixed((player) => player.rating >= 90, 'If Coins Were No Object', 'Endgame', 'One Day, Maybe', 'The Final Boss'),
  mixed((player) => Number(player.attributes.pace) >= 88 && player.position !== 'GK', 'Catch Us If You Can', 'Speeding Tickets'),
  mixed((player) => player.rating < 75, 'Silver Linings', 'Underdogs United'),
  mixed((player) => player.worth > 0 && player.worth < 2500, 'Cheap and Cheerful', 'Starter Squad', 'Pocket Money XI'),
  { ...mixed(() => true, 'Last Year Was Better', 'Farewell Tour'), season: lastSeason },
  { ...mixed(() => true, 'Throwback Team'), season: seasonBefore },
];

// prettier-ignore
const fantasyNames = [
  'Buy Low Sell High', 'Moneyball Athletic', 'Real Bargain', 'Inter Est Rates', 'Net Profit FC', 'Sporting Chance',
  'Bull Market Rovers', 'Penny Stocks', 'Dynamo Dividend', 'Loose Change United', 'The Long Game', 'Hidden Gems',
  'Deadline Day', 'Tight Budget Town', 'Scouting Trip', 'Atlético Savings', 'Hold the Line', 'Free Transfers',
];

const formations = ['433', '442', '4231', '41212-2', '4222', '4231-2', '4312', '4141', '343', '352'];
/**
 * The first matching line wins, so the order matters: CDM must be caught as a defender before the
 * pattern for midfielders sees its M. The last pattern accepts any position with at least one
 * character, so a match is found for those too.
 */
const stylesByLine: [RegExp, string[]][] = [
  [/GK/, ['basic', 'glove', 'cat']],
  [/B$|CDM/, ['shadow', 'anchor', 'sentinel']],
  [/M$/, ['engine', 'catalyst', 'maestro']],
  [/./, ['hunter', 'finisher', 'hawk']],
];

/**
 * The fixed order matters because random picks from a list depend on where each player stands in
 * it.
 */
const playersOf = ({ db }: Services, season: string) =>
  readPlayers(db, 'SELECT * FROM players WHERE season = :season ORDER BY id', { season });

function personalised(random: Random, card: Card, linkModel: boolean): Card {
  // About half of the cards in this version count as rewards, and a reward is never tradable. Of
  // the other cards, 92 percent are.
  const wlReward = card.player.version === 'if_gold_rare' && random.chance(0.5);
  return {
    ...card,
    chemistryStyle: random.pick(stylesByLine.find(([line]) => line.test(card.position))![1]),
    loyalty: linkModel && random.chance(0.7),
    wlReward,
    tradable: !wlReward && random.chance(0.92),
  };
}

/** The first users get the most squads, since a visitor can sign in as one of them. */
export function fillSquads(services: Services, random: Random, userIds: string[]): void {
  const { db, clock } = services;
  const current = playersOf(services, currentSeason);
  // Each name becomes a plan of its own that carries the whole theme along.
  const plans = themes.flatMap((theme) => theme.names.map((name) => ({ ...theme, name })));
  random
    .sample(plans, plans.length)
    .forEach(({ name, likes, season, managerNation, managerLeague }, index) => {
      const id = `squad-${index + 1}`;
      // The first twelve squads go round the first four users, three for each: the first user gets
      // the squads at index 0, 4 and 8.
      const authorId = index < 12 ? userIds[index % 4]! : random.pick(userIds);
      const formation = random.pick(formations);
      // Squads of the oldest theme season and those at index 5, 17, 29 and so on don't use the new
      // chemistry. Only their cards can have loyalty.
      const linkModel = season === seasonBefore || index % 12 === 5;
      const players = season ? playersOf(services, season) : current;
      const cards = pickLineUp(random, players, { formation, likes, substitutes: random.pick([0, 2, 4, 4]) });
      const squad = { id, authorId, name, formation, managerNation, managerLeague, newChemistry: !linkModel };
      // The gaps between squads widen with the index: the first is half an hour old, the one at
      // index 10 about 51 hours.
      const saved = clock.now() - Math.round((0.5 + index ** 1.7) * HOUR);
      addSquad(
        db,
        squad,
        cards.map((card) => personalised(random, card, linkModel)),
        saved,
      );
      // The upper limit grows by one with every three squads, so older squads can have more
      // copies. At index 30 it is 12.
      db.run('UPDATE squads SET copiesCount = :copies WHERE id = :id', {
        id,
        copies: random.int(0, 2 + Math.floor(index / 3)),
      });
    });
}

export function fillFantasySquads(services: Services, random: Random, userIds: string[]): void {
  const { db, clock, settings } = services;
  const { initialCoins, initialBoosts } = settings.current();
  const tradable = playersOf(services, currentSeason).filter((player) => player.worth > 0);

  fantasyNames.forEach((name, index) => {
    const id = `fantasy-${index + 1}`;
    const platform = index % 3 === 2 ? 'pc' : 'ps';
    const created = clock.now() - random.int(8, 40) * DAY;
    // The same function sets the limit for the choice and the price that is paid, so the two can't
    // differ.
    const paidFor = (player: Player) => priceOnDay(player, platform, dayNumber(created));
    const { league, nation } = random.pick(bigLeagues);
    const formation = random.pick(formations);
    // No card may cost more than an eleventh of the coins, so a line-up of eleven can't exceed the
    // budget whichever cards are picked. With 55,000 coins the limit is 5,000. Cards added after
    // the squad was created are left out.
    const onSale = tradable.filter(
      (player) => player.addedOn < created && paidFor(player) <= initialCoins / 11,
    );
    const cards = pickLineUp(random, onSale, {
      formation,
      likes: (one) => one.league === league,
      substitutes: 0,
    });
    for (const card of cards) card.purchasePrice = paidFor(card.player);
    // This relies on the purchase prices set in the line before.
    const coinsLeft = cards.reduce((coins, card) => coins - card.purchasePrice!, initialCoins);
    // The second squad also gets three cards that aren't in its line-up. They are added after the
    // coins were counted and so cost nothing.
    if (index === 1) {
      const won = random.sample(
        onSale.filter((player) => player.league !== league),
        3,
      );
      cards.push(...won.map((player) => cardOf(player, { squadPosition: ReservedPrefix, firstOwner: true })));
    }

    // The first four squads belong to the first four users in turn, the others to later users. The
    // list therefore needs more than four users.
    const authorId = userIds[index < 4 ? index : random.int(4, userIds.length - 1)]!;
    const squad = {
      id,
      authorId,
      name,
      formation,
      managerNation: nation,
      managerLeague: league,
      newChemistry: true,
    };
    addSquad(db, squad, cards, created, { platform, coinsLeft, boostsLeft: initialBoosts });
    // This ends only the callback for this squad, and the loop goes on with the next name.
    if (index >= 4) return;
    // The extra player is one that the squad has already bought.
    grantPack(db, { squadId: id }, 'gold', { id: `${id}-pack-1`, extraPlayerId: cards[0]!.player.id });
    grantPack(db, { squadId: id }, 'rare_gold', { id: `${id}-pack-2` });
    // The four squads pass 1, 4, 7 and 10, so their rewards are looked up with different values.
    grantReward(db, { squadId: id }, weeklyReward(index * 3 + 1), `${id}-reward`);
  });
  // Runs after the loop, when the squads with their packs and rewards are stored.
  runDailyJob(services);
}
