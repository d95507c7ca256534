import { editorDraft } from '../../core/editorDraft';
import { rootStore } from '../../core/rootStore';
import { readDocument } from './format/readDocument';
import { writeDocument } from './format/writeDocument';
import type { DocumentContent } from './layers';

/** Its pictures stay where they are on the device. */
export function saveDraft(content: DocumentContent): void {
  const { isAnonymous, uid } = rootStore.auth;
  editorDraft.write(JSON.stringify(writeDocument(content)), isAnonymous ? undefined : uid);
}

export const clearDraft = editorDraft.clear;

export const hasDraft = (): boolean => !!editorDraft.read(rootStore.auth.uid);

/** Throws when it can't be read. */
export const readDraft = (): DocumentContent =>
  readDocument(JSON.parse(editorDraft.read(rootStore.auth.uid)));
