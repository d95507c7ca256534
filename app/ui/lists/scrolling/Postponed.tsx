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
  const drawn = useRef<object>(undefined);
  const waits = drawn.current !== of && !!pace?.isBehind();

  useLayoutEffect(() => {
    if (!waits) drawn.current = of;
  });
  useEffect(() => (waits ? pace?.whenCaughtUp(redraw) : undefined));

  return (
    <>
      <Side shown={!waits} style={style}>
        {children}
      </Side>
      <Side shown={waits} style={style} testID="stand-in">
        {standIn}
      </Side>
    </>
  );
}

interface SideProps extends Pick<Props, 'style' | 'children'> {
  shown: boolean;
  testID?: string;
}

/** While it is hidden, its last views stay: React passes over them, and recycles them when it is shown again. */
function Side({ shown, style, children, testID }: SideProps) {
  const last = useRef<ReactNode>(undefined);
  useLayoutEffect(() => {
    if (shown) last.current = children ?? null;
  });
  if (!shown && last.current === undefined) return null;
  return (
    <View testID={shown ? testID : undefined} style={[style, !shown && styles.hidden]}>
      {shown ? children : last.current}
    </View>
  );
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });
