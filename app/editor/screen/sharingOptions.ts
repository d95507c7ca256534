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
  const rows = [
    ['share', ShareIconOutline, onShare],
    ['saveJPG', glyph('image-outline'), onSaveJPG],
    ['savePNG', glyph('layout-outline'), onSavePNG],
    ['saveTemplate', glyph('layers-outline'), onSaveTemplate],
  ] as const;
  return rows.flatMap(([name, icon, onPress]) =>
    onPress ? { title: tr(`screens.contentCreator.sharing.${name}`), icon, onPress } : [],
  );
}
