import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { AltPositions, CardInfo } from '../../../cards/seasons24to25/EdgeBadges';
import { PlaystylePlus } from '../../../cards/seasons24to25/PlaystylePlus';
import { EditorPlayerCopilotScreen } from '../../../tours/tours';
import { Step, ViewStep } from '../../../ui';
import { Draggable } from '../../canvas/gestures/Draggable';
import type { EditablePlayerDraggable } from '../../model/layers';
import { LayerImagePlaceholder } from '../image/LayerImagePlaceholder';
import type { LayerViewProps } from '../LayerKindViews';
import { useAutoStartDraggableCopilot } from '../useAutoStartDraggableCopilot';
import { openCardEditor } from './openCardEditor';

export const DraggableEditablePlayer = observer(function DraggableEditablePlayer({
  layer,
  host,
  draggable,
}: LayerViewProps<'editablePlayer'>) {
  const tour = EditorPlayerCopilotScreen.getInstance();
  useAutoStartDraggableCopilot(tour, layer.record.hasCopilot);
  return (
    <Draggable {...draggable} onDoublePress={() => openCardEditor(host, layer)}>
      <Step context={tour.getContext('PlayerComponent')} disabled={!layer.record.hasCopilot}>
        <ViewStep style={StyleSheet.absoluteFill}>
          <LayerImagePlaceholder size={layer.record.frame} imageSource={layer.record.source} />
          <Badges record={layer.record} />
        </ViewStep>
      </Step>
    </Draggable>
  );
});

/** The badges at the card's edges, which are not part of its picture. */
function Badges({
  record: { player, frame, infoDisabled, opacity = 1 },
}: {
  record: EditablePlayerDraggable;
}) {
  const { barColor, textColor } = player.playerVersion;
  const look = { cardWidth: frame.width, tintColor: barColor, borderColor: textColor };
  return (
    <View needsOffscreenAlphaCompositing={opacity < 1} style={[StyleSheet.absoluteFill, { opacity }]}>
      {!infoDisabled && (
        <>
          <AltPositions {...look} style={styles.altPositions} positions={player.altPositions} />
          <CardInfo {...look} style={styles.info} player={player} />
        </>
      )}
      <PlaystylePlus {...look} cardHeight={frame.height} playstyles={player.playstylePlusList} />
    </View>
  );
}

const styles = StyleSheet.create({
  altPositions: { position: 'absolute', right: '0.3%', top: '10%' },
  info: { position: 'absolute', right: '0.3%', top: '55%' },
});
