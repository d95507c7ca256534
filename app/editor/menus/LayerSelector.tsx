import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { makeStyles } from '../../core/theme/ThemeContext';
import { FlashList } from '../../platform/scrolling/FlashList';
import type { EditorHost } from '../EditorHost';
import type { EditorMode } from '../EditorMode';
import { LayerTile, TILE_ROW } from './LayerTile';

/** All layers, the front one first, along the right edge. */
export const LayerSelector = observer(function LayerSelector({
  host,
  mode,
}: {
  host: EditorHost;
  mode: EditorMode;
}) {
  const styles = useStyles();
  const layers = [...host.document.allDraggables].reverse();
  return (
    <View testID="layer-selector" style={[styles.column, { height: layers.length * TILE_ROW + 2 }]}>
      <FlashList
        data={layers}
        keyExtractor={({ record }) => record.id}
        getItemType={({ record }) => record.kind}
        maintainVisibleContentPosition={{ disabled: true }}
        contentContainerStyle={host.menu.secondaryMenu ? styles.aboveControls : undefined}
        showsVerticalScrollIndicator={false}
        renderItem={({ item }) => <LayerTile layer={item} host={host} mode={mode} />}
      />
    </View>
  );
});

const useStyles = makeStyles((theme) => ({
  // The open controls cover the list's end. The padding lets the last tile scroll out from under them.
  aboveControls: { paddingBottom: TILE_ROW },
  column: {
    position: 'absolute',
    right: 0,
    width: TILE_ROW + 2,
    maxHeight: '100%',
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 10,
    borderColor: theme['color-basic-focus-border'],
    backgroundColor: theme['background-basic-color-2'],
  },
}));
