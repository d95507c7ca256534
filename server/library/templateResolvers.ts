import { urlField } from '../graph/urlField.ts';
import type { Context, Resolvers } from '../graph/Context.ts';
import type { PageArgs } from '../graph/paging.ts';
import { requirePermission } from '../graph/permissions.ts';
import { sharedWithCaller, shelfFields } from '../shelves/shelfFields.ts';
import {
  changeItemAccess,
  listShelf,
  removeItem,
  shareItem,
  toggleItemLike,
  unshareItem,
  usersSharedWith,
  type SharingArgs,
  type ShelfTab,
} from '../shelves/shelves.ts';
import { callingUser } from '../users/users.ts';
import { withoutStarterType } from './starters.ts';
import { addTemplate, CURRENT_VERSION, templateShelf } from './templates.ts';
import { ownPicture, ownUpload } from './uploads.ts';

type SearchArgs = PageArgs & { text: string };

interface SaveArgs {
  name?: string | null;
  url?: string | null;
  contentPath?: string | null;
  access?: string | null;
  assets?: (string | null)[] | null;
}

const searchOf = (tab: ShelfTab) => (_: unknown, args: SearchArgs, context: Context) =>
  listShelf(context, templateShelf, tab, args);

function saveTemplate(_: unknown, args: SaveArgs, context: Context) {
  requirePermission(context, 'template');
  const { address: url, width, height } = ownPicture(context, args.url);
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
  return addTemplate(
    context.db,
    template,
    (args.assets ?? []).map((id) => id && withoutStarterType(id)),
  );
}

export const templateResolvers = {
  Template: {
    ...shelfFields,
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
      usersSharedWith(context, templateShelf, args),
  },
  Mutation: {
    saveTemplateV6: saveTemplate,
    likeTemplate: (_, { id }: { id: string }, context) => toggleItemLike(context, templateShelf, id),
    removeTemplate: (_, { id }: { id: string }, context) => removeItem(context, id),
    changeTemplateAccess: (_, args: { id: string; access: string }, context) =>
      changeItemAccess(context, templateShelf, args),
    shareTemplate: (_, args: SharingArgs, context) => shareItem(context, templateShelf, args),
    unshareTemplate: (_, args: SharingArgs, context) => unshareItem(context, templateShelf, args),
  },
} satisfies Resolvers;
