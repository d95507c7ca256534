import { observer } from 'mobx-react-lite';

import { EditorImageCopilotScreen } from '../../../tours/tours';
import { Draggable } from '../../canvas/gestures/Draggable';
import type { LayerViewProps } from '../LayerKindViews';
import { useAutoStartDraggableCopilot } from '../useAutoStartDraggableCopilot';
import { LayerImagePlaceholder } from './LayerImagePlaceholder';

export const DraggableImage = observer(function DraggableImage({
  layer,
  draggable,
}: LayerViewProps<'image'>) {
  const { frame, source } = layer.record;
  useAutoStartDraggableCopilot(EditorImageCopilotScreen.getInstance(), layer.record.hasCopilot);
  return (
    <Draggable {...draggable} semitransparentActive>
      <LayerImagePlaceholder size={frame} imageSource={source} loading={layer.loading} />
    </Draggable>
  );
});
