import { useState } from 'react';

import { showError } from '../../../../core/errors/flashMessages';
import { logError } from '../../../../core/errors/logError';
import type { ScreenProps } from '../../../../core/navigation/feature';
import { close } from '../../../../core/navigation/navigate';
import { rootStore } from '../../../../core/rootStore';
import { smoothTimer } from '../../../../core/timers';
import { tr } from '../../../../i18n/tr';
import { ToolScreen } from '../../../fitting/ToolScreen';
import type { AccessLevel } from '../../access/accessLevels';
import { RarityDraft } from './RarityDraft';
import { RarityEditor } from './RarityEditor';
import { addPlayerVersion } from './rarityFiles';
import { SavingAnimation } from './SavingAnimation';

/** How long the success animation is shown before the screen closes. */
const SUCCESS_MS = 3000;

/** Makes a card design out of a photo, and hands it back. */
export function RarityEditorContainer({ navigation, route }: ScreenProps<'rarityEditor'>) {
  const { player, imagePath } = route.params;
  const [draft] = useState(() => new RarityDraft(player.playerVersion, imagePath));
  const [stage, setStage] = useState<'editing' | 'saving' | 'completed'>('editing');

  async function save(access: AccessLevel) {
    setStage('saving');
    try {
      const version = await addPlayerVersion({ ...(await draft.written()), name: draft.name!, access });
      // If the user has left already, the store would take the design for their choice.
      if (navigation.isFocused()) rootStore.navigation.pushPlayerVersion(version);
      setStage('completed');
      smoothTimer(close, SUCCESS_MS, navigation, route);
    } catch (failure) {
      logError('Unable to add a player version', failure);
      showError(tr('error'), tr('screens.editor.addingError'));
      // Returns to the last phase with everything the user has made, so that "Next" retries.
      setStage('editing');
    }
  }

  return (
    <ToolScreen>
      {stage === 'editing' ? (
        <RarityEditor player={player} draft={draft} onDone={(access) => void save(access)} />
      ) : (
        <SavingAnimation completed={stage === 'completed'} />
      )}
    </ToolScreen>
  );
}
