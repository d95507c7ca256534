// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { getArray } from '../core/storage';
import { uiPriority } from '../platform/dialogs/uiPriority';
import type { CopilotScreen } from './CopilotScreen';
import * as tours from './tours';
import { TOUR_DELAY, TourStore } from './TourStore';

const feed = tours.FeedCopilotScreen.getInstance();
const editor = tours.EditorCopilotScreen.getInstance();
const textLayer = tours.EditorTextCopilotScreen.getInstance();
const playerLayer = tours.EditorPlayerCopilotScreen.getInstance();
const squad = tours.SquadDetailsCopilotScreen.getInstance();
const fantasySquad = tours.FantasySquadDetailsCopilotScreen.getInstance();

let store: TourStore;
beforeEach(() => {
  vi.useFakeTimers();
  store = new TourStore();
});
afterEach(() => {
  vi.useRealTimers();
  localStorage.clear();
  for (const tour of Object.values(tours)) tour.getInstance().cleanVisitedSteps();
});

/** Mounts the controls of some steps on a screen, and returns a function to remove them. */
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

const settle = () => vi.advanceTimersByTimeAsync(TOUR_DELAY);

/** Opens a screen with these tours and waits for `TOUR_DELAY`. Returns a function to leave the screen. */
async function open(...shownTours: CopilotScreen[]) {
  const ends = shownTours.map((tour) => store.offer({ tour }));
  await settle();
  return () => ends.forEach((end) => end());
}

function shown(): string | undefined {
  if (!store.shown) return undefined;
  const { target, stepNumber, totalSteps } = store.shown;
  return `${target.context.stepKey} ${stepNumber + 1}/${totalSteps}`;
}

/** Goes through the current run, and returns the steps that it showed. */
function walk() {
  const steps = [shown()];
  while (store.shown && store.shown.stepNumber + 1 < store.shown.totalSteps) {
    store.move(1);
    steps.push(shown());
  }
  store.finish();
  return steps;
}

test('a tour waits for its first unseen step, and counts only its own controls on the focused screen', async () => {
  mount(feed, ['ChatButton']);
  mount(feed, ['FeedSelector', 'ActivityButton'], { focused: false });
  mount(editor, ['SaveButton']);
  await open(feed);
  expect(shown()).toBeUndefined();

  mount(feed, ['FeedSelector']);
  await settle();
  expect(walk()).toEqual(['FeedSelector 1/2', 'ChatButton 2/2']);
  expect(getArray('_COPILOT_SCREEN149feed', [])).toEqual(['FeedSelector', 'ChatButton']);
});

test('Skip stores no steps after the current one, not even visited ones', async () => {
  const keys = feed.steps.map(({ key }) => key);
  mount(feed, keys);
  await open(feed);
  for (const by of [1, 1, -1] as const) store.move(by);
  store.finish();
  await settle();
  expect(shown()).toBeUndefined();

  mount(feed, keys);
  await settle();
  expect(shown()).toBe('ChatButton 1/4');
});

test('tours that are ready together are one run, which shows their shared steps once and for all', async () => {
  mount(editor, ['LayersButton', 'ApplyButton']);
  mount(textLayer, ['DeleteLayerButton', 'TextComponent']);
  localStorage['sync:_COPILOT_SCREEN149editor'] = JSON.stringify(
    editor.steps.slice(0, 5).map(({ key }) => key),
  );
  await open(textLayer, editor);
  expect(walk()).toEqual([
    'LayersButton 1/4',
    'ApplyButton 2/4',
    'DeleteLayerButton 3/4',
    'TextComponent 4/4',
  ]);
  expect(getArray('SHARED_COPILOT_SCREENS_KEY45', [])).toEqual([
    'LayersButton',
    'ApplyButton',
    'DeleteLayerButton',
  ]);

  mount(playerLayer, ['CopyLayerButton', 'PlayerComponent']);
  await open(playerLayer);
  expect(walk()).toEqual(['CopyLayerButton 1/2', 'PlayerComponent 2/2']);
});

test("a fantasy squad's run stores the steps of both squad tours in their one record", async () => {
  mount(fantasySquad, ['SquadFormationSelector']);
  mount(squad, ['FantasySquadInfoTab', 'PacksButton']);
  const leave = await open(fantasySquad);
  expect(walk()).toEqual(['SquadFormationSelector 1/3', 'FantasySquadInfoTab 2/3', 'PacksButton 3/3']);
  leave();
  mount(squad, ['SquadFormationSelector', 'SquadInfoTab']);
  await open(squad);
  expect(walk()).toEqual(['SquadInfoTab 1/1']);
});

test('a run continues when a control is mounted again or removed, and ends with its screen', async () => {
  const screen = { focused: true };
  mount(feed, ['FeedSelector', 'ChatButton'], screen);
  let remove = mount(feed, ['ActivityButton']);
  const leave = await open(feed);
  store.move(1);
  remove();
  remove = mount(feed, ['ActivityButton']);
  await settle();
  expect(shown()).toBe('ActivityButton 2/3');
  remove();
  await settle();
  expect(shown()).toBe('ChatButton 2/2');

  screen.focused = false;
  leave();
  await settle();
  expect(shown()).toBeUndefined();
});

test('a run is hidden during a dialog, and then goes on', async () => {
  mount(feed, ['FeedSelector', 'ChatButton']);
  const closeFirst = uiPriority.claim('dialog');
  await open(feed);
  expect(shown()).toBeUndefined();
  closeFirst();
  await settle();
  store.move(1);
  const closeSecond = uiPriority.claim('dialog');
  expect(shown()).toBeUndefined();
  closeSecond();
  expect(shown()).toBe('ChatButton 2/2');
});

test("a dismissed run doesn't return while its screen is mounted", async () => {
  mount(feed, ['FeedSelector']);
  const offer = { tour: feed };
  const leave = store.offer(offer);
  await settle();
  store.dismiss();
  leave();
  store.offer(offer);
  await settle();
  expect(shown()).toBeUndefined();
  await open(feed);
  expect(shown()).toBe('FeedSelector 1/1');
});
