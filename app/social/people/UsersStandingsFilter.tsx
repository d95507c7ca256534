/*
 * Renders a bar of choices and keeps no state of its own. The current values come in as props, and
 * a press either calls a callback directly or opens a picker that is given one. The event choice
 * is there only in event mode, while the order, nation and club choices stay in every mode.
 */
import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';

import { ProfilesViewMode } from '../../game/enums';
import { tr } from '../../i18n/tr';
import { ListBar, ListBarChoice, showEventPicker, showUserOrderPicker, titleForUserOrder } from '../../ui';
import type { Copilot } from '../../ui/Step';
import type { StandingEvent } from './standings';

interface Props {
  mode: ProfilesViewMode;
  onChangeMode: (mode: ProfilesViewMode) => void;
  /**
   * With null, the event choice shows "N/A".
   */
  event: StandingEvent | null;
  /**
   * An empty list disables the event choice, so the picker can't be opened with nothing to pick.
   */
  events: readonly StandingEvent[];
  onChangeEvent: (event: StandingEvent) => void;
  /** Whether the list is filtered by a nation or by a club. */
  hasNation: boolean;
  hasClub: boolean;
  onNation: () => void;
  onClub: () => void;
  copilot?: Copilot;
}

const FADE_MS = 300;

/** The filter bar under the standings. */
export function UsersStandingsFilter(props: Props) {
  const { mode, onChangeMode, event, events, onChangeEvent, hasNation, hasClub, onNation, onClub, copilot } =
    props;
  return (
    <ListBar copilot={copilot}>
      {mode === ProfilesViewMode.EventMode && (
        <Animated.View
          entering={FadeIn.duration(FADE_MS)}
          exiting={FadeOut.duration(FADE_MS)}
          style={styles.event}
        >
          <ListBarChoice
            label={event?.text ?? 'N/A'}
            disabled={events.length === 0}
            onPress={() => showEventPicker(events, event, onChangeEvent)}
          />
        </Animated.View>
      )}
      <ListBarChoice
        isSortButton
        label={titleForUserOrder(mode)}
        onPress={() => showUserOrderPicker(mode, onChangeMode)}
      />
      <ListBarChoice label={tr('screens.editor.nationTitle')} active={hasNation} onPress={onNation} />
      <ListBarChoice label={tr('screens.editor.clubTitle')} active={hasClub} onPress={onClub} />
    </ListBar>
  );
}

/**
 * Views don't shrink by default in React Native. This lets the event choice give up width when its
 * text is long.
 */
const styles = StyleSheet.create({ event: { flexShrink: 1 } });
