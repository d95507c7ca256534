/*
 * Prints one sample line per text category, then one word per status colour and the hint
 * appearance.
 */
import { Text } from '../../app/ui';
import { Story } from '../Story';

/**
 * The const assertion keeps the literal types. As a plain string array the entries would not fit a
 * prop that accepts only certain names.
 */
const categories = ['h1', 'h2', 'h3', 'h4', 'h5', 'h6', 's1', 's2', 'p1', 'p2', 'c1', 'c2', 'label'] as const;
const statuses = ['basic', 'primary', 'success', 'info', 'warning', 'danger'] as const;

export function TextsPage() {
  return (
    <>
      <Story title="Categories">
        {categories.map((category) => (
          <Text key={category} category={category}>
            {category} Golden goal
          </Text>
        ))}
      </Story>
      <Story title="Colours" row>
        {statuses.map((status) => (
          <Text key={status} status={status}>
            {status}
          </Text>
        ))}
        <Text appearance="hint">hint</Text>
      </Story>
    </>
  );
}
