/*
 * Lets the user mark positions on a picture of a pitch and reports them as filters. The marks are
 * a draft held here: it starts from the present position filters, changes with each tap and leaves
 * this dialog through the apply button alone. Closing throws it away. Sizes derive from the
 * panel's width, so pitch, markers and text grow together.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import pitch from '../../assets/images/source/content-backgrounds/pitch.jpg';
import { space } from '../../core/theme/metrics';
import { positionsCoordinates } from '../../game/tables';
import { tr } from '../../i18n/tr';
import { leftToRight } from '../../platform/views/styles';
import { Button, Picture, Text, Touchable, TouchArea } from '../../ui';
import { ModalPanel } from '../../ui/dialogs/ModalPanel';
import { idsOfType, type PlayerFilterItem } from './playerFilters';

interface Props {
  filters: readonly PlayerFilterItem[];
  /**
   * Gets the complete new selection and not the changes, so the caller has to replace the old
   * position filters with it.
   */
  onSelected(positions: PlayerFilterItem[]): void;
  onClose(): void;
}

export function PositionSelector({ filters, onSelected, onClose }: Props) {
  // A window 400 wide gives a panel of 320, markers of 35.2 and a pitch 1.2 times as high as wide,
  // 384.
  const width = Math.floor(0.8 * useWindowDimensions().width);
  const size = 0.11 * width;
  // The initial value is read once, on mounting. Later changes of `filters` don't reach an open
  // dialog.
  const [selection, setSelection] = useState(() => idsOfType(filters, 'position'));
  // Builds a new array, since React ignores a state that is the same object. With ST and GK
  // selected, a tap on ST leaves GK, and another tap adds ST at the end.
  const toggle = (code: string) =>
    setSelection(
      selection.includes(code) ? selection.filter((other) => other !== code) : [...selection, code],
    );
  // The position's code serves as id, name and picture alike. An empty selection yields an empty
  // list, by which `FilterView` clears the position filters.
  const apply = () => onSelected(selection.map((id) => ({ id, name: id, type: 'position', image: id })));

  // `left` and `top` place a marker's corner, so the negative margin of half its size moves its
  // centre onto the point. The coordinates are fractions of the pitch: an x of 0.5 becomes 50%.
  const marker = { width: size, height: size, margin: -size / 2, borderRadius: size / 2 };
  // Shared by reset and close. Reset empties the draft but keeps the dialog open, so the search
  // changes only after apply.
  const quiet = { size: 'small', appearance: 'outline', status: 'basic', style: styles.button } as const;
  return (
    <ModalPanel label={tr('screens.squads.position')} onClose={onClose} style={{ width }}>
      <ScrollView bounces={false} contentContainerStyle={{ height: 1.2 * width, ...leftToRight }}>
        <Picture source={pitch} fit="fill" style={StyleSheet.absoluteFill} />
        {positionsCoordinates.map(({ name, x, y }) => (
          <Touchable
            key={name}
            role="checkbox"
            aria-checked={selection.includes(name)}
            onPress={() => toggle(name)}
            style={[
              styles.marker,
              marker,
              selection.includes(name) && styles.selected,
              { left: `${x * 100}%`, top: `${y * 100}%` },
            ]}
          >
            <TouchArea />
            <Text category="label" status="control" style={{ fontSize: 0.3 * size }}>
              {name}
            </Text>
          </Touchable>
        ))}
      </ScrollView>
      <View style={styles.buttons}>
        <Button {...quiet} onPress={() => setSelection([])}>
          {tr('fantasySquad.reset')}
        </Button>
        <Button {...quiet} onPress={onClose}>
          {tr('screens.chat.close')}
        </Button>
        <Button size="small" onPress={apply} style={styles.button}>
          {tr('common.apply')}
        </Button>
      </View>
    </ModalPanel>
  );
}

// The markers are on grass, which has the same colours in both themes.
const styles = StyleSheet.create({
  marker: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#4e8142',
  },
  selected: { backgroundColor: '#bd2f2f' },
  buttons: { flexDirection: 'row', gap: space(2), padding: space(3) },
  button: { flexGrow: 1, flexShrink: 1, paddingHorizontal: space(2) },
});
