/*
 * Lets the user choose a colour for a card, either in a selector or with an eyedropper on the
 * card's preview. Both work on one colour store, which passes a choice to the parent; the parent
 * can then hand in a player with that colour, and the preview follows.
 */
import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { cardColors } from '../../../../cards/cardColors';
import type { CardPlayer } from '../../../../cards/cardRecords';
import { RegularCard } from '../../../../cards/RegularCard';
import { useLatest } from '../../../../core/useLatest';
import { CardStage } from '../../../fitting/CardStage';
import { ColorSelector } from '../../../menus/colors/ColorSelector';
import { colorRow, type ColorStore } from '../../../menus/colors/ColorStore';
import { Eyedropper } from '../../../menus/colors/Eyedropper';

interface CardColorAdjustmentProps {
  title: string;
  player: CardPlayer;
  onChange(color: string): void;
}

export function CardColorAdjustment({ title, player, onChange }: CardColorAdjustmentProps) {
  // The eyedropper takes this view as its container. `collapsable={false}` below keeps React
  // Native from flattening the view away, which would leave the ref without a native view.
  const preview = useRef<ComponentRef<typeof View>>(null);
  // The store is created once and would go on calling the first `onChange`. In the editor,
  // consecutive colour phases reuse this component, so a later choice would then land in the
  // fields of an earlier phase.
  const change = useLatest(onChange);
  const [colors] = useState(() => {
    // The type is written out because `row` is used inside its own initializer, where TypeScript
    // cannot infer it.
    const row: ColorStore = colorRow({
      current: cardColors(player.playerVersion).text,
      onColor(color) {
        change(color);
        row.refreshColors();
      },
    });
    row.refreshColors();
    return row;
  });

  return (
    <>
      <CardStage hint={title} season={player.playerVersion.season}>
        {(card) => (
          <View>
            <View ref={preview} testID="rarity-preview" collapsable={false} style={[card, styles.centred]}>
              <RegularCard player={player} {...card} hideAltPositions showFirstOwner />
            </View>
            <Eyedropper colors={colors} containerRef={preview} area={card} />
          </View>
        )}
      </CardStage>
      <ColorSelector store={colors} small />
    </>
  );
}

const styles = StyleSheet.create({ centred: { alignItems: 'center', justifyContent: 'center' } });
