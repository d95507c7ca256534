import { useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import { showOpUI } from '../../../core/errors/flashMessages';
import { navigate } from '../../../core/navigation/navigate';
import { tr } from '../../../i18n/tr';
import { dialogs } from '../../../platform/dialogs/dialogs';
import { confirmDeletion } from '../../../ui';
import type { Shelf } from '../shelves/Shelf';
import type { AccessLevel } from './accessLevels';

/** What an author can do with his own items. Spread `accessModal` over an `AccessLevelModal`. */
export function useItemSettings<Item>(shelf: Shelf<Item>) {
  const navigation = useNavigation();
  const [changing, setChanging] = useState<Item>();

  const showSettings = useCallback(
    (item: Item) => {
      const { texts } = shelf;
      const remove = () => showOpUI(shelf.remove(item));
      const rows: [text: string, action?: () => void][] = [
        [tr('screens.editor.sharingList'), () => navigate(navigation, ...shelf.sharingList(item, 'unshare'))],
        [texts.share, () => navigate(navigation, ...shelf.sharingList(item, 'share'))],
        [tr('screens.editor.changeAccessLevel'), () => setChanging(item)],
        [texts.remove, () => confirmDeletion(texts.confirmRemoval, texts.remove, remove)],
        [tr('common.cancel')],
      ];
      dialogs.actionSheet(
        {
          title: texts.settings,
          options: rows.map(([text]) => text),
          destructiveButtonIndex: rows.length - 2,
          cancelButtonIndex: rows.length - 1,
        },
        (index) => index !== undefined && rows[index]?.[1]?.(),
      );
    },
    [navigation, shelf],
  );

  const accessModal = {
    ...shelf.texts.access,
    isVisible: changing !== undefined,
    onClose: () => setChanging(undefined),
    onAccessLevelChange(level: AccessLevel) {
      setChanging(undefined);
      if (changing !== undefined) showOpUI(shelf.changeAccess(changing, level));
    },
  };

  return { showSettings, accessModal };
}
