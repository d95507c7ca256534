import { observer } from 'mobx-react-lite';
import { useEffect, useMemo, useState } from 'react';
import { View } from 'react-native';

import { makeStyles } from '../core/theme/ThemeContext';
import { clippedStyle, inTheMiddle, roomAround } from '../platform/views/styles';
import { Picture } from '../ui';
import { PanelComponent } from './canvas/PanelComponent';
import type { EditorHost } from './EditorHost';
import type { EditorMode } from './EditorMode';
import { ImageSheet } from './layers/image/ImageSheet';
import { Eyedropper } from './menus/colors/Eyedropper';
import { LayerSelector } from './menus/LayerSelector';
import { MainMenu } from './menus/MainMenu';
import { MenuStore } from './menus/MenuStore';
import { SecondaryMenu } from './menus/SecondaryMenu';
import { editorPictures } from './model/pictures';

interface EditorProps extends Omit<EditorHost, 'menu'> {
  mode: EditorMode;
  /** The list of layers. */
  showTopMenu?: boolean;
}

/** The body of every screen that edits a document. */
export const Editor = observer(function Editor(props: EditorProps) {
  const { document, navigation, changePlayerAvatar, playerVersion, mode, showTopMenu } = props;
  const styles = useStyles();
  const [menu] = useState(() => new MenuStore());
  const host = useMemo(
    () => ({ document, menu, navigation, changePlayerAvatar, playerVersion }),
    [document, menu, navigation, changePlayerAvatar, playerVersion],
  );
  useEffect(() => menu.watchSelection(host), [menu, host]);
  // Controls that were opened for one document or mode close with it.
  useEffect(() => () => menu.close(), [menu, document, mode]);
  useEffect(() => {
    document.isClosed = false;
    return () => void (document.isClosed = true);
  }, [document]);
  return (
    <View style={styles.editor}>
      <View style={styles.table}>
        <View style={styles.room}>
          <View style={[inTheMiddle, document.paneSize]}>
            <Picture source={editorPictures.checkerboard} style={[styles.behind, document.paneSize]} />
            <PanelComponent host={host} mode={mode} />
            <PanelEyedropper host={host} />
          </View>
        </View>
        {showTopMenu && <LayerSelector host={host} mode={mode} />}
        <SecondaryMenu store={menu} />
      </View>
      <MainMenu host={host} mode={mode} />
      <ImageSheet menu={menu} />
    </View>
  );
});

const PanelEyedropper = observer(function PanelEyedropper({ host }: { host: EditorHost }) {
  const { document, menu } = host;
  const colors = menu.activeColorStore;
  return (
    colors && <Eyedropper colors={colors} containerRef={document.containerRef} area={document.paneSize} />
  );
});

const useStyles = makeStyles((theme) => ({
  editor: { flex: 1 },
  room: { flex: 1, ...roomAround },
  behind: { position: 'absolute' },
  table: {
    flex: 1,
    justifyContent: 'center',
    ...clippedStyle,
    backgroundColor: theme['background-basic-color-1'],
  },
}));
