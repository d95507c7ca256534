import { Group } from '@shopify/react-native-skia';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { makeStyles, useTheme } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { StillDrawing } from '../../platform/drawing/StillDrawing';
import { dropSecondTap } from '../../platform/taps/taps';
import { Icon, Picture, Touchable } from '../../ui';
import { lookOf } from '../canvas/drawing/layerLook';
import type { EditorHost } from '../EditorHost';
import type { EditorMode } from '../EditorMode';
import { selectLayer, viewsOf } from '../layers/layerKinds';
import { TileItemWidth } from '../layers/LayerKindViews';
import type { Layer } from '../model/DraggableItemStore';
import { fitRect } from '../model/geometry';
import { editorPictures } from '../model/pictures';

const TILE = 100;
const MARGIN = 10;
export const TILE_ROW = TILE + 2 * MARGIN;

interface LayerTileProps {
  layer: Layer;
  host: EditorHost;
  mode: EditorMode;
}

export const LayerTile = observer(function LayerTile({ layer, host, mode }: LayerTileProps) {
  const styles = useStyles();
  const { document } = host;
  const { Tile } = viewsOf(layer);
  const selected = document.active === layer;
  return (
    <View testID={`tile-${layer.record.id}`} style={styles.row}>
      <Touchable
        aria-label={tr(`screens.contentCreator.layers.kinds.${layer.record.kind}`)}
        aria-selected={selected}
        style={[styles.tile, selected && styles.selected]}
        onPress={() => (mode.onLayerPress ?? selectLayer)(layer, host)}
      >
        <Picture source={editorPictures.smallCheckerboard} style={styles.background} />
        <View style={styles.picture}>
          {Tile ? <Tile record={layer.record} /> : <DrawnTile layer={layer} />}
        </View>
      </Touchable>
      <Corner action="up" onPress={() => document.upLayer(layer)} />
      <Corner action="down" onPress={() => document.downLayer(layer)} />
      <Corner action="copy" onPress={() => document.duplicate(layer)} />
      <Corner
        action="delete"
        onPress={() => {
          // The next tile moves under the finger, and a deleted layer can't be restored.
          dropSecondTap();
          document.delete(layer);
        }}
      />
    </View>
  );
});

/** The layer without its rotation, scaled down to fit the tile but never up. */
const DrawnTile = observer(function DrawnTile({ layer }: { layer: Layer }) {
  const record = layer.record;
  const { x, y, width, height } = record.frame;
  const Drawing = viewsOf(layer).Drawing!;
  const fitSize = fitRect(height, width, TileItemWidth);
  return (
    <StillDrawing name={lookOf(record)} {...fitSize}>
      <Group transform={[{ scale: fitSize.width / width }, { translateX: -x }, { translateY: -y }]}>
        <Drawing record={record} />
      </Group>
    </StillDrawing>
  );
});

const corners = {
  up: { icon: 'arrow-upward-outline', position: { top: 0, left: 0 } },
  down: { icon: 'arrow-downward-outline', position: { bottom: 0, left: 0 } },
  copy: { icon: 'copy-outline', position: { top: 0, right: 0 } },
  delete: { icon: 'trash-2-outline', position: { bottom: 0, right: 0 } },
} as const;

function Corner({ action, onPress }: { action: keyof typeof corners; onPress(): void }) {
  const styles = useStyles();
  const tintColor = useTheme()['text-control-color'];
  const { icon, position } = corners[action];
  return (
    <Touchable
      aria-label={tr(`screens.contentCreator.layers.${action}`)}
      style={[styles.corner, position]}
      onPress={onPress}
    >
      <View style={styles.dot}>
        <Icon name={icon} width={12} height={12} tintColor={tintColor} />
      </View>
    </Touchable>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const useStyles = makeStyles((theme) => ({
  row: { width: TILE_ROW, height: TILE_ROW, ...centred },
  tile: {
    width: TILE,
    height: TILE,
    ...centred,
    overflow: 'hidden',
    borderRadius: 10,
    borderWidth: 1,
    borderColor: theme['color-basic-focus-border'],
  },
  selected: { borderWidth: 2, borderColor: theme['text-primary-color'] },
  background: { position: 'absolute', width: TILE, height: TILE },
  picture: { pointerEvents: 'none' },
  // Larger than the dot, to be easy to hit, but small enough to leave room for a tap on the tile.
  corner: { position: 'absolute', width: 40, height: 40, ...centred },
  dot: {
    width: 20,
    height: 20,
    borderRadius: 10,
    ...centred,
    backgroundColor: theme['color-primary-default'],
  },
}));
