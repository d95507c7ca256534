import { expect, test } from 'vitest';

import { english } from './en/english';
import { lookUp, placeholderPattern } from './lookup';
import { languageTags, type Table, tables, type TextKey } from './tables';

const under = (section: string, names: string[]) => names.map((name) => `${section}.${name}`);

const chemistryStyles = under(
  'chemistry',
  Object.keys(english.chemistry).filter((name) => name !== 'select'),
);

/** Pickers turn the chosen text back into its value, so no two rows of one picker may read the same. */
const pickers = [
  { keys: chemistryStyles, fixedRows: ['Kovira'] },
  { keys: under('screens.squads.sort', ['new', 'ratingD', 'ratingA', 'priceD', 'priceA', 'popular']) },
  {
    keys: under('screens.search.rank', [
      'eventRank',
      'dailyRank',
      'weeklyRank',
      'monthlyRank',
      'allTimeRank',
    ]),
  },
  { keys: under('screens.squads.records', Object.keys(english.screens.squads.records)) },
];

/** The agreement's links are found by searching the sentence for these texts. */
const agreementLinks = under('screens.signUp', ['tos', 'privacyPolicy']);

/** Screens join these to a name or a number without a blank of their own. */
const joinedTexts = [
  'screens.feed.likedBy',
  'screens.comments.addReply',
  'screens.profile.gotLikes1',
  'screens.profile.gotLikes2',
];

function flatten(table: Table, prefix = ''): [key: string, text: string][] {
  return Object.entries(table).flatMap(([name, node = {}]) =>
    typeof node === 'string' ? [[prefix + name, node]] : flatten(node, `${prefix}${name}.`),
  );
}

const placeholdersOf = (text: string) => (text.match(placeholderPattern) ?? []).sort().join();
const edgeBlanksOf = (text: string) => [text.startsWith(' '), text.endsWith(' ')].join();

/** The keys of a language's table, by what is wrong with them. That it has them all is checked by its type. */
function checkTable(table: Table) {
  const base = new Map(flatten(english));
  const own = new Map(flatten(table));
  const shown = (key: string) => lookUp(table, key);
  const differs = (trait: (text: string) => string) => (key: string) =>
    trait(own.get(key) ?? '') !== trait(base.get(key) ?? '');

  return {
    wrongPlaceholders: [...own.keys()].filter(differs(placeholdersOf)),
    wrongBlanks: joinedTexts.filter((key) => own.has(key)).filter(differs(edgeBlanksOf)),
    ambiguous: pickers.flatMap(({ keys, fixedRows = [] }) =>
      keys.filter((key, index) => [...fixedRows, ...keys.slice(0, index).map(shown)].includes(shown(key))),
    ),
    lostLinks: agreementLinks.filter((key) => !shown('screens.signUp.agreeTerms').includes(shown(key))),
  };
}

const sound = { wrongPlaceholders: [], wrongBlanks: [], ambiguous: [], lostLinks: [] };

test.each(languageTags)('the table "%s" is sound', (tag) => {
  expect(checkTable(tables[tag])).toEqual(sound);
});

test.each(languageTags)('in "%s" the first tip names the tabs of the feed as they do', (tag) => {
  const text = (key: TextKey) => lookUp(tables[tag], key);
  for (const title of ['screens.feed.forYou', 'screens.feed.following'] as const)
    expect(text('copilot.feed.feedSelector')).toContain(text(title));
});

test.each([
  ['wrongPlaceholders', { fantasySquad: { sellPlayers: '%{nom} vendre' } }, 'fantasySquad.sellPlayers'],
  ['wrongBlanks', { screens: { feed: { likedBy: 'Gefällt' } } }, 'screens.feed.likedBy'],
  ['ambiguous', { chemistry: { sentinel: 'Wächter', guardian: 'Wächter' } }, 'chemistry.guardian'],
  ['ambiguous', { chemistry: { basic: 'Kovira' } }, 'chemistry.basic'],
  ['lostLinks', { screens: { signUp: { tos: 'Bedingungen' } } }, 'screens.signUp.tos'],
])('finds %s keys', (fault, table, key) => {
  expect(checkTable(table)).toEqual({ ...sound, [fault]: [key] });
});
