import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CanvasText } from '../../app/editor/layers/text/CanvasText';
import { showTextError } from '../../app/editor/layers/text/menus/textMenus';
import { TextStyleSelector } from '../../app/editor/layers/text/menus/TextStyleSelector';
import { createSolidColorBackground } from '../../app/editor/model/backgrounds';
import { ContentCreatorStore } from '../../app/editor/model/ContentCreatorStore';
import { changeStyle, makeText } from '../../app/editor/model/text/texts';
import { windowSize } from '../../app/platform/device/windowSize';
import { DrawingCanvas } from '../../app/platform/drawing/DrawingCanvas';
import { Story } from '../Story';

const TEXT = 'background for images like text has background for images like text has';

/** A highlighted text on an empty canvas. The presets below change its style. */
export const TextLayerPage = observer(function TextLayerPage() {
  const [document] = useState(() => new ContentCreatorStore());
  useEffect(() => {
    makeText(document, TEXT, windowSize.width / 2).then(
      (added) => added.update({ highlight: createSolidColorBackground('red') }),
      showTextError,
    );
  }, [document]);

  const layer = document.activeOf('text');
  return (
    <>
      <View style={styles.backdrop}>
        <DrawingCanvas style={StyleSheet.absoluteFill}>
          {layer && <CanvasText record={layer.record} />}
        </DrawingCanvas>
      </View>
      <Story title="TextStyleSelector">
        <TextStyleSelector
          onStyleSelected={(preset) => layer && void changeStyle(layer, preset).catch(showTextError)}
        />
      </Story>
    </>
  );
});

const styles = StyleSheet.create({ backdrop: { flex: 1, backgroundColor: 'green' } });
