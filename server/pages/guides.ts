/*
 * Writes the help pages: how to start, how to make a card, and how cards, coins, fantasy squads,
 * the summer festival and email verification work. Each entry is a function that articleRoutes
 * calls with the current settings on a request, and it returns plain data: a title, a lead and
 * sections. Prices are put in through coins and cheapest, so they look the same on all these
 * pages. The html template escapes the texts later, so markup written in them would show up as
 * characters.
 */
import type { RemoteSettings } from '../../app/core/remoteSettings.ts';
import { quizPrices } from '../../app/game/tables.ts';
import type { Articles, Section } from './articles.ts';

/**
 * The fixed locale keeps the format the same whatever language the server's system uses: 1234
 * becomes "1,234 coins". The test for changed prices looks for exactly that text. The unit is
 * already in the result, so it can go into a fact or a sentence as it is.
 */
const coins = (amount: number) => `${amount.toLocaleString('en')} coins`;
/**
 * Finds the lowest price, whatever order the offers are in: prices of 300, 100 and 200 give "from
 * 100 coins". The list needs at least one offer, because Math.min without arguments returns
 * Infinity, which would then be shown as the price. The offers passed in come from quizPrices,
 * which isn't part of the settings, so writing new settings leaves these prices alone.
 */
const cheapest = (offers: { price: number }[]) =>
  `from ${coins(Math.min(...offers.map(({ price }) => price)))}`;

/**
 * Shared by /user_cards and /coins, so that both list the same six prices. It has to be a
 * function: the section is built anew from the settings it is given, while a constant would have
 * no settings to read when the module loads. Each fact is a label and a text, which sectionCard
 * shows as a row. Another kind of change needs a row here to appear on both pages.
 */
const cardChanges = (settings: RemoteSettings): Section => ({
  title: 'Make a card your own',
  text: 'Every card that you own can be changed, one thing at a time.',
  facts: [
    ['Nation', coins(settings.nationChangePrice)],
    ['Club', coins(settings.clubChangePrice)],
    ['Position', coins(settings.playerPositionChangePrice)],
    ['Name', coins(settings.nameChangePrice)],
    ['Picture', coins(settings.avatarChangePrice)],
    ['Card design', coins(settings.versionChangePrice)],
  ],
});

/**
 * The keys are the paths that get a route. Pages link to each other by them, as does the footer
 * with /tutorial, so whoever renames one must change those links and the list in articles.test.ts
 * too. Numbers in plain sentences, such as the 500 coins to start with or the three days for
 * opening a link, don't follow the settings and have to be kept right by hand. Derived facts are
 * worked out in place: a tax of 0.05 is shown as 5%, and a maxFantasySquads of 3 as 6 squads per
 * user.
 */
export const guides: Articles = {
  '/tutorial': () => ({
    title: 'Welcome to Kovira',
    lead: 'Design football cards, build squads and show them to people who care as much as you do.',
    sections: [
      {
        title: 'Feed',
        text: 'See what the people you follow have made. Like it, comment on it, or send it to a friend.',
      },
      {
        title: 'Search',
        text: 'Find players from every season, with stats and prices, as well as people, squads and tags.',
      },
      {
        title: 'Editor',
        text: 'Begin with a photo, a background or a template, then add cards, squads, text and stickers.',
        links: [['How to put yourself on a card', '/own_card']],
      },
      {
        title: 'Squads',
        text: 'Choose a formation and chase the chemistry. With a fantasy squad you do it on a budget.',
        links: [['How fantasy squads work', '/fantasy_squad']],
      },
      {
        title: 'Profile',
        text: 'Your posts, squads, cards and rank.',
        links: [
          ['Your cards and your rank', '/user_cards'],
          ['Kovira coins', '/coins'],
          ['Summer Festival', '/summer_fest'],
          ['Verifying your email address', '/verification'],
        ],
      },
    ],
  }),

  '/own_card': () => ({
    title: 'Put yourself on a card',
    lead: 'Your face, your name and your stats, on any design you like. It takes a minute.',
    sections: [
      {
        title: '1. Start a post',
        text: 'Tap the plus in the bar at the bottom, and choose a color, a photo or another background.',
      },
      {
        title: '2. Add a card',
        text: 'Tap "Player" and pick anyone: the card is only where you begin.',
      },
      {
        title: '3. Put your face on it',
        text: 'Tap the face on the card, then take a photo or choose one. Kovira can cut you out of it. Move it into place.',
      },
      {
        title: '4. Make the rest yours',
        text: 'Tap the name, the rating, the nation or anything else on the card to change it. "Rarity" gives it another design.',
      },
      {
        title: '5. Show it',
        text: 'Tap "Apply", and then "Next" to post it.',
      },
    ],
  }),

  '/user_cards': (settings) => ({
    title: 'Your cards and your rank',
    lead: 'Cards from your packs are yours alone. Find them in the cards tab of your profile.',
    sections: [
      {
        title: 'Packs',
        text: 'Your first pack is waiting on your profile. Open it, and its cards join your collection.',
      },
      cardChanges(settings),
      {
        title: 'Rank',
        text: 'Likes from others on your posts, comments, squads and cards count towards your rank. The top 100 see their exact rank; everyone else with at least one like is in one of twelve tiers.',
      },
      {
        title: 'Awards',
        text: 'The most liked post of each day, week and month wins an award, and so do the three most liked creators of each week and month.',
      },
    ],
  }),

  '/coins': (settings) => ({
    title: 'Kovira coins',
    lead: "You start with 500 and can earn more from the rewards on your profile. Coins can't be bought with real money, and they are separate from a fantasy squad's budget.",
    sections: [
      cardChanges(settings),
      {
        title: 'Get further in the card quiz',
        text: `Each free attempt you use comes back after ${settings.cardQuizEnterRestorationMinutes} minutes. If you can't wait, or want an edge:`,
        facts: [
          ['Attempts', cheapest(quizPrices.enters)],
          ['Lives', cheapest(quizPrices.lives)],
          ['Score booster', cheapest(quizPrices.scoreBoosters)],
          ['Unlimited answer time', cheapest(quizPrices.timeFreezes)],
        ],
      },
    ],
  }),

  '/fantasy_squad': (settings) => ({
    title: 'Fantasy squads',
    lead: "Buy players at today's prices, sell them when their price goes up, and build the most valuable squad.",
    sections: [
      {
        title: 'The rules',
        text: 'Prices depend on the platform you choose for the squad. Trades take effect once you save it.',
        facts: [
          ['Budget', coins(settings.initialCoins)],
          ['Minimum chemistry', String(settings.minFantasySquadChemistry)],
          ['Trade tax', `${(settings.tax * 100).toLocaleString('en')}%`],
          ['Position change', coins(settings.positionChangePrice)],
          ['Sale boosts to start with', String(settings.initialBoosts)],
          ['Squads per user', String(settings.maxFantasySquads * 2)],
        ],
      },
      {
        title: 'Every day',
        text: 'Prices change, and all squads are ranked by the value of their starting eleven plus the coins they have left.',
      },
      {
        title: 'Every Monday',
        text: 'Each ranked squad gets a reward of coins and packs. The higher the rank, the bigger the reward.',
      },
    ],
  }),

  '/summer_fest': () => ({
    title: 'Summer Festival',
    lead: 'Everyone starts from zero on June 1 and has until August 31, so a newcomer can finish ahead of the regulars.',
    sections: [
      {
        title: 'Taking part',
        text: "You don't need to sign up. Every like your posts, comments, squads and cards get in those months counts.",
      },
    ],
  }),

  '/verification': () => ({
    title: 'Verifying your email address',
    lead: 'Anyone can look around, follow people, build squads and play the quiz. To post, like, comment, chat, upload or run a fantasy squad, you need a verified email address.',
    sections: [
      {
        title: 'How it works',
        text: 'After you sign up or change your address, we send you an email. Open its link within three days, then go back to the app.',
      },
      {
        title: 'Where to find the email',
        text: "This server doesn't send real emails. Whoever runs it finds yours at the desk, and can open the link for you. The desk opens only on the computer that runs the server.",
        links: [['Open the desk', '/desk']],
      },
      {
        title: 'Has the link expired?',
        text: 'Try to like a post, and the app will offer to resend the email.',
      },
    ],
  }),
};
