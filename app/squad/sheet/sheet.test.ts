/*
 * Checks the rules behind the player sheet without rendering it: menus, sale messages, plate
 * texts, position choices and proposed filters. The cases build a draft from a test squad, ask the
 * real functions for items or handlers, and press them where the effect matters. A shared striker
 * worth 10000 serves as the base for the sums, and dialogs are replaced by a spy that keeps their
 * text.
 */
import { expect, test, vi } from 'vitest';

import type { FantasyCard } from '../../api/generated/squadFragments';
import { setRootStore } from '../../core/rootStore';
import { CardOption } from '../../game/enums';
import { formationByName } from '../../game/tables';
import { dialogs } from '../../platform/dialogs/dialogs';
import { proposedFilters } from '../screen/pickPlayers';
import { boughtCard, openedDraft, testPlayer, testSquad } from '../screen/testSquads';
import { cardActions } from './cardActions';
import { fantasyMenuItems, menuItems } from './cardMenus';
import { labelText, positionChoices } from './shownCard';

// The sale sums below depend on this rate, so it is set before any menu is built.
setRootStore({ settings: { tax: 0.05 } } as never);
/**
 * The empty implementation keeps a dialog from opening; its second argument is the message that
 * the sale test reads.
 */
const alert = vi.spyOn(dialogs, 'alert').mockImplementation(() => {});
const striker = testPlayer('Ada', 10_000, { version: 'gold_rare' });

/**
 * Builds the menu for a squad with one bought card; the arguments override fields of that card and
 * of the squad.
 */
function fantasyMenu(card: Partial<FantasyCard>, squad = {}) {
  const draft = openedDraft(testSquad([boughtCard(striker, 'pos0', card)], squad));
  return fantasyMenuItems(draft, draft.cards[0]!, () => {});
}

// A purchase price of 10001 is one coin above the striker's worth, the smallest loss, and is
// enough to drop the boost.
test.each([
  ['with a profit', {}, {}, 'details boost sell'],
  ['at a loss', { purchasePrice: 10_001 }, {}, 'details sell'],
  ['without a boost left', {}, { boostsLeft: 0 }, 'details sell'],
  ['from a pack', { purchasePrice: null, firstOwner: true }, {}, 'details sell'],
  ['not bought yet', { purchasePrice: null }, {}, 'details remove'],
  ['of another user', {}, { mySquad: false }, 'details'],
])('the menu of a fantasy card %s', (_, card, squad, titles) => {
  expect(
    fantasyMenu(card, squad)
      .map(({ title }) => title)
      .join(' '),
  ).toBe(titles);
});

// In these test squads a platform makes the draft a fantasy one, and null makes it an ordinary
// one.
test.each([
  ['a fantasy squad stores no', { platform: 'pc' }, false],
  ['any other squad offers a', { platform: null }, true],
])('%s chemistry style', (_, squad, offered) => {
  const draft = openedDraft(testSquad([boughtCard(striker, 'pos0')], squad));
  const { onPress } = cardActions(draft, {} as never, draft.cards[0]!);
  // The handler's key exists in both cases, so the value is compared with undefined.
  expect(onPress[CardOption.Chemistry] !== undefined).toBe(offered);
});

// The sums: 10000 less 5% is 9500, an untradable card brings 0, and a profit of 1000 is doubled.
// The message counts the boosts that remain after this sale.
test.each([
  ['sell', {}, /getting 9500 coins.* 5% trade tax/],
  ['sell', { tradable: false }, /getting 0 coins/],
  ['boost', { purchasePrice: 9000 }, /Total = 10000 \+ 2 \* 1000 = 12000\s+You still have 1 boost /],
])('"%s" announces what is paid (%o)', (title, card, message) => {
  fantasyMenu(card)
    .find((item) => item.title === title)!
    .onPress();
  expect(alert.mock.lastCall![1]).toMatch(message);
});

test('only a reward version becomes a reward, and a reward stays untradable', () => {
  const inForm = testPlayer('Bo', 1, { version: 'if_gold_rare' });
  const draft = openedDraft(testSquad([boughtCard(striker, 'pos0'), boughtCard(inForm, 'pos1')]));
  // The menu is built anew for each press, from the draft's present cards. Otherwise the press on
  // "tradable" would still see the card as it was before it became a reward.
  const press = (index: number, title: string) =>
    menuItems(draft, draft.cards[index]!, () => {})
      .find((item) => item.title === title)!
      .onPress();
  press(0, 'reward');
  // Still saved, because pressing "reward" on the gold_rare card made no edit.
  expect(draft.squadSaved).toBe(true);
  press(1, 'reward');
  press(1, 'tradable');
  expect(draft.cards[1]).toMatchObject({ wlReward: true, tradable: false });
});

// Slot 10 has a position in the formation and slot 12 has none. For slot 12 the link model shows
// the card's own position with a fixed 5, not its chemistry of 7.
test('the plate names the position, and in the link model the chemistry', () => {
  const card = { ...boughtCard(striker, 'pos10'), chemistry: 7 };
  const label = (slot: number, held: boolean, newChemistry: boolean) =>
    labelText(formationByName('433'), slot, held ? card : undefined, newChemistry);
  expect([label(10, false, false), label(10, true, true), label(10, true, false)]).toEqual([
    'GK',
    'GK',
    'GK 7',
  ]);
  expect([label(12, false, false), label(12, true, true), label(12, true, false)]).toEqual([
    ' ',
    ' ',
    'ST 5',
  ]);
});

// The card stands at LM while its player is an ST: the first model sorts the player's own
// positions and ignores LM, and the link model starts from LM.
test("the positions on offer are the player's own, or in the link model those of the same line", () => {
  const altPositions = ['CF', 'CAM'].map((id) => ({ __typename: 'Position' as const, id }));
  const card = boughtCard({ ...striker, altPositions }, 'pos0', { position: 'LM' });
  expect(positionChoices(card, true)).toEqual(['CAM', 'CF', 'ST']);
  expect(positionChoices(card, false)).toEqual(['LM', 'LF', 'LW']);
});

// The price filter needs coins, so a balance of -40 leaves only the position. Slot 11 is on the
// bench and gets no proposals.
test.each([
  ['a fantasy starter', {}, 0, ['ST', '200-5K']],
  ['a fantasy starter without coins', { coinsLeft: -40 }, 0, ['ST']],
  ['a substitute', {}, 11, []],
  ['a starter of the link model', { platform: null, newChemistry: false }, 0, ['CF', 'ST']],
])('the filters proposed for %s', (_, squad, slot, names) => {
  const draft = openedDraft(testSquad([], { formation: '442', ...squad }));
  expect(proposedFilters(draft, slot).map(({ name }) => name)).toEqual(names);
});
