import { useEffect } from 'react';

import { rootStore } from '../../core/rootStore';
import { hasTexts, isListOf, StoredValue } from '../../core/storage';
import { appState } from '../../platform/device/appState';
import type { LineUp } from '../model/EditedSquad';
import type { ShownSquad, SquadDraft } from './SquadDraft';

interface UnsavedSquad {
  /** Whose squad, and which: a new one is known by its market, if it has one. */
  key: string;
  squad: ShownSquad;
  edits: LineUp;
}

const stored = new StoredValue<UnsavedSquad[]>('unsavedSquads', () => [], isListOf(hasTexts('key')));

const keyOf = ({ id, squad }: SquadDraft) =>
  `${rootStore.auth.safeUid} ${id ?? `new ${squad.platform ?? ''}`}`;

/** Keeps unsaved edits only while the app is in the background: after that they may be saved or given up. */
export function useKeptInBackground(draft: SquadDraft): void {
  useEffect(
    () =>
      appState.onChange((state) => {
        const { editable, squad, edits } = draft;
        if (!editable) return;
        const key = keyOf(draft);
        const unsaved = state === 'background' && edits ? [{ key, squad, edits }] : [];
        stored.update((all) => [...all.filter((kept) => kept.key !== key), ...unsaved]);
      }),
    [draft],
  );
}

/** A squad begins with what was on its pitch when the system ended the app. */
export function restoreUnsavedSquad(draft: SquadDraft): void {
  if (draft.id !== undefined && draft.viewOnly) return;
  const key = keyOf(draft);
  const kept = stored.get().find((each) => each.key === key);
  if (!kept) return;
  // First, so that one that can't be shown is in the way only once.
  stored.update((all) => all.filter((each) => each.key !== key));
  draft.resume(kept);
}
