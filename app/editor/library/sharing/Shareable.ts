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
 * One kind of thing that users make for each other: templates, or card designs. Every change shows at once
 * in the cached lists, and is taken back when it fails.
 */
export interface Shareable<Item> {
  /** Toggles. A failure is only logged; those of the other changes reject. */
  like(item: Item): Promise<unknown>;
  remove(item: Item): Promise<unknown>;
  changeAccess(item: Item, access: AccessLevel): Promise<unknown>;
  share(item: Item, user: { id: string }): Promise<unknown>;
  unshare(item: Item, user: { id: string }): Promise<unknown>;
  sharedUsers(item: Item, text: string): UserSource;
  sharingList(item: Item, type: SharingMode): Destination;
  texts: { settings: string; share: string; remove: string; confirmRemoval: string; access: AccessTexts };
}
