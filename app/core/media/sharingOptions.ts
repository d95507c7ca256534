import { tr } from '../../i18n/tr';

export interface SharingOption {
  title: string;
  /** The name of one of the kit's glyphs. */
  leftIcon: 'share-outline' | 'image-outline' | 'layout-outline' | 'layers-outline';
  onPress(): void;
}

type Action = () => void;

export function sharingOptions(
  onShare: Action,
  onSaveJPG: Action,
  onSavePNG: Action,
  onSaveTemplate?: Action,
): SharingOption[] {
  const rows: SharingOption[] = [
    { title: tr('screens.contentCreator.sharing.share'), leftIcon: 'share-outline', onPress: onShare },
    { title: tr('screens.contentCreator.sharing.saveJPG'), leftIcon: 'image-outline', onPress: onSaveJPG },
    { title: tr('screens.contentCreator.sharing.savePNG'), leftIcon: 'layout-outline', onPress: onSavePNG },
  ];
  if (onSaveTemplate) {
    rows.push({
      title: tr('screens.contentCreator.sharing.saveTemplate'),
      leftIcon: 'layers-outline',
      onPress: onSaveTemplate,
    });
  }
  return rows;
}
