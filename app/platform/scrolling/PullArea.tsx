import {
  type ComponentRef,
  createContext,
  type ReactNode,
  type RefAttributes,
  use,
  useRef,
  useState,
} from 'react';
import type { ScrollView as PlainScrollView, ScrollViewProps } from 'react-native';
import { GestureDetector, type PanGesture, ScrollView, usePanGesture } from 'react-native-gesture-handler';
import type { SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

type ScrollProps = Pick<
  ScrollViewProps,
  'onScroll' | 'onScrollBeginDrag' | 'onTouchStart' | 'onTouchMove'
> & {
  renderScrollComponent?: (
    props: ScrollViewProps & RefAttributes<ComponentRef<typeof PlainScrollView>>,
  ) => ReactNode;
};

export interface PullAreaProps {
  /** How far the user has pulled the list down from its top, up to `limit`. */
  distance: SharedValue<number>;
  limit: number;
  enabled: boolean;
  /** A cancelled pull has the distance 0. */
  onRelease: (distance: number) => void;
  onScrollBegin?: () => void;
  /** Must render one view that contains the list, and pass `scrollProps` to the list. */
  children: (scrollProps: ScrollProps) => ReactNode;
}

const Pull = createContext<{ gesture?: PanGesture; pulling: boolean }>({ pulling: false });

// The list and the pull gesture must run simultaneously. Otherwise the first one to start cancels the other.
function SharingScrollView(props: ScrollViewProps) {
  const { gesture, pulling } = use(Pull);
  return (
    <ScrollView
      {...props}
      simultaneousWith={gesture}
      scrollEnabled={!pulling}
      bounces={false}
      overScrollMode="never"
    />
  );
}

const renderScrollComponent = (props: ScrollViewProps) => <SharingScrollView {...props} />;

/** In points. Android and iOS both start to scroll after a shorter distance. */
const MIN_PUSH = 16;

/**
 * Calls `onScrollBegin` also for a list whose rows all fit into the window. It can't scroll and sends no
 * event, so a push upwards counts as a scroll.
 */
function useScrollBegin(onScrollBegin: (() => void) | undefined): ScrollProps {
  const touchedAt = useRef<number>(undefined);
  function begin() {
    touchedAt.current = undefined;
    onScrollBegin?.();
  }
  return {
    onScrollBeginDrag: begin,
    onTouchStart: ({ nativeEvent }) => void (touchedAt.current = nativeEvent.pageY),
    onTouchMove({ nativeEvent }) {
      if (touchedAt.current !== undefined && touchedAt.current - nativeEvent.pageY > MIN_PUSH) begin();
    },
  };
}

export function PullArea({ distance, limit, enabled, onRelease, onScrollBegin, children }: PullAreaProps) {
  const [atTop, setAtTop] = useState(true);
  const [pulling, setPulling] = useState(false);
  const scrollBegin = useScrollBegin(onScrollBegin);

  function release(pulled: number) {
    setPulling(false);
    onRelease(pulled);
  }

  const gesture = usePanGesture({
    enabled: enabled && atTop,
    activeOffsetY: 6,
    failOffsetY: -6,
    failOffsetX: [-16, 16],
    onActivate() {
      'worklet';
      scheduleOnRN(setPulling, true);
    },
    onUpdate({ translationY }) {
      'worklet';
      distance.set(Math.min(limit, Math.max(0, translationY)));
    },
    onDeactivate({ canceled }) {
      'worklet';
      scheduleOnRN(release, canceled ? 0 : distance.get());
    },
  });

  return (
    <Pull value={{ gesture, pulling }}>
      <GestureDetector gesture={gesture}>
        {children({
          renderScrollComponent,
          onScroll: (event) => setAtTop(event.nativeEvent.contentOffset.y < 1),
          ...scrollBegin,
        })}
      </GestureDetector>
    </Pull>
  );
}
