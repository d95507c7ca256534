import { getArray, setArray } from '../core/storage';
import { smoothTimer } from '../core/timers';
import { Listeners, type Unsubscribe } from '../platform/Listeners';
import type { Scroller } from '../platform/scrolling/scrollIntoView';
import type { TourTarget } from '../ui/Step';
import { type CopilotContext, type CopilotScreen, SHARED_COPILOT_SCREENS_KEY } from './CopilotScreen';

/** Lets a screen settle before its tour begins, and the overlay close before a page opens. */
export const TOUR_DELAY = 300;

/** The step on show, with all that the overlay draws of it. */
export interface ShownStep extends ReturnType<CopilotScreen['placeOf']> {
  target: TourTarget;
  scrollView: Scroller | undefined;
}

interface RunOptions {
  scrollView?: Scroller;
  /** The user has left the run without Skip or Finish. */
  onDismiss?(): void;
}

const nameOf = ({ screen, step }: CopilotContext) => screen.registrationName(step);
const readRecord = (key: string) => getArray<string>(key, []);
const appendToRecord = (key: string, stepKeys: string[]) => setArray(key, [...readRecord(key), ...stepKeys]);
const seenIn = (tour: CopilotScreen) => [tour.storageKey(), SHARED_COPILOT_SCREENS_KEY].flatMap(readRecord);

/** Knows the controls that tours can point at, and steers the one run that is on show. */
export class TourStore {
  shown: ShownStep | undefined;

  private readonly changes = new Listeners<void>();
  private readonly targets = new Set<TourTarget>();
  /** Outlives a stop, so that a run can go on after a tutorial page. */
  private currentName: string | undefined;
  private options: RunOptions = {};
  private running = false;

  readonly subscribe = (listener: () => void): Unsubscribe => this.changes.add(listener);

  register(target: TourTarget): Unsubscribe {
    this.targets.add(target);
    this.update();
    return () => {
      this.targets.delete(target);
      // A control that is only mounted anew is back by then, and its run goes on.
      queueMicrotask(() => this.update());
    };
  }

  /**
   * The name of the target at which a tour would start. A tour waits for its first unseen step, and for the end
   * of another tour: a new layer in the editor makes two ready at once.
   */
  startingPoint(tour: CopilotScreen): string | undefined {
    if (this.shown && this.shown.target.context.screen.key !== tour.key) return undefined;
    const seen = seenIn(tour);
    const first = tour.steps.find(({ key }) => !seen.includes(key));
    const name = first && tour.registrationName(first);
    return this.find(name) ? name : undefined;
  }

  start(name: string | undefined, options: RunOptions = {}): void {
    // The run on show is neither replaced nor thrown back to its beginning.
    if (this.shown || !this.find(name)) return;
    this.options = options;
    this.show(name);
  }

  resume(): void {
    this.show(this.currentName);
  }

  move(direction: 'previousStep' | 'nextStep'): void {
    const step = this.shown?.[direction];
    if (!this.shown || !step) return;
    const { screen, stepKey } = this.shown.target.context;
    screen.addVisitedStep(stepKey);
    this.show(screen.registrationName(step));
  }

  /** Skip and Finish: the steps visited up to this one are seen for good. */
  finish(): void {
    if (!this.shown) return;
    const { screen, stepKey } = this.shown.target.context;
    screen.addVisitedStep(stepKey);
    appendToRecord(screen.storageKey(), screen.previousSteps(stepKey));
    appendToRecord(SHARED_COPILOT_SCREENS_KEY, screen.previousSharedSteps(stepKey));
    screen.cleanVisitedSteps();

    // The rest waits until its controls are mounted anew, or the tour would start again at once.
    const names = screen.steps.map((step) => screen.registrationName(step));
    for (const target of this.targetsAtHand()) {
      if (names.includes(nameOf(target.context))) this.targets.delete(target);
    }
    this.stop();
  }

  /** A tap outside, or the back button: nothing is stored. */
  dismiss(): void {
    this.options.onDismiss?.();
    this.stop();
  }

  learnMore(): void {
    if (!this.shown) return;
    const { screen, step } = this.shown.target.context;
    this.stop();
    smoothTimer(() => step.tutorial && screen.showTutorial(step.tutorial), TOUR_DELAY);
  }

  /** Works out what is on show. A run ends when its control is gone, or its screen is no longer in front. */
  update(): void {
    const target = this.running ? this.find(this.currentName) : undefined;
    this.shown = target && { target, scrollView: this.options.scrollView, ...this.placeOf(target.context) };
    this.running = target !== undefined;
    this.changes.emit();
  }

  /** Screens under the focused one stay mounted, and their controls must not light up. */
  private targetsAtHand(): TourTarget[] {
    return [...this.targets].filter((target) => target.isOnFocusedScreen());
  }

  private find(name: string | undefined): TourTarget | undefined {
    return name === undefined
      ? undefined
      : this.targetsAtHand().find(({ context }) => nameOf(context) === name);
  }

  private show(name: string | undefined): void {
    this.currentName = name;
    this.running = true;
    this.update();
  }

  private stop(): void {
    this.running = false;
    this.update();
  }

  private placeOf({ screen, stepKey }: CopilotContext) {
    const registered = this.targetsAtHand().map(({ context }) => nameOf(context));
    return screen.placeOf(stepKey, { seen: seenIn(screen), registered });
  }
}
