const COPILOT_SCREENS_KEY = '_COPILOT_SCREEN149';
export const SHARED_COPILOT_SCREENS_KEY = 'SHARED_COPILOT_SCREENS_KEY45';

export interface CopilotStep<Key extends string = string> {
  key: Key;
  text: string;
  order: number;
  /** The type of the tutorial page behind "Learn More". */
  tutorial?: string;
  /** A shared step that was seen in one tour counts as seen in all tours that have it. */
  shared?: boolean;
}

/** Connects a control with the step of the tour that explains it. */
export interface CopilotContext {
  stepKey: string;
  screen: CopilotScreen;
  step: CopilotStep;
}

/** A guided tour: its steps, and those that the current run has shown. */
export class CopilotScreen<Key extends string = string> {
  static readonly sharedVisitedSteps = new Set<string>();
  // By key: in a fantasy squad, one run shows steps of two tours that have the same storage key.
  private static readonly visitedByTour = new Map<string, Set<string>>();

  readonly key: string;
  readonly steps: readonly CopilotStep<Key>[];
  private readonly contexts: ReadonlyMap<string, CopilotContext>;
  private readonly visitedSteps: Set<string>;
  private onTutorialCallback: ((type: string) => void) | undefined;

  constructor(key: string, steps: readonly CopilotStep<Key>[]) {
    this.key = key;
    this.steps = [...steps].sort((a, b) => a.order - b.order);
    this.contexts = new Map(steps.map((step) => [step.key, { stepKey: step.key, screen: this, step }]));
    this.visitedSteps = CopilotScreen.visitedByTour.get(key) ?? new Set();
    CopilotScreen.visitedByTour.set(key, this.visitedSteps);
  }

  getContext(stepKey: Key): CopilotContext | undefined {
    return this.contexts.get(stepKey);
  }

  storageKey(): string {
    return COPILOT_SCREENS_KEY + this.key;
  }

  /** Returns the unique name of a step's target. Different tours use the same step keys. */
  registrationName({ key, shared }: CopilotStep): string {
    return shared ? key : `${this.key}_${key}`;
  }

  setOnTutorialCallback(callback?: (type: string) => void): void {
    this.onTutorialCallback = callback;
  }

  showTutorial(type: string): void {
    this.onTutorialCallback?.(type);
  }

  addVisitedStep(stepKey: string): void {
    const step = this.contexts.get(stepKey)?.step;
    if (step) (step.shared ? CopilotScreen.sharedVisitedSteps : this.visitedSteps).add(stepKey);
  }

  cleanVisitedSteps(): void {
    this.visitedSteps.clear();
    CopilotScreen.sharedVisitedSteps.clear();
  }

  /** Returns the keys of the visited steps up to this order, without the shared ones. */
  previousSteps(order: number): string[] {
    return this.keysUpTo(order).filter((key) => this.visitedSteps.has(key));
  }

  previousSharedSteps(order: number): string[] {
    return this.keysUpTo(order).filter((key) => CopilotScreen.sharedVisitedSteps.has(key));
  }

  private keysUpTo(order: number): string[] {
    return this.steps.filter((step) => step.order <= order).map(({ key }) => key);
  }
}
