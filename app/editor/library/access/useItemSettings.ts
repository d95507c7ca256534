import { useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import { showOpUI } from '../../../core/errors/showOutcome';
import { navigate } from '../../../core/navigation/navigate';
import { tr } from '../../../i18n/tr';
import { dialogs } from '../../../platform/dialogs/dialogs';
import { confirmDeletion } from '../../../ui';
import type { Shareable } from '../sharing/Shareable';
import type { AccessLevel } from './accessLevels';

/** The settings menu of an author's own items. Spread `accessModal` over an `AccessLevelModal`. */
export function useItemSettings<Item>(shareable: Shareable<Item>) {
  const navigation = useNavigation();
  const [changing, setChanging] = useState<Item>();

  const showSettings = useCallback(
    (item: Item) => {
      const { texts } = shareable;
      const remove = () => showOpUI(shareable.remove(item));
      const rows: [text: string, action?: () => void][] = [
        [
          tr('screens.editor.sharingList'),
          () => navigate(navigation, ...shareable.sharingList(item, 'unshare')),
        ],
        [texts.share, () => navigate(navigation, ...shareable.sharingList(item, 'share'))],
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
    [navigation, shareable],
  );

  const accessModal = {
    ...shareable.texts.access,
    isVisible: changing !== undefined,
    onClose: () => setChanging(undefined),
    onAccessLevelChange(level: AccessLevel) {
      setChanging(undefined);
      if (changing !== undefined) showOpUI(shareable.changeAccess(changing, level));
    },
  };

  return { showSettings, accessModal };
}
