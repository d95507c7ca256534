import { useQuery } from '@apollo/client/react';
import { observer } from 'mobx-react-lite';
import { type ComponentRef, memo, useEffect, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { SQUADS_DETAILS_QUERY } from '../../../api/documents/squads';
import { RegularCard } from '../../../cards/RegularCard';
import { ShortCard } from '../../../cards/ShortCard';
import { pitchPerspective } from '../../../core/media/images';
import { useCapturePart } from '../../../platform/media/captureParts';
import { NotCaptured } from '../../../platform/media/NotCaptured';
import type { SquadCard } from '../../../squad/model/squadCard';
import { PitchView } from '../../../squad/pitch/PitchView';
import { EditorSquadCopilotScreen } from '../../../tours/tours';
import { BallActivityIndicator } from '../../../ui';
import { Draggable } from '../../canvas/gestures/Draggable';
import type { Layer } from '../../model/DraggableItemStore';
import type { SquadDraggable } from '../../model/layers';
import { calcCardSize, lineUpOf, onResized, setSquad } from '../../model/squad/squadEdits';
import type { LayerViewProps } from '../LayerKindViews';
import { useAutoStartDraggableCopilot } from '../useAutoStartDraggableCopilot';
import { squadActions } from './squadActions';

const bars = ['top', 'right'] as const;

export const DraggableSquad = observer(function DraggableSquad({
  layer,
  host,
  draggable,
}: LayerViewProps<'squad'>) {
  useAutoStartDraggableCopilot(EditorSquadCopilotScreen.getInstance(), layer.record.hasCopilot);
  const actions = useMemo(() => squadActions(layer, host), [layer, host]);
  const { frame, trans: _trans, order: _order, squadId, ...look } = layer.record;
  return (
    <Draggable
      {...draggable}
      enableChildrenTouchEvents
      bars={bars}
      onResized={(place) => onResized(layer, place)}
    >
      <Pitch
        {...look}
        width={frame.width}
        height={frame.height}
        editable={draggable.selected}
        actions={actions}
      />
      {squadId !== undefined && <SquadLoader layer={layer} id={squadId} />}
    </Draggable>
  );
});

/** Loads the layer's squad from the server. If that fails, the squad in the record stays. */
function SquadLoader({ layer, id }: { layer: Layer<'squad'>; id: string }) {
  const { data, loading } = useQuery(SQUADS_DETAILS_QUERY, {
    variables: { id },
    fetchPolicy: 'cache-and-network',
  });
  const squad = data?.squad[0];
  useEffect(() => squad && setSquad(layer, squad), [layer, squad]);

  const view = useRef<ComponentRef<typeof View>>(null);
  useCapturePart(view, {
    states: () => [loading && layer.record.squad.cards.length === 0 ? 'loading' : 'shown'],
  });
  return (
    <View ref={view} collapsable={false} style={styles.loader}>
      <NotCaptured>{loading && <BallActivityIndicator refreshHeight={100} />}</NotCaptured>
    </View>
  );
}

const shortCard = (cardWidth: number, cardHeight: number, card: SquadCard) => (
  <ShortCard
    player={card}
    {...{ cardWidth, cardHeight }}
    hideAltPositions
    username
    fullAvatar
    showFirstOwner
  />
);

const regularCard = (width: number, height: number, { player, position }: SquadCard) => (
  <RegularCard
    {...{ player, width, height }}
    overridePosition={position}
    hideAltPositions
    smallCard
    showFirstOwner
  />
);

interface PitchProps extends Omit<SquadDraggable, 'frame' | 'trans' | 'order'> {
  width: number;
  height: number;
  editable: boolean;
  actions: ReturnType<typeof squadActions>;
}

/** Memoized, so that moving the layer doesn't re-render it. */
const Pitch = memo(function Pitch({ squad, width, height, editable, actions, ...look }: PitchProps) {
  const { cards, context } = useMemo(() => lineUpOf(squad), [squad]);
  return (
    <PitchView
      {...look}
      {...context}
      {...(editable && actions)}
      editable={editable}
      shareMode
      cards={cards}
      size={{ width, height }}
      backgroundSource={pitchPerspective.imageSource}
      // Sized by the width alone, the cards would overlap on a low pitch.
      calcCardSize={() => calcCardSize(Math.min(width, height), look)}
      renderPlayer={look.smallCard ? shortCard : regularCard}
    />
  );
});

const styles = StyleSheet.create({
  loader: { position: 'absolute', top: 10, left: 0, right: 0, height: 100, pointerEvents: 'none' },
});
