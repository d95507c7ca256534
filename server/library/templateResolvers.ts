/*
 * Connects the template queries and mutations to the sharing functions. Searches, likes, access
 * changes and sharing are passed on together with templateSharing, which names the table, while
 * removal needs just the id. Saving is put together here: it checks the uploads, builds the record
 * and leaves the writing to addTemplate.
 */
import { urlField } from '../graph/urlField.ts';
import type { Context, Resolvers } from '../graph/Context.ts';
import type { PageArgs } from '../graph/paging.ts';
import { requirePermission } from '../graph/permissions.ts';
import { sharedWithCaller, sharedFields } from '../sharing/sharedFields.ts';
import {
  changeItemAccess,
  listShared,
  removeItem,
  shareItem,
  toggleItemLike,
  unshareItem,
  usersSharedWith,
  type SharingArgs,
  type SharingTab,
} from '../sharing/sharing.ts';
import { callingUser } from '../users/users.ts';
import { withoutStarterType } from './starters.ts';
import { addTemplate, CURRENT_VERSION, templateSharing } from './templates.ts';
import { ownPicture, ownUpload } from './uploads.ts';

type SearchArgs = PageArgs & { text: string };

/**
 * A client may leave out any of these. A missing name becomes empty and a missing access private,
 * but a missing file is refused.
 */
interface SaveArgs {
  name?: string | null;
  url?: string | null;
  contentPath?: string | null;
  access?: string | null;
  assets?: (string | null)[] | null;
}

const searchOf = (tab: SharingTab) => (_: unknown, args: SearchArgs, context: Context) =>
  listShared(context, templateSharing, tab, args);

function saveTemplate(_: unknown, args: SaveArgs, context: Context) {
  requirePermission(context, 'template');
  // Both files must be the caller's own, and this one must also be a picture. A failed check
  // throws before anything is written.
  const { address: url, width, height } = ownPicture(context, args.url);
  // The author, time, size and version come from the server's own data, so a client has no way to
  // set them.
  const template = {
    authorId: callingUser(context).id,
    name: args.name ?? '',
    access: args.access ?? 'private',
    created: context.clock.now(),
    url,
    contentPath: ownUpload(context, args.contentPath).address,
    width,
    height,
    version: CURRENT_VERSION,
  };
  // The app may send a starter's id, so background:x is cut to x, the id of the asset itself. Null
  // entries pass through and match no asset in the query of addTemplate.
  return addTemplate(
    context.db,
    template,
    (args.assets ?? []).map((id) => id && withoutStarterType(id)),
  );
}

export const templateResolvers = {
  Template: {
    ...sharedFields,
    sharedToMe: sharedWithCaller,
    url: urlField('url'),
    contentPath: urlField('contentPath'),
  },
  Query: {
    templateCommunitySearch: searchOf('community'),
    templateMySearch: searchOf('my'),
    templateStoreSearch: searchOf('store'),
    templateSharedSearch: searchOf('shared'),
    templateSharedUsersList: (_, args: SearchArgs & { id: string }, context) =>
      usersSharedWith(context, templateSharing, args),
  },
  Mutation: {
    saveTemplateV6: saveTemplate,
    likeTemplate: (_, { id }: { id: string }, context) => toggleItemLike(context, templateSharing, id),
    removeTemplate: (_, { id }: { id: string }, context) => removeItem(context, id),
    changeTemplateAccess: (_, args: { id: string; access: string }, context) =>
      changeItemAccess(context, templateSharing, args),
    shareTemplate: (_, args: SharingArgs, context) => shareItem(context, templateSharing, args),
    unshareTemplate: (_, args: SharingArgs, context) => unshareItem(context, templateSharing, args),
  },
} satisfies Resolvers;
