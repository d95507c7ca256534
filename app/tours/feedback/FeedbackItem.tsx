import { StyleSheet, View } from 'react-native';

import { useTheme } from '../../core/theme/ThemeContext';
import { Icon, Text, Touchable } from '../../ui';

export const STAR_COLOR = '#E7A931';

interface Props {
  title: string;
  current: number;
  onPress(value: number): void;
}

export function FeedbackItem({ title, ...stars }: Props) {
  return (
    <View role="radiogroup" aria-label={title} style={styles.row}>
      <Text category="s2" style={styles.title}>
        {title}
      </Text>
      <FeedbackStars {...stars} />
    </View>
  );
}

function FeedbackStars({ current, onPress }: Omit<Props, 'title'>) {
  const grey = useTheme()['border-basic-color-4'];
  return [1, 2, 3, 4, 5].map((value) => (
    <Touchable
      key={value}
      role="radio"
      aria-checked={value === current}
      aria-label={`${value}/5`}
      style={styles.star}
      onPress={() => onPress(value)}
    >
      <Icon name="star" width="100%" height="100%" tintColor={value <= current ? STAR_COLOR : grey} />
    </Touchable>
  ));
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  // The title doesn't shrink, or a long word would be broken. The stars shrink instead.
  title: { flexGrow: 1, flexShrink: 0 },
  star: { flexShrink: 1, width: 45, height: 45 },
});
