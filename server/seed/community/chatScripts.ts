/** A text or a shared item. */
export type Line = string | { share: 'post' | 'squad' | 'player' };

export interface ChatScript {
  /** User names. */
  between: [string, string];
  endedMinutesAgo: number;
  /** Messages by alternating authors, beginning with the first of `between`. A list is several in a row. */
  turns: (Line | Line[])[];
  /** The last turn is unread. */
  unread?: boolean;
}

export const chatScripts: ChatScript[] = [
  {
    between: ['tiki_tomas', 'mara_cards'],
    endedMinutesAgo: 12,
    unread: true,
    turns: [
      ['Mara! Are you entering Card Clash?', 'Say no, so the rest of us have a chance'],
      'Already on my third draft 😇',
      'Of course you are',
      ['I can’t decide on the player though', 'Who would you pick?'],
      [{ share: 'player' }, 'This one. Nobody has done it yet.'],
      ['Oh, that’s good', 'The kit would look great on a dark background'],
      'I accept payment in likes',
      'What are you making?',
      ['Something with a lot of triangles', 'It’s about passing'],
      'It’s always about passing',
      'Because it’s always about passing!',
      ['Show me when it’s done', 'And keep the text away from the edge this time'],
      'That happened ONCE',
      'Twice',
      ['Fine, twice', 'Did you see this, by the way?', { share: 'post' }],
      'Saw it. Annoyingly good.',
      'We should do a set together some time. You design, I write the captions.',
      'Deal. After the weekend?',
      ['Perfect', 'Sunday evening, bring ideas'],
    ],
  },
  {
    between: ['KofiBuilds', 'mara_cards'],
    endedMinutesAgo: 95,
    unread: true,
    turns: [
      ['Friday squad is ready. Want the first look?', { share: 'squad' }],
      'That left side is ridiculous',
      'Could you make a poster of it? Full credit, naturally',
    ],
  },
  {
    between: ['mara_cards', 'yuna_draws'],
    endedMinutesAgo: 60 * 20,
    turns: [
      [{ share: 'post' }, 'How would you light something like this?'],
      'One soft light from the top left, and then stop touching it',
      'The stopping is the hard part',
      'It always is 🙂',
    ],
  },
  {
    between: ['packluck_pete', 'mara_cards'],
    endedMinutesAgo: 60 * 70,
    turns: [
      'Since I’ll never pack this card, could you draw me holding it?',
      'That’s the saddest request I’ve ever had. Yes.',
    ],
  },
  {
    between: ['noor_scouts', 'KofiBuilds'],
    endedMinutesAgo: 40,
    unread: true,
    turns: [
      'You said you needed a cheap link',
      'Desperately',
      [{ share: 'player' }, 'Buy today. By Thursday everyone will know.'],
    ],
  },
  {
    between: ['tiki_tomas', 'KofiBuilds'],
    endedMinutesAgo: 60 * 7,
    turns: [
      [{ share: 'squad' }, 'Be honest'],
      'Who scores the goals?',
      'Goals are a side effect',
      'Buy a striker, Tomás',
    ],
  },
  {
    between: ['marketmo', 'packluck_pete'],
    endedMinutesAgo: 60 * 3,
    unread: true,
    turns: ['Tell me you didn’t spend it all on packs', 'Define “all”', 'Pete.'],
  },
  {
    between: ['sanne_keeps', 'noor_scouts'],
    endedMinutesAgo: 60 * 30,
    turns: [
      'Quiz tonight? I want my record back',
      'You can try. I’ve been revising the silvers.',
      'That’s cheating and I admire it',
    ],
  },
  {
    between: ['bia_golaco', 'yuna_draws'],
    endedMinutesAgo: 60 * 5,
    turns: [[{ share: 'post' }, 'This made me think of you'], 'The gradient!! Thank you, I’m stealing it'],
  },
  {
    between: ['bia_golaco', 'dario_dieci'],
    endedMinutesAgo: 55,
    unread: true,
    turns: [
      [{ share: 'player' }, 'Found you a number ten. You’re welcome.'],
      ['Look at him', 'Not one step backwards in his whole career'],
      ['That’s not a compliment, Dario', 'Will you build around him or shall I?'],
    ],
  },
  {
    between: ['der_libero', 'dario_dieci'],
    endedMinutesAgo: 60 * 9,
    turns: [
      'Your ten never tracks back. I made a chart.',
      'Art doesn’t track back',
      'Art conceded three on Sunday',
      [{ share: 'squad' }, 'Then tell me who should defend in this one'],
    ],
  },
  {
    between: ['elodie_onze', 'der_libero'],
    endedMinutesAgo: 25,
    unread: true,
    turns: [
      ['I need a centre back under 5,000 coins', 'And please no spreadsheet this time'],
      [{ share: 'player' }, 'The spreadsheet says him'],
      'I knew it. Buying him anyway. Quiz tonight?',
    ],
  },
];
