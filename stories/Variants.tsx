/*
 * Keeps the name of the chosen story in state and renders only that one, below a row of buttons
 * that scrolls sideways.
 */
import { Fragment, type ReactElement, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { space } from '../app/core/theme/metrics';
import { Button } from '../app/ui';

/** Stories that each need the whole page, with a row of buttons to choose one. */
export function Variants({ of }: { of: Record<string, ReactElement> }) {
  const names = Object.keys(of);
  // The first key is chosen at the start, so `of` needs at least one entry.
  const [shown, show] = useState(names[0]!);
  // The key on the Fragment makes React mount each story afresh, so that state does not carry over
  // between two stories built from the same component.
  return (
    <>
      <ScrollView horizontal testID="variants" style={styles.bar} contentContainerStyle={styles.row}>
        {names.map((name) => (
          <Button
            key={name}
            size="small"
            status={name === shown ? 'primary' : 'basic'}
            onPress={() => show(name)}
          >
            {name}
          </Button>
        ))}
      </ScrollView>
      <Fragment key={shown}>{of[shown]}</Fragment>
    </>
  );
}

/**
 * Without these zeros the horizontal ScrollView could grow into the height that the story needs,
 * or be squeezed by it.
 */
const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0 },
  row: { gap: space(1), padding: space(2) },
});
