import { StyleSheet, View } from 'react-native';

import { makeStyles } from '../../core/theme/ThemeContext';
import { Text } from './Text';

export interface BadgeProps {
  size: number;
  /** Distance from the parent's top right corner. With 0 or none the badge stays in the flow. */
  offset?: number;
  title: string | number;
}

export function Badge({ size, offset, title }: BadgeProps) {
  const styles = useStyles();
  return (
    <View
      style={[
        styles.circle,
        { minWidth: size, height: size, borderRadius: size, paddingHorizontal: size / 5 },
        !!offset && { position: 'absolute', top: offset, right: offset },
      ]}
    >
      <Text category="label" status="control" style={{ fontSize: size * 0.56, lineHeight: size }}>
        {title}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme['text-danger-color'],
    borderColor: theme['color-basic-active-border'],
    borderWidth: StyleSheet.hairlineWidth,
    pointerEvents: 'none',
  },
}));
