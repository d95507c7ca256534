import { View } from 'react-native';

import { makeStyles, useTheme } from '../../../core/theme/ThemeContext';
import { tr } from '../../../i18n/tr';
import { Icon, Picture, Touchable } from '../../../ui';
import type { ColorItem } from './ColorStore';

const BackgroundSelectorItemSize = 66;
const BackgroundSelectorItemSizeSmall = 44;

const actionIcons = {
  upload: 'camera',
  selector: 'color-palette-outline',
  picker: 'color-picker-outline',
  disable: 'slash-outline',
} as const;

function nameOf(item: ColorItem): string {
  if (item.type === 'color') return item.color;
  return item.type === 'image'
    ? `${tr('screens.contentCreator.colors.texture')} ${item.id}`
    : tr(`screens.contentCreator.colors.actions.${item.type}`);
}

interface BackgroundSelectorItemProps {
  item: ColorItem;
  current: boolean;
  small?: boolean;
  onPress(): void;
}

export function BackgroundSelectorItem({ item, current, small, onPress }: BackgroundSelectorItemProps) {
  const styles = useStyles();
  const theme = useTheme();
  const [cell, size] = small ? [BackgroundSelectorItemSizeSmall, 30] : [BackgroundSelectorItemSize, 56];
  const circle = { width: size, height: size, borderRadius: size / 2 };

  function face() {
    if (item.type === 'color') return <View style={[circle, styles.rim, { backgroundColor: item.color }]} />;
    if (item.type === 'image') return <Picture source={item.source.imageSource} style={circle} />;
    const backgroundColor = theme[item.type === 'disable' ? 'color-danger-default' : 'color-primary-default'];
    const side = small ? 18 : 24;
    return (
      <View style={[circle, styles.centred, { backgroundColor }]}>
        <Icon
          name={actionIcons[item.type]}
          width={side}
          height={side}
          tintColor={theme['text-control-color']}
        />
      </View>
    );
  }

  // Around the choice, not on it: a white ring would not show on white.
  const ring = { width: size + 10, height: size + 10, borderRadius: size };
  return (
    <Touchable
      aria-label={nameOf(item)}
      aria-selected={current}
      style={[styles.centred, { width: cell, height: cell }]}
      onPress={onPress}
    >
      {current && <View style={[styles.ring, ring]} />}
      {face()}
    </Touchable>
  );
}

const useStyles = makeStyles((theme) => ({
  centred: { alignItems: 'center', justifyContent: 'center' },
  rim: { borderWidth: 1, borderColor: theme['text-hint-color'] },
  ring: { position: 'absolute', borderWidth: 3, borderColor: theme['text-basic-color'] },
}));
