/*
 * Runs sample actions from buttons and shows what came of the latest. A press clears the old
 * outcome, and then the action's reports, its result or its error take that place.
 */
import { useState } from 'react';

import { Button } from '../../app/ui';
import { Outcome, Story } from '../Story';

export type Action = (report: (outcome: unknown) => void) => unknown;

/** A button for each action, and the last one's messages, result or error. */
export function Actions({ title, actions }: { title: string; actions: Record<string, Action> }) {
  const [outcome, setOutcome] = useState<unknown>();

  async function run(action: Action) {
    setOutcome(undefined);
    try {
      // Awaiting inside the `try` catches a synchronous throw and a rejected promise alike.
      const result = await action(setOutcome);
      // An action that answers only through `report` returns undefined, which mustn't wipe out
      // what it reported.
      if (result !== undefined) setOutcome(result);
    } catch (failure) {
      setOutcome({ failed: failure instanceof Error ? failure.message : failure });
    }
  }

  return (
    <Story title={title} row>
      {Object.entries(actions).map(([label, action]) => (
        <Button key={label} size="small" status="basic" onPress={() => run(action)}>
          {label}
        </Button>
      ))}
      <Outcome value={outcome} />
    </Story>
  );
}
