/*
 * Handles touches on a text layer: a press, a double press that opens the text for typing, and a
 * resize that wraps it at a new width. It also holds the step of the guided tour, which is enabled
 * only for a layer whose record asks for it.
 */
import { StyleSheet } from 'react-native';

import { EditorTextCopilotScreen } from '../../../tours/tours';
import { Step, ViewStep } from '../../../ui';
import { Draggable } from '../../canvas/gestures/Draggable';
import { changeWidth } from '../../model/text/texts';
import type { LayerViewProps } from '../LayerKindViews';
import { useAutoStartDraggableCopilot } from '../useAutoStartDraggableCopilot';
import { showTextError } from './menus/textMenus';
import { editText } from './typeText';

/**
 * A resize passes on only the new width, so a bar for the height would change nothing.
 */
const bars = ['right'] as const;

export function DraggableText({ layer, host, draggable }: LayerViewProps<'text'>) {
  const tour = EditorTextCopilotScreen.getInstance();
  useAutoStartDraggableCopilot(tour, layer.record.hasCopilot);

  // The press has to run first, because the check after it depends on which layer the press made
  // active.
  function onDoublePress() {
    draggable.onPress();
    // In the card editor's light mode, the tap has opened a picker and selected nothing.
    if (host.document.active === layer) editText(layer, host);
  }

  return (
    <Draggable
      {...draggable}
      onDoublePress={onDoublePress}
      bars={bars}
      onResized={({ frame }) => changeWidth(layer, frame.width).catch(showTextError)}
    >
      <Step context={tour.getContext('TextComponent')} disabled={!layer.record.hasCopilot}>
        <ViewStep style={StyleSheet.absoluteFill} />
      </Step>
    </Draggable>
  );
}
