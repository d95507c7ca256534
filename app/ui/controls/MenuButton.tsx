import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import { useStorage } from '../../core/storage';
import { touchTarget } from '../../core/theme/metrics';
import { makeStyles, useTheme } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { type GlyphName, Icon, type IconRenderer } from '../icons/Icon';
import { type Copilot, type CopilotContext, Step } from '../Step';
import { Text } from './Text';
import { Touchable } from './Touchable';

const iconSize = 28;
const pressesWhileNew = 3;

export interface MenuItem {
  title: string;
  icon?: GlyphName;
  /** Takes the place of `icon`. */
  customIcon?: IconRenderer;
  onPress: () => void;
  /** For a button that opens controls: whether they show. */
  open?: boolean;
  /** Where the device counts the presses. The button is marked as new for the first three. */
  newKey?: string;
  /** "capitalize" when absent. */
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

export function MenuButton(props: MenuButtonProps) {
  return (
    <Step context={props.item.context}>
      <Face {...props} />
    </Step>
  );
}

function Face({
  item,
  tintColor,
  accessibilityLabel,
  style,
  copilot,
}: MenuButtonProps & { copilot?: Copilot }) {
  const { title, icon, customIcon, open, newKey, textTransform = 'capitalize' } = item;
  const styles = useStyles();
  const themeColor = useTheme()[open ? 'text-primary-color' : 'background-alternative-color-1'];
  const [presses, setPresses] = useStorage(newKey ?? '', 0);
  const color = tintColor ?? themeColor;
  const iconStyle = { width: iconSize, height: iconSize, tintColor: color };

  function onPress() {
    if (newKey) setPresses(presses + 1);
    item.onPress();
  }

  return (
    <Touchable
      {...copilot}
      aria-label={accessibilityLabel ?? title}
      aria-expanded={open}
      onPress={onPress}
      style={[styles.button, style]}
    >
      <View>
        {customIcon ? customIcon(iconStyle) : icon && <Icon name={icon} {...iconStyle} />}
        {!!newKey && presses < pressesWhileNew && (
          <View style={styles.badgeRoom}>
            <View style={styles.badge}>
              <Text category="label" status="control" style={styles.badgeText}>
                {tr('screens.squads.new')}
              </Text>
            </View>
          </View>
        )}
      </View>
      {!!title && (
        <Text category="c2" numberOfLines={1} style={[styles.title, { color, textTransform }]}>
          {title}
        </Text>
      )}
    </Touchable>
  );
}

const useStyles = makeStyles((theme) => ({
  // The room at the sides belongs to the button, or a short title would make a narrow target.
  button: {
    height: touchTarget,
    minWidth: touchTarget,
    paddingHorizontal: 14,
    alignItems: 'center',
    justifyContent: 'center',
    // The row would cut off a focus ring around it.
    outlineOffset: -2,
  },
  title: { fontSize: 10, textAlign: 'center' },
  // A long word grows away from the icon, or it would hide it.
  badgeRoom: {
    position: 'absolute',
    top: 0,
    right: -36,
    width: 46,
    alignItems: 'flex-start',
    pointerEvents: 'none',
  },
  badge: { paddingHorizontal: 3, borderRadius: 6, backgroundColor: theme['color-danger-default'] },
  badgeText: { fontSize: 7, lineHeight: 12, textTransform: 'uppercase' },
}));
