import { StyleSheet } from 'react-native';

import type { PlayerList } from '../../api/generated/playerFragments';
import { ShortCard } from '../../cards/ShortCard';
import { tr } from '../../i18n/tr';
import { Picture } from '../../ui';
import { playerKey } from './PostDraft';
import { type GalleryProps, SortableGallery, type TileKind } from './SortableGallery';

const TILE_WIDTH = 100;
const CARD_HEIGHT = 118;

const photoTile: TileKind<string> = {
  height: TILE_WIDTH,
  keyOf: (path) => path,
  labelOf: () => tr('common.photo'),
  render: (path) => <Picture source={{ uri: path }} style={styles.photo} />,
};

const playerTile: TileKind<PlayerList> = {
  height: CARD_HEIGHT,
  keyOf: playerKey,
  labelOf: (player) => player.fullname,
  render: (player) => (
    <ShortCard
      player={{ player, position: player.position }}
      cardWidth={TILE_WIDTH}
      cardHeight={CARD_HEIGHT}
      username
      fullAvatar
    />
  ),
};

export const ImageGallery = (props: GalleryProps<string>) => <SortableGallery tile={photoTile} {...props} />;

export const PlayerGallery = (props: GalleryProps<PlayerList>) => (
  <SortableGallery tile={playerTile} {...props} />
);

// Otherwise a browser would drag the picture as a file.
const styles = StyleSheet.create({
  photo: { width: TILE_WIDTH, height: TILE_WIDTH, borderRadius: 8, pointerEvents: 'none' },
});
