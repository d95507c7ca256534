import { getArray, setArray } from '../core/storage';
import { smoothTimer } from '../core/timers';
import { uiPriority } from '../platform/dialogs/uiPriority';
import { Listeners, type Unsubscribe } from '../platform/Listeners';
import type { Scroller } from '../platform/scrolling/scrollIntoView';
import type { TourTarget } from '../ui/Step';
import { type CopilotScreen, type CopilotStep, SHARED_COPILOT_SCREENS_KEY } from './CopilotScreen';

/** The delay in ms before a tour begins on a new screen, and before a page opens after the overlay. */
export const TOUR_DELAY = 300;

/** A tour that a mounted screen offers to show. */
export interface TourOffer {
  tour: CopilotScreen;
  scrollView?: Scroller;
  /** The first unseen step when the user dismissed the tour. It doesn't start again from there. */
  dismissedAt?: string;
  /** The step at which the user opened a tutorial page. The tour continues from there. */
  leftAt?: string;
}

/** The current step, with everything that the overlay needs to show it. */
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
 * Holds the controls that tours can point at, and controls the current run. A run shows the steps of all
 * tours that are ready: a new layer in the editor offers several at once.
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

  /** The tour begins when the control of its first unseen step is mounted and the UI is free. */
  offer = (offer: TourOffer): Unsubscribe => this.add(this.offers, offer);

  move(by: 1 | -1): void {
    if (!this.run?.steps[this.run.stepNumber + by]) return;
    this.visit(this.run);
    this.run.stepNumber += by;
    this.update();
  }

  /** For Skip and Finish: stores the visited steps up to this one as seen. */
  finish(): void {
    if (!this.run) return;
    const { order } = this.visit(this.run);
    const tours = this.run.offers.map(({ tour }) => tour);
    const shared = new Set(tours.flatMap((tour) => tour.previousSharedSteps(order)));
    appendToRecord(SHARED_COPILOT_SCREENS_KEY, [...shared]);
    for (const tour of tours) appendToRecord(tour.storageKey(), tour.previousSteps(order));
    for (const tour of tours) tour.cleanVisitedSteps();

    // The other steps wait until their controls are mounted again, or the tours would restart at once.
    const names = tours.flatMap((tour) => tour.steps.map((step) => tour.registrationName(step)));
    for (const target of this.focusedTargets())
      if (names.includes(nameOf(target))) this.targets.delete(target);
    this.stop();
  }

  /** For a tap outside and the back button. Stores nothing. */
  dismiss(): void {
    for (const offer of this.run?.offers ?? []) offer.dismissedAt = this.firstOf(offer.tour);
    this.stop();
  }

  learnMore(): void {
    if (!this.run) return;
    const { offer, step, target } = this.run.steps[this.run.stepNumber]!;
    for (const runOffer of this.run.offers) {
      runOffer.leftAt = nameOf(target);
      // Its screen offers it again when the user comes back.
      this.offers.delete(runOffer);
    }
    this.stop();
    smoothTimer(() => step.tutorial && offer.tour.showTutorial(step.tutorial), TOUR_DELAY);
  }

  private add<Item>(items: Set<Item>, item: Item): Unsubscribe {
    items.add(item);
    this.update();
    return () => {
      items.delete(item);
      // Delayed, so that the run goes on if the item is removed and added again in the same render.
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

  /** Updates the run and the current step after any change. A run ends when its screen loses the focus. */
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

  /** Adds tours that have become ready to the run, and removes steps without a control. */
  private renew(run: Run, ready: TourOffer[]): Run | undefined {
    const offers = [...this.offers].filter((offer) => run.offers.includes(offer) || ready.includes(offer));
    const steps = this.stepsOf(offers);
    if (steps.length === 0) return undefined;
    const name = nameOf(run.steps[run.stepNumber]!.target);
    const place = steps.findIndex(({ target }) => nameOf(target) === name);
    // If the control of the current step is gone, the next step has its index.
    return { offers, steps, stepNumber: place < 0 ? Math.min(run.stepNumber, steps.length - 1) : place };
  }

  private describe({ steps, stepNumber }: Run): ShownStep {
    const { target, offer } = steps[stepNumber]!;
    return { target, scrollView: offer.scrollView, stepNumber, totalSteps: steps.length };
  }

  /** Excludes screens behind the focused one, which stay mounted. */
  private focusedTargets(): TourTarget[] {
    return [...this.targets].filter((target) => target.isOnFocusedScreen());
  }

  private firstOf(tour: CopilotScreen): string | undefined {
    const seen = seenIn(tour);
    const first = tour.steps.find(({ key }) => !seen.includes(key));
    return first && tour.registrationName(first);
  }

  private readyOffers(): TourOffer[] {
    const names = this.focusedTargets().map(nameOf);
    return [...this.offers].filter((offer) => {
      const first = this.firstOf(offer.tour);
      return first !== undefined && first !== offer.dismissedAt && names.includes(first);
    });
  }

  /** Returns the steps of a run: unseen ones with a control, each once, since tours share some. */
  private stepsOf(offers: TourOffer[]): RunStep[] {
    const targets = this.focusedTargets();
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
