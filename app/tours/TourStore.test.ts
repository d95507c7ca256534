// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test } from 'vitest';

import { getArray } from '../core/storage';
import type { CopilotScreen } from './CopilotScreen';
import * as tours from './tours';
import { TourStore } from './TourStore';

const feed = tours.FeedCopilotScreen.getInstance();
const editor = tours.EditorCopilotScreen.getInstance();
const textLayer = tours.EditorTextCopilotScreen.getInstance();
const playerLayer = tours.EditorPlayerCopilotScreen.getInstance();
const squad = tours.SquadDetailsCopilotScreen.getInstance();
const fantasySquad = tours.FantasySquadDetailsCopilotScreen.getInstance();

let store: TourStore;
beforeEach(() => void (store = new TourStore()));
afterEach(() => {
  localStorage.clear();
  for (const tour of Object.values(tours)) tour.getInstance().cleanVisitedSteps();
});

/** Mounts the controls of some steps on a screen, and answers a way to remove them. */
function mount<Key extends string>(
  tour: CopilotScreen<Key>,
  keys: NoInfer<Key>[],
  screen = { focused: true },
) {
  const ends = keys.map((key) =>
    store.register({
      context: tour.getContext(key)!,
      anchor: { current: null },
      isOnFocusedScreen: () => screen.focused,
    }),
  );
  return () => ends.forEach((end) => end());
}

const start = (tour: CopilotScreen) => store.start(store.startingPoint(tour));

function shown(): string | undefined {
  if (!store.shown) return undefined;
  const { target, stepNumber, totalSteps } = store.shown;
  return `${target.context.stepKey} ${stepNumber + 1}/${totalSteps}`;
}

function walk(tour: CopilotScreen) {
  start(tour);
  const steps = [shown()];
  while (store.shown?.nextStep) {
    store.move('nextStep');
    steps.push(shown());
  }
  store.finish();
  return steps;
}

test('a tour waits for its first unseen step, and counts only its own controls on the focused screen', () => {
  mount(feed, ['ChatButton']);
  mount(feed, ['FeedSelector', 'ActivityButton'], { focused: false });
  mount(editor, ['SaveButton']);
  expect(store.startingPoint(feed)).toBeUndefined();

  mount(feed, ['FeedSelector']);
  expect(walk(feed)).toEqual(['FeedSelector 1/2', 'ChatButton 2/2']);
  expect(getArray('_COPILOT_SCREEN149feed', [])).toEqual(['FeedSelector', 'ChatButton']);
});

test('Skip stores nothing behind its step, not even what was visited', () => {
  const keys = feed.steps.map(({ key }) => key);
  mount(feed, keys);
  start(feed);
  for (const direction of ['nextStep', 'nextStep', 'previousStep'] as const) store.move(direction);
  store.finish();
  expect(store.startingPoint(feed)).toBeUndefined();

  mount(feed, keys);
  start(feed);
  expect(shown()).toBe('ChatButton 1/4');
});

test('a shared step seen in one tour is seen in all', () => {
  mount(editor, ['LayersButton', 'ApplyButton']);
  mount(textLayer, ['DeleteLayerButton', 'CopyLayerButton', 'ScaleLayer', 'TextComponent']);
  mount(playerLayer, ['PlayerComponent']);
  expect(walk(textLayer)).toEqual(['LayersButton 1/2', 'ApplyButton 2/2']);
  expect(getArray('SHARED_COPILOT_SCREENS_KEY45', [])).toEqual(['LayersButton', 'ApplyButton']);
  expect(walk(textLayer)[0]).toBe('DeleteLayerButton 1/4');
  expect(walk(playerLayer)).toEqual(['PlayerComponent 1/1']);
});

test('of two tours that get ready at once, the second waits for the end of the first', () => {
  mount(feed, ['FeedSelector']);
  mount(squad, ['SquadFormationSelector']);
  const second = store.startingPoint(squad);
  start(feed);
  store.start(second);
  expect([shown(), store.startingPoint(squad)]).toEqual(['FeedSelector 1/1', undefined]);
  store.dismiss();
  expect(walk(squad)).toEqual(['SquadFormationSelector 1/1']);
});

test("a fantasy squad's run stores the steps of both squad tours in their one record", () => {
  mount(fantasySquad, ['SquadFormationSelector']);
  mount(squad, ['FantasySquadInfoTab', 'PacksButton']);
  expect(walk(fantasySquad)).toEqual([
    'SquadFormationSelector 1/3',
    'FantasySquadInfoTab 2/3',
    'PacksButton 3/3',
  ]);
  mount(squad, ['SquadFormationSelector', 'SquadInfoTab']);
  expect(walk(squad)).toEqual(['SquadInfoTab 1/1']);
});

test('a run outlasts a control that is mounted anew, but ends with its control or its screen', async () => {
  const screen = { focused: true };
  mount(feed, ['FeedSelector'], screen);
  let remove = mount(feed, ['ActivityButton']);
  start(feed);
  store.move('nextStep');
  remove();
  remove = mount(feed, ['ActivityButton']);
  await Promise.resolve();
  start(feed);
  expect(shown()).toBe('ActivityButton 2/2');

  remove();
  await Promise.resolve();
  expect(shown()).toBeUndefined();

  start(feed);
  expect(shown()).toBe('FeedSelector 1/1');
  screen.focused = false;
  store.update();
  expect(shown()).toBeUndefined();
});
