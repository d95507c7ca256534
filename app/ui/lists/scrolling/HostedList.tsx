import type { FlashListProps } from '@shopify/flash-list';
import {
  type ComponentRef,
  createContext,
  type ReactNode,
  type Ref,
  use,
  useEffect,
  useEffectEvent,
  useState,
} from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewProps,
  StyleSheet,
  View,
} from 'react-native';

import type { Refreshing } from './PullToRefresh';
import { type Hosting, ScrollHostContext } from './ScrollHost';

const RowsHeight = createContext<(height: number) => void>(() => {});

/** Stands in for the engine's scroll view: it lays out all of the list, and reports the host's scrolls as its own. */
function Rows({ children, onScroll, ref }: ScrollViewProps & { ref?: Ref<ComponentRef<typeof View>> }) {
  const { host } = use(ScrollHostContext)!;
  const setHeight = use(RowsHeight);
  const report = useEffectEvent(() => {
    const nativeEvent = { contentOffset: { x: 0, y: host.offset } };
    onScroll?.({ nativeEvent } as NativeSyntheticEvent<NativeScrollEvent>);
  });
  useEffect(() => host.scrolled.add(() => report()), [host]);

  return (
    <View ref={ref} onLayout={({ nativeEvent: { layout } }) => setHeight(layout.height)}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ engine: { overflow: 'visible' } });

const engineProps = {
  renderScrollComponent: (props: ScrollViewProps) => <Rows {...props} />,
  style: styles.engine,
} satisfies Partial<FlashListProps<unknown>>;

interface Props extends Hosting, Pick<Refreshing, 'onRefresh' | 'onScrollBegin'> {
  children: (props: typeof engineProps) => ReactNode;
}

/**
 * A list inside another scroll view. The engine draws as many rows as fill its own box, so that box stays one
 * window high, and the rows hang out of it over a frame of their whole height.
 */
export function HostedList({ host, size, onRefresh, onScrollBegin, children }: Props) {
  const [height, setHeight] = useState(0);
  const refresh = useEffectEvent(onRefresh);
  const beginScroll = useEffectEvent(() => onScrollBegin?.());
  useEffect(() => host.refreshWith(() => refresh()), [host]);
  useEffect(() => host.scrollBegan.add(() => beginScroll()), [host]);

  return (
    <View style={{ height: Math.max(height, size.height) }}>
      <View style={{ height: size.height }}>
        <RowsHeight value={setHeight}>{children(engineProps)}</RowsHeight>
      </View>
    </View>
  );
}
