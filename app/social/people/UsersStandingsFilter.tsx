import { View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';

import { space, touchTarget } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { ProfilesViewMode } from '../../game/enums';
import { tr } from '../../i18n/tr';
import { RideKeyboard } from '../../platform/views/RideKeyboard';
import { Button, showEventPicker, showUserOrderPicker, Text, titleForUserOrder } from '../../ui';
import type { Copilot } from '../../ui/Step';
import type { StandingEvent } from './standings';

interface Props {
  mode: ProfilesViewMode;
  onChangeMode: (mode: ProfilesViewMode) => void;
  event: StandingEvent | null;
  events: readonly StandingEvent[];
  onChangeEvent: (event: StandingEvent) => void;
  onNation: () => void;
  onClub: () => void;
  copilot?: Copilot;
}

const fadeMs = 300;

/** The bar under the standings. */
export function UsersStandingsFilter(props: Props) {
  const { mode, onChangeMode, event, events, onChangeEvent, onNation, onClub, copilot } = props;
  const styles = useStyles();
  const choice = { appearance: 'ghost', size: 'small', style: styles.button } as const;
  return (
    <RideKeyboard>
      <View {...copilot} style={styles.bar}>
        {mode === ProfilesViewMode.EventMode && (
          <Animated.View
            entering={FadeIn.duration(fadeMs)}
            exiting={FadeOut.duration(fadeMs)}
            style={styles.event}
          >
            <Button
              {...choice}
              disabled={events.length === 0}
              onPress={() => showEventPicker(events, event, onChangeEvent)}
            >
              <Text category="s2" status="primary" numberOfLines={1} style={styles.event}>
                {event?.text ?? 'N/A'}
              </Text>
            </Button>
          </Animated.View>
        )}
        <Button {...choice} onPress={() => showUserOrderPicker(mode, onChangeMode)}>
          {titleForUserOrder(mode)}
        </Button>
        <Button {...choice} onPress={onNation}>
          {tr('screens.editor.nationTitle')}
        </Button>
        <Button {...choice} onPress={onClub}>
          {tr('screens.editor.clubTitle')}
        </Button>
      </View>
    </RideKeyboard>
  );
}

const useStyles = makeStyles((theme) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: touchTarget,
    backgroundColor: theme['color-basic-control-transparent-600'],
  },
  button: { paddingHorizontal: space(3) },
  event: { flexShrink: 1 },
}));
