// oxlint-disable react/refs -- what was drawn last is only a cache: state would cost every row a second drawing
import { type ReactNode, use, useEffect, useLayoutEffect, useReducer, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { ListPaceContext } from './ListPace';

interface Props {
  /** The record that the children show. */
  of: object;
  /** Shown meanwhile. It must be cheap to draw. */
  standIn?: ReactNode;
  /** Of the box around either. It gives the size, or rows would jump when the list catches up. */
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The costly part of a list's row. While the list is behind in a fling, it is not drawn for a new record. */
export function Postponed({ of, standIn, style, children }: Props) {
  const pace = use(ListPaceContext);
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const lastDrawn = useRef<Pick<Props, 'of' | 'children'>>(undefined);
  const before = lastDrawn.current;
  const waits = before?.of !== of && !!pace?.isBehind();

  useLayoutEffect(() => {
    if (!waits) lastDrawn.current = { of, children };
  });
  useEffect(() => (waits ? pace?.whenCaughtUp(redraw) : undefined));

  // The last record's views stay, hidden: React passes over them, and recycles them afterwards.
  return (
    <>
      <View style={[style, waits && styles.hidden]}>{waits ? before?.children : children}</View>
      {waits && (
        <View testID="stand-in" style={style}>
          {standIn}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });
