import { type ComponentRef, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, useWindowDimensions, View } from 'react-native';

import { hiddenStyle } from '../../platform/views/styles';
import { useAutoStartCopilotInScrollView } from '../../tours/useCopilot';
import { PullToRefresh } from '../../ui/lists/scrolling/PullToRefresh';
import { ScrollHost, ScrollHostContext } from '../../ui/lists/scrolling/ScrollHost';
import { ProfileTabBar, ProfileTabBarHeight } from './ProfileTabBar';
import { profileTabs } from './profileTabs';
import { profileTour } from './profileTour';
import { SwipeArea } from './SwipeArea';

interface Props {
  userId: string;
  me: boolean;
  /** Called in addition to refreshing the open tab's list. */
  onRefresh(): unknown;
  /** The header. */
  children: ReactNode;
}

const plainScrollView = (props: ScrollViewProps) => <ScrollView {...props} />;

/**
 * A profile's header, a sticky tab bar and the open tab's list, all in one scroll view. Lists that scroll by
 * themselves would stop every fling at the tab bar, and take the mouse wheel while the header is visible.
 */
export function HeaderAndTabs({ userId, me, onRefresh, children }: Props) {
  const window = useWindowDimensions();
  const [{ width, height }, setSize] = useState<{ width: number; height: number }>(window);
  const [hosts] = useState(() => profileTabs.map(() => new ScrollHost()));
  const [{ index, visited }, setTabs] = useState({ index: 0, visited: [0] });
  const [scrollView, setScrollView] = useState<ComponentRef<typeof ScrollView> | null>(null);
  const place = useRef({ scrolled: 0, barTop: 0 });
  const host = hosts[index]!;
  const size = { width, height: height - ProfileTabBarHeight };
  // Each page is mounted when its tab is first shown, and stays mounted.
  const pages = profileTabs.map(({ key, Page }) => <Page key={key} userId={userId} me={me} />);

  useAutoStartCopilotInScrollView(profileTour(me), scrollView);

  function select(next: number) {
    if (next !== index) setTabs({ index: next, visited: [...new Set([...visited, next])] });
    else if (host.offset > 0) scrollView?.scrollTo({ y: place.current.barTop });
  }

  // The tab bar stays where it is. Only if it is at the top can a list return to its last position.
  useLayoutEffect(() => {
    const { scrolled, barTop } = place.current;
    if (barTop === 0 || scrolled < barTop - 1) return host.scrollTo(0);
    const y = barTop + host.offset;
    const restorePosition = () => scrollView?.scrollTo({ y, animated: false });
    restorePosition();
    // On phones, the first attempt may have been limited by the height of the previous page.
    const frame = requestAnimationFrame(restorePosition);
    return () => cancelAnimationFrame(frame);
  }, [host, scrollView]);

  return (
    <PullToRefresh
      loading={false}
      onRefresh={() => Promise.all([onRefresh(), host.refresh()])}
      onScrollBegin={() => host.scrollBegan.emit()}
      onLayout={({ nativeEvent: { layout } }) => setSize(layout)}
    >
      {({ renderScrollComponent = plainScrollView, onScroll, ...scrollProps }) =>
        renderScrollComponent({
          ...scrollProps,
          ref: setScrollView,
          testID: 'profile-scroll',
          bounces: false,
          showsVerticalScrollIndicator: false,
          stickyHeaderIndices: [1],
          scrollEventThrottle: 16,
          onScroll(event) {
            place.current.scrolled = event.nativeEvent.contentOffset.y;
            host.scrollTo(Math.max(0, place.current.scrolled - place.current.barTop));
            onScroll?.(event);
          },
          children: [
            <View
              key="header"
              onLayout={({ nativeEvent: { layout } }) => void (place.current.barTop = layout.height)}
            >
              {children}
            </View>,
            <View key="bar">
              <ProfileTabBar index={index} onSelect={select} me={me} />
            </View>,
            <SwipeArea key="pages" onSwipe={(step) => hosts[index + step] && select(index + step)}>
              {visited.map((tab) => (
                <View
                  key={tab}
                  role="tabpanel"
                  aria-hidden={tab !== index}
                  style={tab !== index && [styles.folded, hiddenStyle]}
                >
                  <View style={{ minHeight: size.height }}>
                    <ScrollHostContext value={{ host: hosts[tab]!, size }}>{pages[tab]}</ScrollHostContext>
                  </View>
                </View>
              ))}
            </SwipeArea>,
          ],
        })
      }
    </PullToRefresh>
  );
}

// Not `display: 'none'`: a list whose rows measure 0 would render all of them.
const styles = StyleSheet.create({ folded: { height: 0, overflow: 'hidden' } });
