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

/** Replaces FlashList's scroll view: it is as high as the whole list, and reports the host's scrolling. */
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

const styles = StyleSheet.create({ list: { overflow: 'visible' } });

const hostedListProps = {
  renderScrollComponent: (props: ScrollViewProps) => <Rows {...props} />,
  style: styles.list,
} satisfies Partial<FlashListProps<unknown>>;

interface Props extends Hosting, Pick<Refreshing, 'onRefresh' | 'onScrollBegin'> {
  children: (props: typeof hostedListProps) => ReactNode;
}

/**
 * A list inside another scroll view. FlashList renders as many rows as fit into its own height. So it gets
 * only the visible height, and its rows overflow into a view that is as high as all of them.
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
        <RowsHeight value={setHeight}>{children(hostedListProps)}</RowsHeight>
      </View>
    </View>
  );
}
