import { observer } from 'mobx-react-lite';

import { tr } from '../../i18n/tr';
import type { MenuItem } from '../../ui';
import type { EditorHost } from '../EditorHost';
import type { EditorMode } from '../EditorMode';
import { viewsOf } from '../layers/layerKinds';
import { MenuBar } from './MenuBar';

const closeMenuButton = ({ document }: EditorHost): MenuItem => ({
  icon: 'close-circle-outline',
  title: tr('screens.contentCreator.squad.close'),
  onPress: () => document.setActive(),
});

/** The buttons of the selected layer, or of the document if none is selected. */
export const MainMenu = observer(function MainMenu({ host, mode }: { host: EditorHost; mode: EditorMode }) {
  const { active } = host.document;
  const items = active
    ? [closeMenuButton(host), ...viewsOf(active).buttons(active, host)]
    : mode.buttons(host);
  // The key remounts the bar for another kind of layer, so that it isn't still scrolled to the side.
  return <MenuBar key={active?.record.kind} items={items} />;
});
