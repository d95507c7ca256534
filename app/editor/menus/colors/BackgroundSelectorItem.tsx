import { View } from 'react-native';

import { makeStyles, useTheme } from '../../../core/theme/ThemeContext';
import { tr } from '../../../i18n/tr';
import { Icon, Picture, Touchable } from '../../../ui';
import { markOn } from '../../model/colors';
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
  const [cell, size] = small ? [BackgroundSelectorItemSizeSmall, 30] : [BackgroundSelectorItemSize, 60];
  const square = { width: size, height: size };
  const circle = { ...square, borderRadius: size / 2 };
  const shape = item.type === 'image' && !small ? square : circle;

  function face() {
    if (item.type === 'color') return <View style={[shape, { backgroundColor: item.color }]} />;
    if (item.type === 'image') return <Picture source={item.source.imageSource} style={shape} />;
    const backgroundColor = theme[item.type === 'disable' ? 'color-danger-default' : 'color-primary-default'];
    const side = small ? 18 : 24;
    return (
      <View style={[shape, styles.centred, { backgroundColor }]}>
        <Icon
          name={actionIcons[item.type]}
          width={side}
          height={side}
          tintColor={theme['text-control-color']}
        />
      </View>
    );
  }

  return (
    <Touchable
      aria-label={nameOf(item)}
      aria-selected={current}
      style={[styles.centred, { width: cell, height: cell }]}
      onPress={onPress}
    >
      {face()}
      {current && (
        <View style={[shape, styles.mark, item.type === 'color' && { borderColor: markOn(item.color) }]} />
      )}
      {item.type === 'color' && <View style={[shape, styles.rim]} />}
    </Touchable>
  );
}

const useStyles = makeStyles((theme) => ({
  centred: { alignItems: 'center', justifyContent: 'center' },
  mark: { position: 'absolute', borderWidth: 4, borderColor: theme['text-basic-color'] },
  rim: { position: 'absolute', borderWidth: 1, borderColor: theme['text-basic-color'] },
}));
