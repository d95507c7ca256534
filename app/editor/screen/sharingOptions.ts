import { tr } from '../../i18n/tr';
import { glyph, ShareIconOutline } from '../../ui';
import type { SheetOption } from './OptionsBottomSheet';

type Action = () => void;

export function sharingOptions(
  onShare: Action,
  onSaveJPG: Action,
  onSavePNG: Action,
  onSaveTemplate?: Action,
): SheetOption[] {
  const rows: SheetOption[] = [
    { title: tr('screens.contentCreator.sharing.share'), icon: ShareIconOutline, onPress: onShare },
    { title: tr('screens.contentCreator.sharing.saveJPG'), icon: glyph('image-outline'), onPress: onSaveJPG },
    {
      title: tr('screens.contentCreator.sharing.savePNG'),
      icon: glyph('layout-outline'),
      onPress: onSavePNG,
    },
  ];
  if (onSaveTemplate) {
    rows.push({
      title: tr('screens.contentCreator.sharing.saveTemplate'),
      icon: glyph('layers-outline'),
      onPress: onSaveTemplate,
    });
  }
  return rows;
}
