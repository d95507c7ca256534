import type { RemoteSettings } from '../../app/core/remoteSettings.ts';
import { quizPrices } from '../../app/game/tables.ts';
import type { Articles, Section } from './articles.ts';

const coins = (amount: number) => `${amount.toLocaleString('en')} coins`;
const cheapest = (offers: { price: number }[]) =>
  `from ${coins(Math.min(...offers.map(({ price }) => price)))}`;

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
        text: 'Find players of every season with their stats and prices, and also people, squads and tags.',
      },
      {
        title: 'Editor',
        text: 'Begin with a photo, a background or a template, then add cards, squads, texts and stickers.',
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
          ['Verifying your e-mail', '/verification'],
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
    lead: 'Cards from your packs are yours alone, and stand in the cards tab of your profile.',
    sections: [
      {
        title: 'Packs',
        text: 'Your first pack is waiting on your profile. Open it, and its cards join your collection.',
      },
      cardChanges(settings),
      {
        title: 'Rank',
        text: 'Likes from others on your posts, comments, squads and cards count towards your rank. The best hundred get their exact place; everyone else with a like is in one of twelve tiers.',
      },
      {
        title: 'Awards',
        text: 'The most liked post of each day, week and month is honoured, and so are the three most liked creators of each week and month.',
      },
    ],
  }),

  '/coins': (settings) => ({
    title: 'Kovira coins',
    lead: 'You start with 500, and rewards on your profile can hold more. Coins are not sold for money, and have nothing to do with the budget of a fantasy squad.',
    sections: [
      cardChanges(settings),
      {
        title: 'Get further in the card quiz',
        text: `A spent free entry comes back after ${settings.cardQuizEnterRestorationMinutes} minutes. If you can't wait, or want an edge:`,
        facts: [
          ['Entries', cheapest(quizPrices.enters)],
          ['Lives', cheapest(quizPrices.lives)],
          ['Score booster', cheapest(quizPrices.scoreBoosters)],
          ['Time freeze', cheapest(quizPrices.timeFreezes)],
        ],
      },
    ],
  }),

  '/fantasy_squad': (settings) => ({
    title: 'Fantasy squads',
    lead: "Buy players at today's prices, sell them when they have risen, and grow the most valuable squad.",
    sections: [
      {
        title: 'The rules',
        text: 'Prices are those of the platform you choose for the squad. Your trades count once you save it.',
        facts: [
          ['Budget', coins(settings.initialCoins)],
          ['Minimum chemistry', String(settings.minFantasySquadChemistry)],
          ['Tax on a sale', `${(settings.tax * 100).toLocaleString('en')}%`],
          ['Change of position', coins(settings.positionChangePrice)],
          ['Sale boosts at the start', String(settings.initialBoosts)],
          ['Squads for each user', String(settings.maxFantasySquads * 2)],
        ],
      },
      {
        title: 'Every day',
        text: 'Prices move, and all squads are ranked by the worth of their starters plus the coins they have left.',
      },
      {
        title: 'Every Monday',
        text: 'Each ranked squad gets a reward of coins and packs. The higher the rank, the larger it is.',
      },
    ],
  }),

  '/summer_fest': () => ({
    title: 'Summer Festival',
    lead: 'From 1 June to 31 August everybody starts at nil, so a newcomer can finish above the old hands.',
    sections: [
      {
        title: 'Taking part',
        text: 'There is nothing to enter. Every like that others give your posts, comments, squads and cards in those months counts.',
      },
      {
        title: 'The table',
        text: 'Open the users in Search and choose the period "Summer". The final table stays there until the next festival begins.',
      },
    ],
  }),

  '/verification': () => ({
    title: 'Verifying your e-mail',
    lead: 'Anyone can look around, follow people, build squads and play the quiz. To post, like, comment, chat, upload or run a fantasy squad, you need a verified address.',
    sections: [
      {
        title: 'How it works',
        text: 'After you sign up or change your address, you get a mail. Follow its link within three days, then go back to the app.',
      },
      {
        title: 'Where the mail is',
        text: 'This server sends no mail out. It keeps all of it at the desk, which opens on the machine that runs the server.',
        links: [['Open the desk', '/desk']],
      },
      {
        title: 'The link has expired?',
        text: 'Try to like a post: the app then offers to send the mail again.',
      },
    ],
  }),
};
