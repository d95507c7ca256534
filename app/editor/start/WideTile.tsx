import { radius, space } from '../../core/theme/metrics';
import { makeStyles, useTheme } from '../../core/theme/ThemeContext';
import { type GlyphName, Icon, Text, Touchable } from '../../ui';

/** A button across the whole row, for a row that has no tiles to show. */
export function WideTile({ icon, text, onPress }: { icon: GlyphName; text: string; onPress(): void }) {
  const styles = useStyles();
  const tintColor = useTheme()['text-primary-color'];
  return (
    <Touchable style={styles.tile} onPress={onPress}>
      <Icon name={icon} width={28} height={28} tintColor={tintColor} />
      <Text category="s1">{text}</Text>
    </Touchable>
  );
}

const useStyles = makeStyles((theme) => ({
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space(1),
    marginHorizontal: space(4),
    borderRadius: radius.small,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: theme['text-primary-color'],
    backgroundColor: theme['color-primary-transparent-default'],
  },
}));
