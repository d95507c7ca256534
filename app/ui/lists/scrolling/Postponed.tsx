// oxlint-disable react/refs -- the last children are only a cache: state would cost a second render for each row
import { type ReactNode, use, useEffect, useLayoutEffect, useReducer, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { ListPaceContext } from './ListPace';

interface Props {
  /** The record that the children show. */
  of: object;
  /** A placeholder, which must be cheap to render. */
  standIn?: ReactNode;
  /** The style of the view around both. It must set the size, or rows would jump when the list catches up. */
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The costly part of a list's row. While the list is behind in a fling, new records show the placeholder. */
export function Postponed({ of, standIn, style, children }: Props) {
  const pace = use(ListPaceContext);
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  const lastRendered = useRef<Pick<Props, 'of' | 'children'>>(undefined);
  const before = lastRendered.current;
  const waits = before?.of !== of && !!pace?.isBehind();

  useLayoutEffect(() => {
    if (!waits) lastRendered.current = { of, children };
  });
  useEffect(() => (waits ? pace?.whenCaughtUp(rerender) : undefined));

  // The last record's views stay mounted but hidden, so React can reuse them for the new record.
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
