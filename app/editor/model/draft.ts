import { setString } from '../../core/storage';
import { quickStorage } from '../../platform/storage/quickStorage';
import { readDocument } from './format/readDocument';
import { writeDocument } from './format/writeDocument';
import type { DocumentContent } from './layers';

const DRAFT_KEY = 'editorState';

/** Its pictures stay where they are on the device. */
export const saveDraft = (content: DocumentContent): void =>
  setString(DRAFT_KEY, JSON.stringify(writeDocument(content)));

export const clearDraft = (): void => setString(DRAFT_KEY, '');

export const hasDraft = (): boolean => !!quickStorage.get<string>(DRAFT_KEY);

/** Throws when it can't be read. */
export const readDraft = (): DocumentContent =>
  readDocument(JSON.parse(quickStorage.get<string>(DRAFT_KEY) ?? ''));
