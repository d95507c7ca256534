// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';

import { quickStorage } from '../../platform/storage/quickStorage';
import { draw } from '../../ui/testDrawing';
import { SquadDraft } from './SquadDraft';
import { addTo, boughtCard, openedDraft, testPlayer, testSquad } from './testSquads';
import { restoreUnsavedSquad, useKeptInBackground } from './unsavedSquad';

const { auth } = vi.hoisted(() => ({ auth: { safeUid: '', registrationCompleted: true } }));
vi.mock('../../core/rootStore', () => ({ rootStore: { auth } }));

function turnApp(state: DocumentVisibilityState) {
  vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
  document.dispatchEvent(new Event('visibilitychange'));
}

function open({ id, platform = 'pc' }: { id?: string; platform?: string } = {}) {
  const draft = new SquadDraft({ id, placeholder: testSquad([], { id: 'none', platform }), viewOnly: false });
  restoreUnsavedSquad(draft);
  return draft;
}

const playersOf = (draft: SquadDraft) => draft.cards.map(({ player }) => player.id);
const [bo, cy, di] = [testPlayer('bo'), testPlayer('cy'), testPlayer('di')];

/** On screens that lie over each other. */
function show(...drafts: SquadDraft[]) {
  const Screen = ({ draft }: { draft: SquadDraft }) => {
    useKeptInBackground(draft);
    return null;
  };
  return draw(
    <>
      {drafts.map((draft, index) => (
        <Screen key={index} draft={draft} />
      ))}
    </>,
  );
}

beforeEach(() => {
  auth.safeUid = 'ada';
  const created = open();
  const stored = openedDraft(testSquad([boughtCard(bo, 'pos0')]));
  show(created, stored, openedDraft(testSquad([], { id: 'unchanged' })));
  created.switchChemistryModel();
  addTo(created, bo, 3);
  created.edit({ formation: '442' });
  addTo(stored, cy, 1);
  turnApp('hidden');
});

test('a new squad goes on where the system has ended the app, once, for the same user and market', () => {
  expect(playersOf(open({ platform: 'ps' }))).toEqual([]);
  auth.safeUid = 'cy';
  expect(playersOf(open())).toEqual([]);
  auth.safeUid = 'ada';
  const draft = open();
  expect(playersOf(draft)).toEqual(['bo']);
  expect(draft.context).toMatchObject({ formation: { name: '442' }, newChemistry: false });
  expect(draft.asksBeforeLeaving).toBe(true);
  expect(playersOf(open())).toEqual([]);
});

test('so does a stored one, over what another device has made of it meanwhile', () => {
  const draft = open({ id: 'squad' });
  expect([playersOf(draft), draft.asksBeforeLeaving]).toEqual([['bo', 'cy'], true]);
  draft.receive(testSquad([boughtCard(di, 'pos1')]));
  expect(playersOf(draft)).toEqual(['cy', 'di']);
  expect(open({ id: 'squad' }).asksBeforeLeaving).toBe(false);
});

test('an app that comes back has the squads on its screens, and keeps no others', () => {
  turnApp('visible');
  expect([open(), open({ id: 'squad' })].flatMap(playersOf)).toEqual([]);
});

test.each([
  ['is led to sign up finds his squad again under any account', { registrationCompleted: false }, ['cy']],
  ['gives it up finds it no more', {}, []],
  ['makes way for another user leaves him no squad', { safeUid: 'bea', registrationCompleted: false }, []],
])('a guest who %s', (_, change, players) => {
  const draft = open({ platform: 'xbox' });
  const { unmount } = show(draft);
  addTo(draft, cy, 2);
  Object.assign(auth, change);
  unmount();
  Object.assign(auth, { safeUid: 'bea', registrationCompleted: true });
  expect(playersOf(open({ platform: 'xbox' }))).toEqual(players);
});

test('a damaged squad is as good as none', () => {
  quickStorage.set('unsavedSquads', [{ key: 7 }]);
  expect(playersOf(open())).toEqual([]);
});
