import { useEffect } from 'react';

import { rootStore } from '../../core/rootStore';
import { hasTexts, StoredValue } from '../../core/storage';
import { SquadViewType } from '../../game/enums';
import { appState } from '../../platform/device/appState';
import type { LineUp, SquadDraft } from './SquadDraft';

interface UnsavedSquad {
  owner: string;
  /** The market of a fantasy squad, else empty. */
  market: string;
  newChemistry: boolean;
  lineUp: LineUp;
}

const stored = new StoredValue<UnsavedSquad | null>('unsavedSquad', () => null, hasTexts('owner', 'market'));

const belonging = ({ squad }: SquadDraft) => ({
  owner: rootStore.auth.safeUid,
  market: squad.platform ?? '',
});

/** Keeps a new squad only while the app is in the background: after that it may be saved or given up. */
export function useKeptInBackground(draft: SquadDraft): void {
  useEffect(() => {
    if (draft.mode !== SquadViewType.New) return;
    return appState.onChange((state) => {
      const { mode, edits: lineUp, squad } = draft;
      const unsaved = state === 'background' && mode === SquadViewType.New && lineUp;
      stored.set(unsaved ? { ...belonging(draft), newChemistry: squad.newChemistry, lineUp } : null);
    });
  }, [draft]);
}

/** A new squad begins with what was on the pitch when the system ended the app. */
export function restoreUnsavedSquad(draft: SquadDraft): void {
  const kept = stored.get();
  const { owner, market } = belonging(draft);
  if (draft.mode !== SquadViewType.New || kept?.owner !== owner || kept.market !== market) return;
  // First, so that one that can't be shown is in the way only once.
  stored.set(null);
  if (kept.newChemistry !== draft.squad.newChemistry) draft.switchChemistryModel();
  draft.edit(kept.lineUp);
}
