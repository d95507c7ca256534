import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { useStorage } from '../../core/storage';
import { TOUCH_TARGET } from '../../core/theme/metrics';
import { useTheme } from '../../core/theme/ThemeContext';
import { type GlyphName, Icon, type IconRenderer } from '../icons/Icon';
import { NewBadge } from '../icons/pictureIcons';
import { type CopilotContext, Step, TouchableOpacityStep } from '../Step';
import { Text } from './Text';

const ICON_SIZE = 28;
const PRESSES_WHILE_NEW = 3;

export interface MenuItem {
  title: string;
  icon?: GlyphName;
  /** Replaces `icon`. */
  customIcon?: IconRenderer;
  onPress: () => void;
  /** For a button that opens controls: whether they are open. */
  open?: boolean;
  /** The storage key for the number of presses. The button is marked as new for the first three. */
  newKey?: string;
  /** "capitalize" by default. */
  textTransform?: TextStyle['textTransform'];
  context?: CopilotContext;
}

interface MenuButtonProps {
  item: MenuItem;
  tintColor?: string;
  /** For a button without a title. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

export function MenuButton({ item, tintColor, accessibilityLabel, style }: MenuButtonProps) {
  const { title, icon, customIcon, open, newKey, textTransform = 'capitalize', context } = item;
  const themeColor = useTheme()[open ? 'text-primary-color' : 'background-alternative-color-1'];
  const [presses, setPresses] = useStorage(newKey ?? '', 0);
  const color = tintColor ?? themeColor;
  const iconStyle = { width: ICON_SIZE, height: ICON_SIZE, tintColor: color };

  function onPress() {
    if (newKey) setPresses(presses + 1);
    item.onPress();
  }

  return (
    <Step context={context}>
      <TouchableOpacityStep
        aria-label={accessibilityLabel ?? title}
        aria-expanded={open}
        onPress={onPress}
        style={[styles.button, style]}
      >
        {customIcon ? customIcon(iconStyle) : icon && <Icon name={icon} {...iconStyle} />}
        {!!title && (
          <Text category="c2" numberOfLines={1} style={[styles.title, { color, textTransform }]}>
            {title}
          </Text>
        )}
        {!!newKey && presses < PRESSES_WHILE_NEW && NewBadge(styles.badge)}
      </TouchableOpacityStep>
    </Step>
  );
}

/** The horizontal space between the contents of two buttons. */
const MARGIN = 14;

const styles = StyleSheet.create({
  // Padding, not a margin: a short title would make a narrow touch target.
  button: {
    height: TOUCH_TARGET,
    minWidth: TOUCH_TARGET,
    paddingHorizontal: MARGIN,
    alignItems: 'center',
    justifyContent: 'center',
    // The row would clip an outer focus ring.
    outlineOffset: -2,
  },
  title: { fontSize: 10, textAlign: 'center' },
  badge: { position: 'absolute', top: 0, right: MARGIN + 2, width: 18, height: 18 },
});
