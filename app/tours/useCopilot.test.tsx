// @vitest-environment happy-dom
import { expect, test } from 'vitest';

import { flashBar } from '../core/errors/flashBar';
import { wait } from '../core/timers';
import { ButtonStep, Step, TourTargetsContext } from '../ui/Step';
import { draw } from '../ui/testDrawing';
import { TourStoreContext } from './TourProvider';
import { FeedCopilotScreen } from './tours';
import { TOUR_DELAY, TourStore } from './TourStore';
import { useAutoStartCopilot } from './useCopilot';

/**
 * The same instance that the app's code would get, not a copy for this test.
 */
const tour = FeedCopilotScreen.getInstance();

/**
 * Mounts one of the tour's six steps, so `FeedSelector` is the step to expect.
 */
function Feed() {
  useAutoStartCopilot(tour);
  return (
    <Step context={tour.getContext('FeedSelector')}>
      <ButtonStep>For You</ButtonStep>
    </Step>
  );
}

test('a tour starts after the current message has closed', async () => {
  const store = new TourStore();
  // An endless duration, so only the `hide` call below can close the message.
  const message = { message: 'Verification email has been sent', duration: Infinity };
  flashBar.show(message);
  draw(
    <TourStoreContext value={store}>
      <TourTargetsContext value={store}>
        <Feed />
      </TourTargetsContext>
    </TourStoreContext>,
  );
  // Twice the delay: a tour that ignored the message would be visible by now.
  await wait(2 * TOUR_DELAY);
  expect(store.shown).toBeUndefined();

  flashBar.hide(message);
  // Polls, because the tour does not start at once when the message closes.
  await expect.poll(() => store.shown?.target.context.stepKey).toBe('FeedSelector');
});
