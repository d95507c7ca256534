import { useState } from 'react';

import { Button } from '../../app/ui';
import { Outcome, Story } from '../Story';

export type Action = (tell: (outcome: unknown) => void) => unknown;

/** A button for each action, and what the last one told, answered or failed with. */
export function Actions({ title, actions }: { title: string; actions: Record<string, Action> }) {
  const [outcome, setOutcome] = useState<unknown>();

  async function run(action: Action) {
    setOutcome(undefined);
    try {
      const answer = await action(setOutcome);
      if (answer !== undefined) setOutcome(answer);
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
