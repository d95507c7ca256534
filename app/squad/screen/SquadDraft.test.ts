import { expect, test, vi } from 'vitest';

import { SquadViewType } from '../../game/enums';
import { SquadDraft } from './SquadDraft';
import { addTo, boughtCard, openedDraft, testPlayer, testSquad } from './testSquads';

const [ada, bo, cy] = [testPlayer('ada'), testPlayer('bo'), testPlayer('cy')];
const fees = { tax: 0.01, positionChangePrice: 2000 };
const slots = (draft: SquadDraft) => draft.cards.map((card) => `${card.player.id} ${card.squadPosition}`);
const placeholder = testSquad([], { id: 'none' });

test.each([
  ['a new squad', { id: undefined, viewOnly: false }, true, SquadViewType.New],
  ["the user's own", { id: 'squad', viewOnly: false }, true, SquadViewType.Edit],
  ["the user's own, opened for looking", { id: 'squad', viewOnly: true }, true, SquadViewType.View],
  ["another user's", { id: 'squad', viewOnly: false }, false, SquadViewType.View],
])('the mode of %s', (_, opening, mySquad, mode) => {
  const draft = new SquadDraft({ ...opening, placeholder });
  expect(draft.editable).toBe(opening.id === undefined);
  draft.receive(testSquad([], { mySquad }));
  expect([draft.mode, draft.asksBeforeLeaving]).toEqual([mode, false]);
  draft.edit({ formation: '442' });
  expect(draft.asksBeforeLeaving).toBe(mode !== SquadViewType.View);
});

test('without edits each response is shown, and none counts as an edit', () => {
  const draft = openedDraft(testSquad([boughtCard(ada, 'pos0')]));
  draft.receive(testSquad([boughtCard(bo, 'pos1')], { formation: '442', newChemistry: false }));
  draft.receive(testSquad([], { id: 'another' }));
  draft.switchChemistryModel();
  expect(slots(draft)).toEqual(['bo pos1']);
  expect(draft.context).toMatchObject({ formation: { name: '442' }, newChemistry: false });
  expect(draft.squadSaved).toBe(true);
});

test('a response updates the coins and the reserve but not the edits, until they are reset', () => {
  const owned = boughtCard(ada, 'sub0');
  const draft = openedDraft(testSquad([owned]));
  addTo(draft, bo, 1);
  draft.edit({ formation: '442' });
  draft.receive(testSquad([owned, boughtCard(cy, 'res')], { coinsLeft: 9000 }));
  expect(slots(draft)).toEqual(['ada sub0', 'bo pos1', 'cy res']);
  expect(draft.context.formation.name).toBe('442');
  expect(draft.coinTotals(fees)).toEqual({ coins: 8000, transactions: 1 });
  draft.reset();
  expect(slots(draft)).toEqual(['ada sub0', 'cy res']);
  expect(draft.squadSaved).toBe(true);
});

test('edits are rebased onto changes from another device, and a save whose response was lost is recognised', async () => {
  const draft = openedDraft(testSquad([boughtCard(ada, 'pos0')]));
  addTo(draft, bo, 1);
  draft.receive(testSquad([boughtCard(cy, 'pos1')], { formation: '442' }));
  expect([slots(draft), draft.context.formation.name]).toEqual([['bo pos1', 'cy pos0'], '442']);

  const saved = testSquad([boughtCard(bo, 'pos1'), boughtCard(cy, 'pos0')], { formation: '442' });
  const lose = () => draft.store(() => Promise.reject(new Error('offline')));
  await expect(lose()).rejects.toThrow();
  draft.receive(draft.squad);
  expect(draft.squadSaved).toBe(false);
  draft.receive(saved);
  expect(draft.squadSaved).toBe(true);

  addTo(draft, ada, 2);
  await expect(lose()).rejects.toThrow();
  draft.removeCard(draft.cards.at(-1)!);
  draft.edit({ formation: '352' });
  draft.receive(testSquad([...saved.cards, boughtCard(ada, 'pos2')], { formation: '442' }));
  expect(slots(draft)).toEqual(['bo pos1', 'cy pos0']);
});

test('a squad that this device saved earlier counts as a change when another device restores it', async () => {
  const mine = testSquad([boughtCard(ada, 'pos0'), boughtCard(bo, 'pos1')]);
  const draft = openedDraft(testSquad([boughtCard(ada, 'pos0')]));
  addTo(draft, bo, 1);
  await draft.store(async () => mine);
  draft.receive(testSquad([boughtCard(ada, 'pos0')]));
  addTo(draft, cy, 2);
  draft.receive(mine);
  expect(slots(draft)).toEqual(['cy pos2', 'ada pos0', 'bo pos1']);
});

test('a card sold with a boost and added again is the old card, and the boost is not spent later', () => {
  const draft = openedDraft(testSquad([boughtCard(ada, 'pos0')]));
  draft.removeCard(draft.cards[0]!, { boosted: true });
  expect([draft.boostsLeft, draft.coinTotals(fees).coins]).toEqual([1, 6800]);
  addTo(draft, ada, 11);
  expect([draft.boostsLeft, draft.cards[0]!.purchasePrice, draft.coinTotals(fees).transactions]).toEqual([
    2, 600, 0,
  ]);
  draft.removeCard(draft.cards[0]!);
  expect([draft.boostsLeft, draft.coinTotals(fees).coins]).toEqual([2, 5990]);
});

test('a boost that another device has used up is not spent again: the card is sold without one', () => {
  const draft = openedDraft(testSquad([boughtCard(ada, 'pos0'), boughtCard(bo, 'pos1')]));
  for (const card of draft.cards) draft.removeCard(card, { boosted: true });
  draft.receive({ ...draft.squad, boostsLeft: 1 } as typeof draft.squad);
  expect([draft.boostIds, draft.boostsLeft]).toEqual([['ada'], 0]);
});

test('a save clears the edits, unless it fails or they were made while it ran', async () => {
  const draft = new SquadDraft({ placeholder, viewOnly: true });
  const stored = testSquad([boughtCard(ada, 'pos0')]);
  addTo(draft, ada, 0);
  await expect(draft.store(() => Promise.reject(new Error('offline')))).rejects.toThrow('offline');
  expect([draft.mode, slots(draft)]).toEqual([SquadViewType.New, ['ada pos0']]);

  const saving = draft.store(async () => stored);
  addTo(draft, bo, 1);
  await saving;
  expect([draft.mode, draft.squadSaved, slots(draft)]).toEqual([
    SquadViewType.Edit,
    false,
    ['ada pos0', 'bo pos1'],
  ]);

  await draft.store(async () => stored);
  expect([draft.squadSaved, slots(draft)]).toEqual([true, ['ada pos0']]);
});

test('work that is started twice at once runs once', async () => {
  const draft = openedDraft(testSquad([]));
  const work = vi.fn(async () => {});
  await Promise.all([draft.runExclusive(work), draft.runExclusive(work)]);
  expect(work).toHaveBeenCalledOnce();
  await draft.runExclusive(work);
  expect(work).toHaveBeenCalledTimes(2);
});

test('changes made after a save was sent are not part of it, and can be discarded without losing it', async () => {
  const draft = openedDraft(testSquad([]));
  addTo(draft, ada, 0);
  const response = Promise.withResolvers<never>();
  const saving = draft.runExclusive(async () => {
    expect(draft.savesAllEdits).toBe(true);
    await draft.store(() => response.promise);
  });
  expect(draft.savesAllEdits).toBe(true);
  addTo(draft, bo, 1);
  expect(draft.savesAllEdits).toBe(false);
  draft.discard();
  response.reject(new Error('No connection'));
  await expect(saving).rejects.toThrow();
  expect(slots(draft)).toEqual(['ada pos0']);
  expect(draft.savesAllEdits).toBe(false);
});
