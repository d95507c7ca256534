import { useState } from 'react';

import { wait } from '../../core/timers';
import { SquadViewType } from '../../game/enums';
import { tr } from '../../i18n/tr';
import { InputAlert } from '../../ui';
import type { SquadDraft } from './SquadDraft';

/** Opening a screen or an alert while the dialog and its keyboard are still closing jams them. */
const CLOSING_MS = 800;

/**
 * Asks for the name of a new squad or a duplicate, and keeps it if saving fails. `dialog` can be rendered
 * anywhere in the screen.
 */
export function useNameDialog(draft: SquadDraft, onName: (name: string) => Promise<void>) {
  const [visible, setVisible] = useState(false);
  const dialog = (
    <InputAlert
      key={draft.id}
      keepText
      visible={visible}
      title={tr(`screens.squads.dialog.${draft.mode === SquadViewType.New ? 'titleNew' : 'titleDuplicate'}`)}
      description={tr('screens.squads.dialog.description')}
      placeholder={tr('screens.squads.dialog.placeholder')}
      onOk={(name) => {
        setVisible(false);
        void draft.runExclusive(() => wait(CLOSING_MS).then(() => onName(name)));
      }}
      onCancel={() => setVisible(false)}
    />
  );
  return { dialog, askName: () => setVisible(!draft.busy) };
}
