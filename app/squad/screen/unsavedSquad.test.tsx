// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';

import { quickStorage } from '../../platform/storage/quickStorage';
import { draw } from '../../ui/testDrawing';
import { SquadDraft } from './SquadDraft';
import { addTo, testPlayer, testSquad } from './testSquads';
import { restoreUnsavedSquad, useKeptInBackground } from './unsavedSquad';

const { auth } = vi.hoisted(() => ({ auth: { safeUid: '' } }));
vi.mock('../../core/rootStore', () => ({ rootStore: { auth } }));

function turnApp(state: DocumentVisibilityState) {
  vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
  document.dispatchEvent(new Event('visibilitychange'));
}

function openNewSquad(platform = 'pc') {
  const draft = new SquadDraft({ placeholder: testSquad([], { id: 'none', platform }), viewOnly: false });
  restoreUnsavedSquad(draft);
  return draft;
}

const playersOf = (draft: SquadDraft) => draft.cards.map(({ player }) => player.id);

beforeEach(() => {
  auth.safeUid = 'ada';
  const draft = openNewSquad();
  const Screen = () => {
    useKeptInBackground(draft);
    return null;
  };
  draw(<Screen />);
  draft.switchChemistryModel();
  addTo(draft, testPlayer('bo'), 3);
  draft.edit({ formation: '442' });
  turnApp('hidden');
});

test('a new squad goes on where the system has ended the app, once, for the same user and market', () => {
  expect(playersOf(openNewSquad('ps'))).toEqual([]);
  auth.safeUid = 'cy';
  expect(playersOf(openNewSquad())).toEqual([]);
  auth.safeUid = 'ada';
  const draft = openNewSquad();
  expect(playersOf(draft)).toEqual(['bo']);
  expect(draft.context).toMatchObject({ formation: { name: '442' }, newChemistry: false });
  expect(draft.asksBeforeLeaving).toBe(true);
  expect(playersOf(openNewSquad())).toEqual([]);
});

test('an app that comes back has the squad on its screen, and keeps no other', () => {
  turnApp('visible');
  expect(playersOf(openNewSquad())).toEqual([]);
});

test('a damaged squad is as good as none', () => {
  quickStorage.set('unsavedSquad', { owner: 'ada' });
  expect(playersOf(openNewSquad())).toEqual([]);
});
