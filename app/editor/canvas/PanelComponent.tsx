import { autorun } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { tr } from '../../i18n/tr';
import { NotCaptured } from '../../platform/media/NotCaptured';
import { isTapDropped } from '../../platform/taps/taps';
import { clippedStyle } from '../../platform/views/styles';
import { Logo } from '../../ui';
import type { EditorHost } from '../EditorHost';
import type { EditorMode } from '../EditorMode';
import { BackgroundComponent } from './BackgroundComponent';
import { DraggableLayer } from './DraggableLayer';
import { PanelGestures } from './gestures/PanelGestures';
import { useCanvasSharedValues } from './gestures/sharedValues';
import { AnchorLines } from './guides/AnchorLines';
import { anchorsOf } from './guides/anchors';

/** The distance between the panel's edges and the guide lines along them. */
const MARGIN = 7;
const LOGO_WIDTH = 30;

/** The panel that is posted. Everything inside it is captured, except the children of `NotCaptured`. */
export const PanelComponent = observer(function PanelComponent({
  host,
  mode,
}: {
  host: EditorHost;
  mode: EditorMode;
}) {
  const { document } = host;
  const { paneSize, background, active } = document;
  const sharedValues = useCanvasSharedValues();

  useEffect(
    () =>
      autorun(() =>
        sharedValues.sharedAnchors.set(anchorsOf(document.paneSize, MARGIN, document.content.layers)),
      ),
    [sharedValues, document],
  );

  return (
    <View ref={document.containerRef} testID="panel" collapsable={false} style={[clippedStyle, paneSize]}>
      <BackgroundComponent background={background.background} panel={paneSize} />
      <PanelGestures
        sharedValues={sharedValues}
        selected={active && tr(`screens.contentCreator.layers.kinds.${active.record.kind}`)}
        // After a double tap in the library, the second tap lands here. It must not deselect the new picture.
        onTap={() => isTapDropped() || document.setActive()}
      >
        <AnchorLines sharedValues={sharedValues} size={paneSize} />
        <DraggableLayer host={host} mode={mode} sharedValues={sharedValues} />
      </PanelGestures>
      {!mode.hideLogo && !background.removeLogo && (
        <NotCaptured name="logo" style={styles.logo}>
          <Logo width={LOGO_WIDTH} />
        </NotCaptured>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  logo: { position: 'absolute', right: 0, bottom: 0 },
});
