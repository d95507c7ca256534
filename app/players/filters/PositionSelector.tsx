import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import pitch from '../../assets/images/source/content-backgrounds/pitch.jpg';
import { radius } from '../../core/theme/metrics';
import { positionsCoordinates } from '../../game/tables';
import { tr } from '../../i18n/tr';
import { leftToRight } from '../../platform/views/styles';
import { Dialog, Picture, Text, Touchable, TouchArea } from '../../ui';
import { idsOfType, type PlayerFilterItem } from './playerFilters';

interface Props {
  filters: readonly PlayerFilterItem[];
  onSelected(positions: PlayerFilterItem[]): void;
  onClose(): void;
}

export function PositionSelector({ filters, onSelected, onClose }: Props) {
  const [selection, setSelection] = useState(() => idsOfType(filters, 'position'));
  const toggle = (code: string) =>
    setSelection(
      selection.includes(code) ? selection.filter((other) => other !== code) : [...selection, code],
    );
  const apply = () => onSelected(selection.map((id) => ({ id, name: id, type: 'position', image: id })));

  return (
    <Dialog
      title={tr('screens.squads.position')}
      actions={[
        { text: tr('fantasySquad.reset'), onPress: () => setSelection([]) },
        { text: tr('screens.chat.close'), onPress: onClose },
      ]}
      main={{ text: tr('common.apply'), onPress: apply }}
      onClose={onClose}
    >
      <View style={styles.pitch}>
        <Picture source={pitch} fit="fill" style={StyleSheet.absoluteFill} />
        {positionsCoordinates.map(({ name, x, y }) => (
          <Touchable
            key={name}
            role="checkbox"
            aria-checked={selection.includes(name)}
            onPress={() => toggle(name)}
            style={[
              styles.marker,
              selection.includes(name) && styles.selected,
              { left: `${x * 100}%`, top: `${y * 100}%` },
            ]}
          >
            <TouchArea />
            <Text category="label" status="control" style={styles.code}>
              {name}
            </Text>
          </Touchable>
        ))}
      </View>
    </Dialog>
  );
}

const markerSize = 36;

// The markers stand on grass, which is the same in both themes.
const styles = StyleSheet.create({
  pitch: { aspectRatio: 1 / 1.2, overflow: 'hidden', borderRadius: radius.small, ...leftToRight },
  marker: {
    position: 'absolute',
    width: markerSize,
    height: markerSize,
    margin: -markerSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: markerSize / 2,
    borderWidth: 1.5,
    borderColor: 'rgba(255, 255, 255, 0.55)',
    backgroundColor: '#4e8142',
  },
  selected: { borderColor: '#ffffff', backgroundColor: '#bd2f2f' },
  code: { fontSize: 11 },
});
