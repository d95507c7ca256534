import { type ReactNode, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { radius, space, topBarHeight, TOUCH_TARGET } from '../../core/theme/metrics';
import { makeStyles, useTheme } from '../../core/theme/ThemeContext';
import type { IconRenderer } from '../icons/Icon';
import { Button, type ButtonProps } from './Button';
import { Text } from './Text';
import { Touchable, type TouchableProps } from './Touchable';

const ACTION_ICON_SIZE = 27;

/** Together with an action's padding, it aligns icons and words with the content below. */
export const topBarEdge = space(2);

export interface TopBarProps {
  title?: string;
  left?: ReactNode;
  right?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export function TopBar({ title, left, right, style }: TopBarProps) {
  const styles = useStyles();
  return (
    <View style={[styles.bar, style]}>
      <Side justifyContent="flex-start">{left}</Side>
      {!!title && (
        <Text role="heading" category="h6" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      )}
      <Side justifyContent="flex-end">{right}</Side>
    </View>
  );
}

/** Both sides get equal widths, so the title is centred, but never less than their actions need. */
function Side({
  justifyContent,
  children,
}: {
  justifyContent: 'flex-start' | 'flex-end';
  children: ReactNode;
}) {
  const styles = useStyles();
  const [needed, setNeeded] = useState(0);
  return (
    <View style={[styles.side, { justifyContent, minWidth: Math.max(needed, TOUCH_TARGET) }]}>
      <View style={styles.actions} onLayout={({ nativeEvent }) => setNeeded(nativeEvent.layout.width)}>
        {children}
      </View>
    </View>
  );
}

export interface TopBarActionProps extends Omit<TouchableProps, 'children'> {
  icon: IconRenderer;
  accessibilityLabel: string;
  tintColor?: string;
  /** Rendered over the icon's corner, such as a `Badge`. */
  children?: ReactNode;
}

export function TopBarAction({ icon, tintColor, style, children, ...rest }: TopBarActionProps) {
  const styles = useStyles();
  const themeTint = useTheme()['text-basic-color'];
  return (
    <Touchable {...rest} style={[styles.action, rest.disabled && styles.disabled, style]}>
      <View>
        {icon({ width: ACTION_ICON_SIZE, height: ACTION_ICON_SIZE, tintColor: tintColor ?? themeTint })}
        {children}
      </View>
    </Touchable>
  );
}

/** An action with a word instead of an icon. */
export const TopBarText = ({ style, ...rest }: ButtonProps) => (
  <Button appearance="ghost" {...rest} style={[{ paddingHorizontal: space(2) }, style]} />
);

const useStyles = makeStyles((theme) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: topBarHeight,
    paddingHorizontal: topBarEdge,
    backgroundColor: theme['background-basic-color-1'],
  },
  side: { flexDirection: 'row', flexGrow: 1, flexBasis: 0 },
  actions: { flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1, paddingHorizontal: space(2), textAlign: 'center' },
  action: {
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.small,
  },
  disabled: { opacity: 0.7 },
}));
