import { observer } from 'mobx-react-lite';
import { useEffect, useMemo } from 'react';
import { View } from 'react-native';

import { makeStyles } from '../../core/theme/ThemeContext';
import { clippedStyle } from '../../platform/views/styles';
import { Picture } from '../../ui';
import type { EditorHost } from '../EditorHost';
import { ImageSheet } from '../layers/image/ImageSheet';
import { Eyedropper } from '../menus/colors/Eyedropper';
import { LayerSelector } from '../menus/LayerSelector';
import { MainMenu } from '../menus/MainMenu';
import { SecondaryMenu } from '../menus/SecondaryMenu';
import { editorPictures } from '../pictures';
import type { EditorMode } from './EditorMode';
import { PanelComponent } from './PanelComponent';

interface EditorProps extends EditorHost {
  mode: EditorMode;
  /** The list of layers. */
  showTopMenu?: boolean;
}

/** The body of every screen that edits a document. */
export const Editor = observer(function Editor(props: EditorProps) {
  const { document, navigation, changePlayerAvatar, playerVersion, mode, showTopMenu } = props;
  const styles = useStyles();
  const host = useMemo(
    () => ({ document, navigation, changePlayerAvatar, playerVersion }),
    [document, navigation, changePlayerAvatar, playerVersion],
  );
  useEffect(() => {
    document.left = false;
    return () => void (document.left = true);
  }, [document]);
  return (
    <View style={styles.editor}>
      <View style={styles.table}>
        <View style={document.paneSize}>
          <Picture source={editorPictures.checkerboard} style={[styles.behind, document.paneSize]} />
          <PanelComponent host={host} mode={mode} />
          <PanelEyedropper document={document} />
        </View>
        {showTopMenu && <LayerSelector host={host} mode={mode} />}
        <SecondaryMenu store={document.menu} />
      </View>
      <MainMenu host={host} mode={mode} />
      <ImageSheet menu={document.menu} />
    </View>
  );
});

const PanelEyedropper = observer(function PanelEyedropper({ document }: Pick<EditorHost, 'document'>) {
  const colors = document.menu.activeColorStore;
  return (
    colors && <Eyedropper colors={colors} containerRef={document.containerRef} area={document.paneSize} />
  );
});

const useStyles = makeStyles((theme) => ({
  editor: { flex: 1 },
  behind: { position: 'absolute' },
  table: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    ...clippedStyle,
    backgroundColor: theme['background-basic-color-1'],
  },
}));
