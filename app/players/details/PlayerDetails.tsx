/*
 * Shows one card with its buttons, header, tabs and the page of the open tab, all in one scroll
 * view. A chosen chemistry style lives here as a preview: the bonus is worked out from it, goes to
 * the header, and is added to the player to make the boosted copy that the attribute and RPP pages
 * use. The stored tab index passes through `detailTabs`, which fits it to the tabs this card has.
 * The waiting overlay and the style selector are siblings of the scroll view, so they don't scroll
 * with the content. Loading, navigation and sharing are left to the caller.
 */
import { type ComponentRef, type ReactNode, type Ref, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import type { PlayerDetails as Player } from '../../api/generated/playerFragments';
import { isOneOf, useStorage } from '../../core/storage';
import { TOUCH_TARGET } from '../../core/theme/metrics';
import { tr } from '../../i18n/tr';
import type { TappedRow } from '../../social/comments/QuickComment';
import { PlayerDetailsCopilotScreen } from '../../tours/tours';
import { useAutoStartCopilotInScrollView } from '../../tours/useCopilot';
import { BallActivityIndicator, TabPages, TopTabbar, topTabbarMargin } from '../../ui';
import { ChemistryStyleSelector } from '../stats/ChemistryStyleSelector';
import { PlayerAttributes } from '../stats/PlayerAttributes';
import { PlayerRPP } from '../stats/PlayerRPP';
import { PlayerPlaystyles } from '../stats/Playstyles';
import { chemStyleStats, noPreview, updatePlayerWithStats } from '../stats/statTable';
import { ButtonsBar } from './ButtonsBar';
import { type DetailTab, detailTabs } from './detailTabs';
import { PlayerCommon, type SocialActions } from './PlayerCommon';
import { type HeaderActions, PlayerHeader } from './PlayerHeader';

interface Props {
  player: Player;
  versions: readonly Player[];
  platform: string;
  /**
   * Goes to the View around the header. `collapsable={false}` keeps React Native from flattening
   * that View away, so there is a native view to capture.
   */
  headerRef: Ref<ComponentRef<typeof View>>;
  sharingPending: boolean;
  headerActions: HeaderActions;
  socialActions: SocialActions;
  onAddComment(smile: string | undefined, row: TappedRow): void;
  onCompare(): void;
  onCareer(): void;
}

/**
 * The positions of the at most four tabs. A fifth entry in `detailTabs` would need a fifth value
 * here.
 */
const isTabIndex = isOneOf(0, 1, 2, 3);

export function PlayerDetails({ player, versions, platform, headerRef, ...screen }: Props) {
  const { width } = useWindowDimensions();
  // State instead of a ref, because attaching the view must cause another render: the first render
  // passes null to the tour hook, and the next one passes the mounted scroll view.
  const [scrollView, setScrollView] = useState<ComponentRef<typeof ScrollView> | null>(null);
  // A ref, so that the frequent scroll events don't render the screen again.
  const scrolled = useRef(0);
  // The storage key names no player, so the open tab carries over from one card to another.
  const [storedTab, storeTab] = useStorage('playerTabIndex', 0, isTabIndex);
  const [preview, setPreview] = useState(noPreview);
  const [selectorVisible, setSelectorVisible] = useState(false);
  const tour = PlayerDetailsCopilotScreen.getInstance();
  useAutoStartCopilotInScrollView(tour, scrollView);

  // The index wraps around for a card with fewer tabs: a stored 3 on a goalkeeper with two tabs
  // gives 3 % 2 = 1. The stored value stays 3 until a tab change is reported, so the next outfield
  // card can open its own fourth tab again.
  const { tabs, index, open } = detailTabs(player, storedTab);
  // Both steps start from the plain `player`, so choosing one style after another replaces the
  // bonus and doesn't add it up.
  const bonus = chemStyleStats(player, preview);
  const boosted = updatePlayerWithStats(player, bonus);
  const openSelector = () => setSelectorVisible(true);

  function onAddCommentPress(smile: string | undefined, y: number) {
    // Gives the comment bar a list-like handle on a plain scroll view. The offset is read when
    // asked for, so it is current even if the user has scrolled since the press. The horizontal
    // argument is dropped, since this view scrolls vertically.
    const list: TappedRow['list'] = {
      getCurrentScrollOffset: () => scrolled.current,
      scrollToOffset: (_x, offset, animated) => scrollView?.scrollTo({ y: offset, animated }),
    };
    screen.onAddComment(smile, { y, list });
  }

  // Elements for the four pages are created on each render, but only the one under `open` is
  // mounted. The `Record` type makes the compiler demand a page for a new tab key.
  const pages: Record<DetailTab, ReactNode> = {
    info: <PlayerCommon player={player} onAddCommentPress={onAddCommentPress} {...screen.socialActions} />,
    stats: <PlayerAttributes player={player} comparePlayer={boosted} />,
    playstyles: <PlayerPlaystyles player={player} />,
    RPP: <PlayerRPP player={boosted} />,
  };

  const buttons = [
    {
      title: tr('screens.squads.chemistry'),
      onClick: openSelector,
      copilot: tour.getContext('ChemistryButton'),
    },
    {
      title: tr('screens.squads.compare'),
      onClick: screen.onCompare,
      copilot: tour.getContext('CompareButton'),
    },
    {
      title: tr('screens.squads.career'),
      onClick: screen.onCareer,
      copilot: tour.getContext('CareerButton'),
    },
  ];

  return (
    <>
      <ScrollView
        ref={setScrollView}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          scrolled.current = nativeEvent.contentOffset.y;
        }}
      >
        <ButtonsBar buttons={buttons} />
        <View ref={headerRef} collapsable={false}>
          <PlayerHeader
            player={player}
            versions={versions}
            platform={platform}
            chemistry={preview.style}
            chemistryBonus={bonus}
            onChemistryPress={openSelector}
            {...screen.headerActions}
          />
        </View>
        <TabPages
          // The bar keeps the tab positions of its first render, so another number of tabs needs a new bar.
          key={tabs.length}
          navigationState={{ index, routes: tabs.map(({ key, titleKey }) => ({ key, title: tr(titleKey) })) }}
          onIndexChange={storeTab}
          renderTabBar={(bar) => <TopTabbar {...bar} labelStyle={styles.label} />}
          renderScene={() => null}
          style={styles.tabs}
        />
        {/* Without a minimum height, a short page would move the tabs away from the finger. */}
        <View style={{ minHeight: width }}>{pages[open]}</View>
      </ScrollView>
      {/* Outside the header, which is being captured. It also blocks taps that would change the card. */}
      {screen.sharingPending && (
        <View style={styles.busy}>
          <BallActivityIndicator refreshHeight={100} />
        </View>
      )}
      <ChemistryStyleSelector
        isVisible={selectorVisible}
        chemistry={preview.style}
        onApply={(chosen) => {
          // Applying changes the preview and closes the selector; `onClose` closes it and leaves
          // the earlier preview in place.
          setPreview(chosen);
          setSelectorVisible(false);
        }}
        onClose={() => setSelectorVisible(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  tabs: {
    zIndex: 1,
    flexGrow: 0,
    flexShrink: 0,
    flexBasis: 'auto',
    height: TOUCH_TARGET,
    marginBottom: -topTabbarMargin,
  },
  // The longest labels of all languages just fit into a quarter of a small phone's width.
  label: { fontSize: 12 },
  busy: { position: 'absolute', inset: 0, justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.4)' },
});
