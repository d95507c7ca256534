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
import { useCanvasChannels } from './gestures/sharedValues';
import { AnchorLines } from './guides/AnchorLines';
import { anchorsOf } from './guides/anchors';

/** Of the guide lines along the panel's edges. */
const MARGIN = 7;
const LOGO_WIDTH = 30;

/** What is posted. All inside it is captured, except what says `NotCaptured`. */
export const PanelComponent = observer(function PanelComponent({
  host,
  mode,
}: {
  host: EditorHost;
  mode: EditorMode;
}) {
  const { document } = host;
  const { paneSize, background, active } = document;
  const channels = useCanvasChannels();

  useEffect(
    () =>
      autorun(() =>
        channels.sharedAnchors.set(anchorsOf(document.paneSize, MARGIN, document.content.layers)),
      ),
    [channels, document],
  );

  return (
    <View ref={document.containerRef} testID="panel" collapsable={false} style={[clippedStyle, paneSize]}>
      <BackgroundComponent background={background.background} />
      <PanelGestures
        channels={channels}
        selected={active && tr(`screens.contentCreator.layers.kinds.${active.record.kind}`)}
        // The rest of a double tap in a store would deselect the layer that has just got its picture.
        onTap={() => isTapDropped() || document.setActive()}
      >
        <AnchorLines channels={channels} size={paneSize} />
        <DraggableLayer host={host} mode={mode} channels={channels} />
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
