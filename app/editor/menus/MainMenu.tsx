import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { MenuButton, type MenuItem } from '../../ui';
import type { EditorMode } from '../canvas/EditorMode';
import type { EditorHost } from '../EditorHost';
import { viewsOf } from '../layers/layerKinds';

const closeMenuButton = ({ document }: EditorHost): MenuItem => ({
  icon: 'close-circle-outline',
  title: tr('screens.contentCreator.squad.close'),
  onPress: () => document.setActive(),
});

/** The selected layer's buttons, or else the document's. */
export const MainMenu = observer(function MainMenu({ host, mode }: { host: EditorHost; mode: EditorMode }) {
  const styles = useStyles();
  const { active } = host.document;
  const items = active ? [closeMenuButton(host), ...viewsOf(active).menu(active, host)] : mode.mainMenu(host);
  return (
    <View testID="main-menu" style={[styles.bar, { paddingBottom: useSafeAreaInsets().bottom || space(2) }]}>
      {/* Each kind's row begins at its start, wherever the last one was left. */}
      <ScrollView
        key={active?.store.kind}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        {items.map((item) => (
          <MenuButton key={`${item.title} ${item.icon}`} item={item} />
        ))}
      </ScrollView>
    </View>
  );
});

const useStyles = makeStyles((theme) => ({
  bar: { paddingTop: 14, backgroundColor: theme['background-basic-color-2'] },
  row: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: space(2) },
}));
