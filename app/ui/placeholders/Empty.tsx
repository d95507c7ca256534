/*
 * Fills the place of a list or screen that has nothing to show, either because it is empty or
 * because loading failed. Empty and LoadFailure both pass their texts, icon and colour to Notice,
 * which does the layout. LoadFailure adds a retry button as a child and keeps track of its own
 * running retry. Inside a ScrollHostContext the notice gets smaller and moves to the top.
 */
import { type ReactNode, use, useState } from 'react';
import { type TextStyle, View } from 'react-native';
import type { CSSAnimationProperties } from 'react-native-reanimated';

import { logError } from '../../core/errors/logError';
import { space } from '../../core/theme/metrics';
import { makeStyles, useTheme } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { Button } from '../controls/Button';
import { Text } from '../controls/Text';
import { type GlyphName, Icon, type IconStyle } from '../icons/Icon';
import { ScrollHostContext } from '../lists/scrolling/ScrollHost';
import { MovingView } from '../MovingView';
import { CardFan } from './CardFan';

export interface EmptyStateParams {
  title: string;
  subtitle: string;
  /** The button is shown only if `onPress` is set too. */
  buttonTitle?: string;
  onPress?: () => void;
  /**
   * Keeps the content at the top instead of centring it. In a hosted list it is at the top anyway.
   */
  alignTop?: boolean;
  /** The icon on the card above the title. */
  icon?: GlyphName;
}

/**
 * The texts are translated when the module loads, not when the notice is drawn.
 */
export const emptySearchParams: EmptyStateParams = {
  title: tr('common.empty.title'),
  subtitle: tr('common.empty.subtitle'),
  icon: 'search-outline',
};

export function Empty({ icon = 'star-outline', ...params }: EmptyStateParams) {
  return <Notice {...params} icon={icon} color={useTheme()['text-primary-color']} />;
}

interface LoadFailureProps {
  message: string;
  /** May reject. The button can then be pressed again. */
  onRetry?: () => unknown;
  /**
   * For a load that was started elsewhere. It disables the button in addition to the state kept
   * here.
   */
  retrying?: boolean;
}

/** Shown by a list or a screen when its first load has failed. */
export function LoadFailure({ message, onRetry, retrying }: LoadFailureProps) {
  const styles = useStyles();
  const color = useTheme()['text-danger-color'];
  // True from the press until the retry settles, so a second press can't start another one.
  const [pressed, setPressed] = useState(false);

  // The try block catches a rejection as well as an error thrown at once, so this function doesn't
  // reject and always reaches the last line, which enables the button again.
  async function onPress() {
    setPressed(true);
    try {
      await onRetry?.();
    } catch (failure) {
      logError('Load again', failure);
    }
    setPressed(false);
  }

  return (
    <Notice
      title={tr('errors.serverTitle')}
      subtitle={message}
      subtitleStyle={styles.message}
      icon="wifi-off-outline"
      color={color}
    >
      {onRetry && (
        <Button appearance="outline" disabled={retrying || pressed} onPress={onPress} style={styles.retry}>
          {tr('common.retry')}
        </Button>
      )}
    </Notice>
  );
}

/**
 * Alternates between the two scales, so the plus grows and shrinks without a jump.
 */
const pulse: CSSAnimationProperties = {
  animationName: { from: { transform: [{ scale: 0.9 }] }, to: { transform: [{ scale: 1.12 }] } },
  animationDuration: 900,
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
};

/**
 * The button calls this with the tint for its icon. The fixed box of 50 points leaves room for the
 * icon at its largest, about 29, so the label beside it doesn't move.
 */
const pulsingPlus = ({ tintColor }: IconStyle) => (
  <MovingView
    style={{ width: 50, height: 50, alignItems: 'center', justifyContent: 'center' }}
    motion={pulse}
  >
    <Icon name="plus-circle-outline" width={26} height={26} tintColor={tintColor} />
  </MovingView>
);

/**
 * Makes the icon required, which is optional for callers of Empty, because the default has been
 * filled in by then.
 */
interface NoticeProps extends EmptyStateParams {
  icon: GlyphName;
  color: string;
  subtitleStyle?: TextStyle;
  children?: ReactNode;
}

function Notice({
  icon,
  color,
  title,
  subtitle,
  subtitleStyle,
  buttonTitle,
  onPress,
  alignTop,
  children,
}: NoticeProps) {
  const styles = useStyles();
  // In a hosted list, centred text or text below a large picture may be off the screen.
  const isHosted = use(ScrollHostContext) !== undefined;
  // Centred only if neither the caller nor a host asks for the top. The button needs both a title
  // that isn't empty and a handler; the children come below it.
  return (
    <View style={[styles.area, !alignTop && !isHosted && styles.centred]}>
      <CardFan small={isHosted} icon={icon} color={color} />
      <Text role="heading" category="h6" appearance="hint" style={styles.title}>
        {title}
      </Text>
      <Text category="p2" appearance="hint" style={[styles.subtitle, subtitleStyle]}>
        {subtitle}
      </Text>
      {!!buttonTitle && onPress && (
        <Button appearance="outline" size="giant" icon={pulsingPlus} onPress={onPress} style={styles.button}>
          {buttonTitle}
        </Button>
      )}
      {children}
    </View>
  );
}

/**
 * The area grows to fill its parent, which gives centring its effect. The narrow subtitle wraps
 * early, and LoadFailure widens it through subtitleStyle, which is applied last.
 */
const useStyles = makeStyles((theme) => ({
  area: {
    flexGrow: 1,
    alignItems: 'center',
    paddingHorizontal: space(6),
    paddingBottom: space(8),
    backgroundColor: theme['background-basic-color-1'],
  },
  centred: { justifyContent: 'center' },
  title: { textAlign: 'center' },
  subtitle: { width: 240, marginTop: space(2), textAlign: 'center', lineHeight: 19 },
  // Wide enough for the server's message to fit into two lines.
  message: { width: 280 },
  retry: { marginTop: space(4) },
  button: { marginTop: space(6), paddingLeft: space(1), paddingRight: space(5), gap: 0 },
}));
