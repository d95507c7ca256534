import { autorun } from 'mobx';
import { useEffect } from 'react';

import { rootStore } from '../../core/rootStore';
import { hasTexts, isListOf, StoredValue } from '../../core/storage';
import { authClient } from '../../platform/backend/auth';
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

/** On open screens. Their edits are not offered to a second screen. */
const openDrafts = new Set<SquadDraft>();

const isOpen = ({ newSquadKey }: Kept) => [...openDrafts].some((draft) => draft.newSquadKey === newSquadKey);

/** Keeps the edits on the device until they are saved or given up: the app can end at any time. */
export function useStoredEdits(draft: SquadDraft): void {
  useEffect(() => {
    const owner = rootStore.auth.safeUid;
    let kept: Kept | undefined;
    function replaceKept(next: Kept | undefined) {
      const old = kept;
      kept = next;
      if (!old && !next) return;
      const others = stored.get().filter(({ newSquadKey }) => newSquadKey !== old?.newSquadKey);
      stored.set(next ? [...others, next] : others);
    }

    openDrafts.add(draft);
    const stop = autorun(() => {
      const { editable, squad, edits, newSquadKey } = draft;
      replaceKept(editable && edits ? { key: keyOf(draft, owner), squad, edits, newSquadKey } : undefined);
    });
    // An account that is gone leaves nothing on the device.
    const stopWatching = authClient.watchEnd(({ canReturn }) => !canReturn && draft.reset());
    return () => {
      stop();
      stopWatching();
      openDrafts.delete(draft);
      const { safeUid, registrationCompleted } = rootStore.auth;
      // A guest is led to sign up, and comes back to this screen.
      if (kept && safeUid === owner && !registrationCompleted)
        replaceKept({ ...kept, key: ownerlessKeyOf(draft) });
    };
  }, [draft]);
}

/** A squad begins with what was on its pitch when the app ended. */
export function restoreUnsavedSquad(draft: SquadDraft): void {
  if (draft.id !== undefined && draft.viewOnly) return;
  const keys = [keyOf(draft), ownerlessKeyOf(draft)];
  const kept = stored.get().find((each) => keys.includes(each.key) && !isOpen(each));
  if (!kept) return;
  // First, so that one that can't be shown is in the way only once.
  stored.update((all) => all.filter(({ newSquadKey }) => newSquadKey !== kept.newSquadKey));
  draft.resume(kept);
}
