import { useEffect } from 'react';

import { rootStore } from '../../core/rootStore';
import { hasTexts, isListOf, StoredValue } from '../../core/storage';
import { appState } from '../../platform/device/appState';
import type { SquadDraft, Unsaved } from './SquadDraft';

interface Kept extends Unsaved {
  /** Whose squad, and which: a new one is known by its market, if it has one. */
  key: string;
}

const stored = new StoredValue<Kept[]>('unsavedSquads', () => [], isListOf(hasTexts('key', 'newSquadKey')));

const keyOf = ({ id, squad }: SquadDraft, owner = rootStore.auth.safeUid) =>
  `${owner} ${id ?? `new ${squad.platform ?? ''}`}`;

/** A guest who is led to sign up may sign in to another account, and goes on there with his new squad. */
const ownerlessKeyOf = (draft: SquadDraft) => (draft.id === undefined ? keyOf(draft, '') : keyOf(draft));

function keep(draft: SquadDraft, wanted: boolean, key = keyOf(draft)): void {
  const { editable, squad, edits, newSquadKey } = draft;
  if (!editable) return;
  const unsaved = wanted && edits ? [{ key, squad, edits, newSquadKey }] : [];
  stored.update((all) => [...all.filter((kept) => kept.key !== key), ...unsaved]);
}

/** Keeps unsaved edits only while the app is in the background: after that they may be saved or given up. */
export function useKeptInBackground(draft: SquadDraft): void {
  useEffect(() => {
    const owner = rootStore.auth.safeUid;
    const stop = appState.onChange((state) => keep(draft, state === 'background'));
    return () => {
      stop();
      const { safeUid, registrationCompleted } = rootStore.auth;
      // A guest is led to sign up, and comes back to this screen.
      if (safeUid === owner && !registrationCompleted) keep(draft, true, ownerlessKeyOf(draft));
    };
  }, [draft]);
}

/** A squad begins with what was on its pitch when the system ended the app. */
export function restoreUnsavedSquad(draft: SquadDraft): void {
  if (draft.id !== undefined && draft.viewOnly) return;
  const keys = [keyOf(draft), ownerlessKeyOf(draft)];
  const kept = stored.get().find(({ key }) => keys.includes(key));
  if (!kept) return;
  // First, so that one that can't be shown is in the way only once.
  stored.update((all) => all.filter(({ key }) => key !== kept.key));
  draft.resume(kept);
}
