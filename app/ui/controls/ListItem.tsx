import type { ReactNode } from 'react';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';

import { space } from '../../core/theme/metrics';
import { makeStyles, useTheme } from '../../core/theme/ThemeContext';
import type { IconRenderer } from '../icons/Icon';
import { type Status, statusTextColor } from './status';
import { Text } from './Text';

export interface ListItemProps {
  title: string;
  description?: string;
  icon?: IconRenderer;
  /** Shown at the end of the row: a toggle, a badge, a chevron. */
  accessory?: ReactNode;
  status?: Status;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

export function ListItem({ title, description, icon, accessory, status, onPress, style }: ListItemProps) {
  const theme = useTheme();
  const styles = useStyles();
  const tintColor = theme[status ? statusTextColor[status] : 'color-primary-100'];
  const content = (
    <>
      {icon?.({ width: 24, height: 24, tintColor })}
      <View style={styles.texts}>
        <Text category="s1" status={status} numberOfLines={1}>
          {title}
        </Text>
        {!!description && (
          <Text category="p2" appearance="hint">
            {description}
          </Text>
        )}
      </View>
      {accessory}
    </>
  );
  if (!onPress) return <View style={[styles.row, style]}>{content}</View>;
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, style, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  );
}

const useStyles = makeStyles((theme) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(4),
    minHeight: 56,
    paddingHorizontal: space(4),
    paddingVertical: space(1),
    // Rows extend to the screen's edges, which would clip an outer focus ring.
    outlineOffset: -2,
  },
  texts: { flex: 1, paddingVertical: space(1) },
  pressed: { backgroundColor: theme['background-basic-color-3'] },
}));
