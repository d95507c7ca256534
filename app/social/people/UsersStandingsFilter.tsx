import { View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';

import { space, touchTarget } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { ProfilesViewMode } from '../../game/enums';
import { tr } from '../../i18n/tr';
import { RideKeyboard } from '../../platform/keyboard/RideKeyboard';
import {
  Button,
  type ButtonProps,
  showEventPicker,
  showUserOrderPicker,
  Text,
  titleForUserOrder,
} from '../../ui';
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
  return (
    <RideKeyboard>
      <View {...copilot} style={styles.bar}>
        {mode === ProfilesViewMode.EventMode && (
          <Animated.View
            entering={FadeIn.duration(fadeMs)}
            exiting={FadeOut.duration(fadeMs)}
            style={styles.event}
          >
            <Choice
              label={event?.text ?? 'N/A'}
              disabled={events.length === 0}
              onPress={() => showEventPicker(events, event, onChangeEvent)}
            />
          </Animated.View>
        )}
        <Choice label={titleForUserOrder(mode)} onPress={() => showUserOrderPicker(mode, onChangeMode)} />
        <Choice label={tr('screens.editor.nationTitle')} onPress={onNation} />
        <Choice label={tr('screens.editor.clubTitle')} onPress={onClub} />
      </View>
    </RideKeyboard>
  );
}

function Choice({ label, ...button }: { label: string } & Pick<ButtonProps, 'onPress' | 'disabled'>) {
  const styles = useStyles();
  return (
    <Button appearance="ghost" size="small" {...button} style={styles.button}>
      <Text category="s2" status="primary" numberOfLines={2} style={styles.label}>
        {label}
      </Text>
    </Button>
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
  // Four long words must fit a small phone, so they may take two lines.
  button: { flexShrink: 1, minWidth: 64, paddingHorizontal: space(2) },
  label: { flexShrink: 1, textAlign: 'center' },
  event: { flexShrink: 1 },
}));
