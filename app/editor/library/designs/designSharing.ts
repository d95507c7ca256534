/*
 * Connects the designs that users make to the sharing interface that the store's screens work
 * with. The mutations carry an optimistic response, so Apollo shows the expected result at once
 * and rolls it back if the request fails. Where cached lists must change too, an `update` callback
 * hands the cache to `cached`. `like` logs its own failure, while the other mutations return a
 * promise whose failure is left to the caller.
 */
import { ApiClient } from '../../../api/ApiClient';
import { playerNodeId } from '../../../api/cacheIds';
import {
  CHANGE_PLAYER_VERSION_ACCESS,
  DELETE_PLAYER_VERSION,
  LIKE_PLAYER_VERSION,
  PLAYER_VERSION_SHARED_USERS_LIST,
  SHARE_PLAYER_VERSION,
  UNSHARE_PLAYER_VERSION,
} from '../../../api/documents/designs';
import type { PlayerVersionFullDetails } from '../../../api/generated/playerFragments';
import { logCatch } from '../../../core/errors/logError';
import { EditorNavigatorNodes } from '../../../core/navigation/routes';
import { tr } from '../../../i18n/tr';
import { rarityAccessTexts } from '../access/accessLevels';
import { cachedSharing } from '../sharing/cachedSharing';
import type { Shareable } from '../sharing/Shareable';

/** A design that a user made. Only the "Store" and "Shared" lists ask for `shared`. */
export type UserDesign = PlayerVersionFullDetails & { shared?: boolean };

/**
 * Apollo stores a result under the schema's field name, not under a query's alias, so these names
 * differ from the `versions` that the grid reads.
 */
const fields = {
  my: 'playerVersionMySearch',
  community: 'playerVersionCommunitySearch',
  store: 'playerVersionStoreSearch',
  sharedUsers: 'playerVersionSharedUsersList',
};
/**
 * A design is identified by its id and season together, so both go into the cache id. The season
 * is also given as an argument of the cached fields.
 */
const cached = cachedSharing<UserDesign>(({ id, season }) => ({
  cacheId: playerNodeId(id, season),
  fields,
  args: { season },
}));

const keyOf = ({ id, season }: UserDesign) => ({ id, season });

export const designSharing: Shareable<UserDesign> = {
  // Works as a toggle: if `meLikes` is true, both the intent and the expected answer are false.
  // The grid drops the returned promise, which is why the failure is caught here.
  like: (design) =>
    ApiClient.getInstance()
      .mutate({
        mutation: LIKE_PLAYER_VERSION,
        variables: { versionId: design.id, season: design.season, created: new Date().toISOString() },
        context: { intent: !design.meLikes },
        optimisticResponse: { likePlayerVersion: !design.meLikes },
        // Apollo runs this first with the optimistic answer and again with the server's, after it
        // has undone the changes of the first run.
        update: (cache, { data }) => cached.markLiked(cache, design, data?.likePlayerVersion),
      })
      .catch(logCatch('Unable to like version')),

  remove: (design) =>
    ApiClient.getInstance().mutate({
      mutation: DELETE_PLAYER_VERSION,
      variables: keyOf(design),
      optimisticResponse: { deletePlayerVersion: true },
      // The design leaves the cached lists only on a true answer; a false or empty one changes
      // nothing.
      update: (cache, { data }) => data?.deletePlayerVersion && cached.remove(cache, design),
    }),

  // The order of the spread matters: `shared: false` is just a default that the design's own value
  // replaces, while the new `access` comes last and replaces the old level.
  changeAccess: (design, access) =>
    ApiClient.getInstance().mutate({
      mutation: CHANGE_PLAYER_VERSION_ACCESS,
      variables: { ...keyOf(design), access },
      // If one record lacks `shared`, Apollo treats the whole cached "Store" list as missing.
      optimisticResponse: { changePlayerVersionAccess: { shared: false, ...design, access } },
      // The record to move comes from the answer rather than from `design`, so it already has the
      // new access level.
      update: (cache, { data }) => data && cached.move(cache, data.changePlayerVersionAccess, access),
    }),

  share: (design, user) =>
    ApiClient.getInstance().mutate({
      mutation: SHARE_PLAYER_VERSION,
      variables: { ...keyOf(design), userIds: [user.id] },
      optimisticResponse: { sharePlayerVersion: design },
    }),

  unshare: (design, user) =>
    ApiClient.getInstance().mutate({
      mutation: UNSHARE_PLAYER_VERSION,
      variables: { ...keyOf(design), userIds: [user.id] },
      optimisticResponse: { unsharePlayerVersion: design },
      // The answer describes the design and not the removed user, so both are taken from the
      // arguments.
      update: (cache) => cached.unshare(cache, design, user),
    }),

  sharedUsers: (design, text) => ({
    query: PLAYER_VERSION_SHARED_USERS_LIST,
    variables: { text, ...keyOf(design) },
  }),
  sharingList: (version, type) => [EditorNavigatorNodes.SharingList, { version, type }],

  texts: {
    settings: tr('screens.editor.versionSettings'),
    share: tr('screens.editor.shareCard'),
    remove: tr('screens.editor.deleteCard'),
    confirmRemoval: tr('screens.editor.deleteVersionConfirmation'),
    access: rarityAccessTexts,
  },
};
