import { getArray, setArray } from '../core/storage';
import { smoothTimer } from '../core/timers';
import { uiPriority } from '../platform/dialogs/uiPriority';
import { Listeners, type Unsubscribe } from '../platform/Listeners';
import type { Scroller } from '../platform/scrolling/scrollIntoView';
import type { TourTarget } from '../ui/Step';
import { type CopilotScreen, type CopilotStep, SHARED_COPILOT_SCREENS_KEY } from './CopilotScreen';

/** Lets a screen settle before its tour begins, and the overlay close before a page opens. */
export const TOUR_DELAY = 300;

/** A tour that the screen in front would like to show, for as long as that screen is mounted. */
export interface TourOffer {
  tour: CopilotScreen;
  scrollView?: Scroller;
  /** Where the user has waved a run away. It stays away. */
  dismissedAt?: string;
  /** Where the user has left a run for a tutorial page. It goes on from there. */
  leftAt?: string;
}

/** The step on show, with all that the overlay draws of it. */
export interface ShownStep {
  target: TourTarget;
  scrollView: Scroller | undefined;
  /** Counts from 0. */
  stepNumber: number;
  totalSteps: number;
}

interface RunStep {
  offer: TourOffer;
  step: CopilotStep;
  target: TourTarget;
}

interface Run {
  offers: TourOffer[];
  steps: RunStep[];
  stepNumber: number;
}

const nameOf = ({ context: { screen, step } }: TourTarget) => screen.registrationName(step);
const readRecord = (key: string) => getArray<string>(key, []);
const appendToRecord = (key: string, stepKeys: string[]) => setArray(key, [...readRecord(key), ...stepKeys]);
const seenIn = (tour: CopilotScreen) => [tour.storageKey(), SHARED_COPILOT_SCREENS_KEY].flatMap(readRecord);

/**
 * Knows the controls that tours can point at, and steers the run on show. That leads through all tours that are
 * ready: a new layer in the editor brings several at once.
 */
export class TourStore {
  shown: ShownStep | undefined;

  private readonly changes = new Listeners<void>();
  private readonly targets = new Set<TourTarget>();
  private readonly offers = new Set<TourOffer>();
  private run: Run | undefined;
  private startTimer: ReturnType<typeof setTimeout> | undefined;

  constructor() {
    uiPriority.subscribe(() => this.update());
  }

  readonly subscribe = (listener: () => void): Unsubscribe => this.changes.add(listener);

  register = (target: TourTarget): Unsubscribe => this.add(this.targets, target);

  /** The tour begins once the control of its first unseen step is there, and nothing is in its way. */
  offer = (offer: TourOffer): Unsubscribe => this.add(this.offers, offer);

  move(by: 1 | -1): void {
    if (!this.run?.steps[this.run.stepNumber + by]) return;
    this.visit(this.run);
    this.run.stepNumber += by;
    this.update();
  }

  /** Skip and Finish: the steps visited up to this one are seen for good. */
  finish(): void {
    if (!this.run) return;
    const { order } = this.visit(this.run);
    const tours = this.run.offers.map(({ tour }) => tour);
    const shared = new Set(tours.flatMap((tour) => tour.previousSharedSteps(order)));
    appendToRecord(SHARED_COPILOT_SCREENS_KEY, [...shared]);
    for (const tour of tours) appendToRecord(tour.storageKey(), tour.previousSteps(order));
    for (const tour of tours) tour.cleanVisitedSteps();

    // The rest waits until its controls are mounted anew, or the tours would start again at once.
    const names = tours.flatMap((tour) => tour.steps.map((step) => tour.registrationName(step)));
    for (const target of this.targetsAtHand())
      if (names.includes(nameOf(target))) this.targets.delete(target);
    this.stop();
  }

  /** A tap outside, or the back button: nothing is stored. */
  dismiss(): void {
    for (const offer of this.run?.offers ?? []) offer.dismissedAt = this.firstOf(offer.tour);
    this.stop();
  }

  learnMore(): void {
    if (!this.run) return;
    const { offer, step, target } = this.run.steps[this.run.stepNumber]!;
    for (const left of this.run.offers) {
      left.leftAt = nameOf(target);
      // Its screen makes it again when the user comes back.
      this.offers.delete(left);
    }
    this.stop();
    smoothTimer(() => step.tutorial && offer.tour.showTutorial(step.tutorial), TOUR_DELAY);
  }

  private add<Item>(items: Set<Item>, item: Item): Unsubscribe {
    items.add(item);
    this.update();
    return () => {
      items.delete(item);
      // What is only mounted anew is back by then, and its run goes on.
      queueMicrotask(() => this.update());
    };
  }

  private visit({ steps, stepNumber }: Run): CopilotStep {
    const { offer, step } = steps[stepNumber]!;
    offer.tour.addVisitedStep(step.key);
    return step;
  }

  private start(): void {
    this.startTimer = undefined;
    const offers = this.readyOffers();
    const steps = this.stepsOf(offers);
    if (this.run || steps.length === 0 || !uiPriority.isFree('tip')) return;
    const leftAt = steps.findIndex(({ offer, target }) => offer.leftAt === nameOf(target));
    for (const offer of offers) offer.leftAt = undefined;
    this.run = { offers, steps, stepNumber: Math.max(0, leftAt) };
    this.update();
  }

  private stop(): void {
    this.run = undefined;
    this.update();
  }

  /** Works out after any change what is on show. A run ends when its screen is no longer in front. */
  private update(): void {
    const isFree = uiPriority.isFree('tip');
    const ready = this.readyOffers();
    this.run &&= this.renew(this.run, ready);
    if (isFree && !this.run && ready.length > 0) {
      this.startTimer ??= smoothTimer(() => this.start(), TOUR_DELAY);
    } else {
      clearTimeout(this.startTimer);
      this.startTimer = undefined;
    }
    this.shown = isFree && this.run ? this.describe(this.run) : undefined;
    this.changes.emit();
  }

  /** What gets ready during a run lengthens it. */
  private renew(run: Run, ready: TourOffer[]): Run | undefined {
    const offers = [...this.offers].filter((offer) => run.offers.includes(offer) || ready.includes(offer));
    const steps = this.stepsOf(offers);
    if (steps.length === 0) return undefined;
    const name = nameOf(run.steps[run.stepNumber]!.target);
    const place = steps.findIndex(({ target }) => nameOf(target) === name);
    // When its control is gone, the next has taken its place.
    return { offers, steps, stepNumber: place < 0 ? Math.min(run.stepNumber, steps.length - 1) : place };
  }

  private describe({ steps, stepNumber }: Run): ShownStep {
    const { target, offer } = steps[stepNumber]!;
    return { target, scrollView: offer.scrollView, stepNumber, totalSteps: steps.length };
  }

  /** Screens under the focused one stay mounted, and their controls must not light up. */
  private targetsAtHand(): TourTarget[] {
    return [...this.targets].filter((target) => target.isOnFocusedScreen());
  }

  private firstOf(tour: CopilotScreen): string | undefined {
    const seen = seenIn(tour);
    const first = tour.steps.find(({ key }) => !seen.includes(key));
    return first && tour.registrationName(first);
  }

  private readyOffers(): TourOffer[] {
    const names = this.targetsAtHand().map(nameOf);
    return [...this.offers].filter((offer) => {
      const first = this.firstOf(offer.tour);
      return first !== undefined && first !== offer.dismissedAt && names.includes(first);
    });
  }

  /** The steps of a run: those that are unseen and have a control. Tours share some of them. */
  private stepsOf(offers: TourOffer[]): RunStep[] {
    const targets = this.targetsAtHand();
    const steps = offers.flatMap((offer) => {
      const seen = seenIn(offer.tour);
      return offer.tour.steps.flatMap((step) => {
        const name = offer.tour.registrationName(step);
        const target = seen.includes(step.key) ? undefined : targets.find((each) => nameOf(each) === name);
        return target ? [{ offer, step, target }] : [];
      });
    });
    steps.sort((a, b) => a.step.order - b.step.order);
    return steps.filter(({ target }, place) => steps.findIndex((each) => each.target === target) === place);
  }
}
