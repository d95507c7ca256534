import { useQuery } from '@apollo/client/react';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { ASSET_GROUPS } from '../../../api/documents/library';
import { tr } from '../../../i18n/tr';
import { MenuButton } from '../../../ui';
import { BottomSheet, BottomSheetFlatList, type BottomSheetHandle } from '../../../ui/sheets/BottomSheet';
import { type ImageEntry, ImageSelectorComponent } from '../../menus/ImageSelectorComponent';
import type { MenuStore, PictureOrigin } from '../../menus/MenuStore';
import { editorPictures } from '../../model/pictures';

const snapPoints: `${number}%`[] = ['85%'];

/** Asks the user where to take a picture from. Open while `menu.onImageOrigin` is set. */
export const ImageSheet = observer(function ImageSheet({ menu }: { menu: MenuStore }) {
  return menu.onImageOrigin && <OpenSheet menu={menu} />;
});

function OpenSheet({ menu }: { menu: MenuStore }) {
  const sheet = useRef<BottomSheetHandle>(null);
  useEffect(() => sheet.current?.expand(), []);
  return (
    <BottomSheet
      ref={sheet}
      accessibilityLabel={tr('screens.editor.image')}
      snapPoints={snapPoints}
      backdrop
      safeBottom
      onClose={() => menu.closeImageSheet()}
    >
      <MenuButton
        item={{ title: '', icon: 'close-circle-outline', onPress: () => sheet.current?.close() }}
        accessibilityLabel={tr('screens.contentCreator.squad.close')}
        style={styles.close}
      />
      <ImageSelectorContainer onSelected={(origin) => menu.closeImageSheet(origin)} />
    </BottomSheet>
  );
}

function ImageSelectorContainer({ onSelected }: { onSelected: (origin: PictureOrigin) => void }) {
  const groups = useQuery(ASSET_GROUPS, { fetchPolicy: 'cache-and-network' }).data?.groups ?? [];
  const photo = tr('screens.contentCreator.menu.photo');
  const items: (ImageEntry & { origin: PictureOrigin })[] = [
    { id: 'photo', title: photo, source: editorPictures.photoTile, origin: 'photo' },
    { id: 'players', title: 'Faces', source: editorPictures.facesTile, origin: 'player' },
    ...groups.map(({ id, name, imagePath }) => ({
      id,
      title: name,
      source: imagePath,
      origin: { groupId: id, name },
    })),
  ];
  return (
    <ImageSelectorComponent
      List={BottomSheetFlatList}
      items={items}
      hasTitle
      onSelected={({ origin }) => onSelected(origin)}
    />
  );
}

const styles = StyleSheet.create({ close: { alignSelf: 'flex-end' } });
