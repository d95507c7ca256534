import { tr } from '../../i18n/tr';
import { BorderIcon, type MenuItem, ShadowIcon } from '../../ui';
import type { EditorHost } from '../EditorHost';
import { borderMenu, colorMenu, opacityMenu, shadowMenu } from './decorationMenus';
import { toolButton } from './toolButton';

const decorations = {
  color: { title: 'screens.contentCreator.text.color', icon: 'color-palette-outline', open: colorMenu },
  border: { title: 'screens.contentCreator.photo.border', customIcon: BorderIcon, open: borderMenu },
  shadow: { title: 'screens.contentCreator.text.shadow', customIcon: ShadowIcon, open: shadowMenu },
  opacity: { title: 'screens.contentCreator.text.opacity', icon: 'droplet-outline', open: opacityMenu },
} as const;

/** The buttons that several kinds of layer share, in the order of `names`. */
export const decorationButtons = (host: EditorHost, ...names: (keyof typeof decorations)[]): MenuItem[] =>
  names.map((name) => {
    const { title, open, ...look } = decorations[name];
    return toolButton(host, open, { ...look, title: tr(title) });
  });
