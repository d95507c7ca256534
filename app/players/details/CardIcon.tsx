import { StyleSheet } from 'react-native';

import type { CardVersion } from '../../cards/cardRecords';
import { regularCardImageSource } from '../../cards/cardSources';
import { Picture, Text, Touchable, TouchArea } from '../../ui';

interface Props {
  /** The rating on the card. */
  value: number;
  version: CardVersion & { name?: string };
  sizeMultiplier?: number;
  /** Marks the shown version for screen readers. */
  selected?: boolean;
  onPress?(): void;
  onLongPress?(): void;
}

/** One version of a player: its rating on the small art of its design. */
export function CardIcon({ value, version, sizeMultiplier = 1, selected, onPress, onLongPress }: Props) {
  return (
    <Touchable
      aria-label={[version.name, value].join(' ').trim()}
      aria-selected={selected}
      onPress={onPress}
      onLongPress={onLongPress}
      style={[styles.icon, { width: 40 * sizeMultiplier, height: 50 * sizeMultiplier }]}
    >
      <TouchArea />
      <Picture source={regularCardImageSource(version, true)} fit="contain" style={StyleSheet.absoluteFill} />
      <Text category="label" style={{ fontSize: 14 * sizeMultiplier, color: version.textColor ?? undefined }}>
        {value}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  icon: { alignItems: 'center', justifyContent: 'center' },
});
