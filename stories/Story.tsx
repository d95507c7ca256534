import type { ReactNode } from 'react';
import { View } from 'react-native';

import { radius, space } from '../app/core/theme/metrics';
import { makeStyles } from '../app/core/theme/ThemeContext';
import { Text } from '../app/ui';

interface StoryProps {
  title: string;
  /** Places the children side by side, with wrapping. */
  row?: boolean;
  children: ReactNode;
}

/** One component in several states, with a heading. */
export function Story({ title, row, children }: StoryProps) {
  const styles = useStyles();
  return (
    <View role="group" aria-label={title} style={styles.story}>
      <Text category="s2" appearance="hint">
        {title}
      </Text>
      <View style={[styles.content, row && styles.row]}>{children}</View>
    </View>
  );
}

/** Replaces the screen around a component that fills the available space. */
export function Frame({ height, children }: { height?: number; children: ReactNode }) {
  return <View style={[useStyles().frame, { height }]}>{children}</View>;
}

/** Shows the last value that a story's handler received. */
export function Outcome({ value }: { value: unknown }) {
  return (
    <Text role="status" category="c1" appearance="hint">
      {value === undefined ? 'Nothing yet' : JSON.stringify(value)}
    </Text>
  );
}

const useStyles = makeStyles((theme) => ({
  story: { gap: space(3), paddingHorizontal: space(4), paddingVertical: space(4) },
  content: { gap: space(3) },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  frame: {
    overflow: 'hidden',
    borderRadius: radius.large,
    borderWidth: 1,
    borderColor: theme['border-basic-color-3'],
  },
}));
