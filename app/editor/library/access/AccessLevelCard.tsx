import { View } from 'react-native';

import { radius, space } from '../../../core/theme/metrics';
import { makeStyles, useTheme } from '../../../core/theme/ThemeContext';
import { type GlyphName, Icon, Text, Touchable } from '../../../ui';

interface Props {
  title: string;
  description: string;
  image: GlyphName;
  onPress(): void;
  disabled?: boolean;
}

export function AccessLevelCard({ title, description, image, onPress, disabled }: Props) {
  const theme = useTheme();
  const styles = useStyles();
  return (
    <Touchable disabled={disabled} onPress={onPress} style={[styles.card, disabled && styles.disabled]}>
      <Icon name={image} width={32} height={32} tintColor={theme['color-primary-active']} />
      <View style={styles.texts}>
        <Text category="h6" style={styles.title}>
          {title}
        </Text>
        <Text appearance="hint" style={styles.description}>
          {description}
        </Text>
      </View>
      <Icon name="chevron-right-outline" width={26} height={26} tintColor={theme['text-hint-color']} />
    </Touchable>
  );
}

const useStyles = makeStyles((theme) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: space(3),
    paddingRight: space(1),
    borderRadius: radius.small,
    backgroundColor: theme['background-basic-color-3'],
  },
  disabled: { opacity: 0.5 },
  texts: { flex: 1, marginLeft: space(3) },
  title: { fontSize: 16, lineHeight: 22 },
  description: { fontSize: 14, lineHeight: 19 },
}));
