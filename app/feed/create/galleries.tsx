import { StyleSheet } from 'react-native';

import type { PlayerList } from '../../api/generated/playerFragments';
import { ShortCard } from '../../cards/ShortCard';
import { tr } from '../../i18n/tr';
import { Picture } from '../../ui';
import { playerKey } from './PostDraft';
import { type GalleryProps, SortableGallery, type TileKind } from './SortableGallery';

const tileWidth = 100;
const cardHeight = 118;

const photoTile: TileKind<string> = {
  height: tileWidth,
  keyOf: (path) => path,
  labelOf: () => tr('common.photo'),
  draw: (path) => <Picture source={{ uri: path }} style={styles.photo} />,
};

const playerTile: TileKind<PlayerList> = {
  height: cardHeight,
  keyOf: playerKey,
  labelOf: (player) => player.fullname,
  draw: (player) => (
    <ShortCard
      player={{ player, position: player.position }}
      cardWidth={tileWidth}
      cardHeight={cardHeight}
      username
      fullAvatar
    />
  ),
};

export const ImageGallery = (props: GalleryProps<string>) => <SortableGallery tile={photoTile} {...props} />;

export const PlayerGallery = (props: GalleryProps<PlayerList>) => (
  <SortableGallery tile={playerTile} {...props} />
);

// A browser would start dragging the picture as a file.
const styles = StyleSheet.create({
  photo: { width: tileWidth, height: tileWidth, borderRadius: 8, pointerEvents: 'none' },
});
