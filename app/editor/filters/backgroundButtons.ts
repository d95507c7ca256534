/*
 * Builds the menu items that open the enhancement and the filters for the background picture. Both
 * get the same callback, which makes the URI they hand back the new background.
 */
import { tr } from '../../i18n/tr';
import { EditorCopilotScreen } from '../../tours/tours';
import { EffectIcon, EnhancementIcon, type MenuItem } from '../../ui';
import type { EditorHost } from '../EditorHost';
import { createLocalImageBackground } from '../model/backgrounds';
import { showPictureFailure } from '../showPictureFailure';
import { showEnhancement, showFilters } from './openers';

/** The first buttons of the main menu while the background is a picture. */
export function backgroundButtons(host: EditorHost): MenuItem[] {
  const { background } = host.document;
  // The handlers keep the source read here, so the items have to be built again after the
  // background changes. A background without a picture gets no items.
  const { source } = background;
  if (!source) return [];
  const replace = (uri: string) => background.setBackground(createLocalImageBackground(uri));
  return [
    {
      title: tr('screens.contentCreator.enhancement2'),
      textTransform: 'none',
      customIcon: EnhancementIcon,
      newKey: 'enhancementNewUpdate',
      onPress: () =>
        void showEnhancement(host, source, replace).catch((failure: unknown) =>
          showPictureFailure('Read background', failure),
        ),
    },
    {
      title: tr('screens.contentCreator.options.filter'),
      customIcon: EffectIcon,
      context: EditorCopilotScreen.getInstance().getContext('FilterMenu'),
      onPress: () => showFilters(host, source, {}, replace),
    },
  ];
}
