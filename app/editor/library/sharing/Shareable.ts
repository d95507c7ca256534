import type { OperationVariables, TypedDocumentNode } from '@apollo/client';

import type { SharingUserList } from '../../../api/generated/sharing';
import type { Destination } from '../../../core/navigation/navigate';
import type { SharingMode } from '../../editorRoutes';
import type { AccessLevel, AccessTexts } from '../access/accessLevels';

export interface UserSource {
  query: TypedDocumentNode<{ users: SharingUserList[] }, never>;
  variables: OperationVariables;
}

/**
 * A kind of item that users make and share: templates or card designs. All mutations are optimistic: the
 * cached lists change at once, and are rolled back on failure.
 */
export interface Shareable<Item> {
  /** Toggles the like. A failure is only logged, while the other mutations reject. */
  like(item: Item): Promise<unknown>;
  remove(item: Item): Promise<unknown>;
  changeAccess(item: Item, access: AccessLevel): Promise<unknown>;
  share(item: Item, user: { id: string }): Promise<unknown>;
  unshare(item: Item, user: { id: string }): Promise<unknown>;
  sharedUsers(item: Item, text: string): UserSource;
  sharingList(item: Item, type: SharingMode): Destination;
  texts: { settings: string; share: string; remove: string; confirmRemoval: string; access: AccessTexts };
}
