import { CardGeneration } from '../../app/game/enums.ts';
import { gameSeasonOf } from '../../app/game/seasons.ts';
import { bestMatches, searchKey } from '../base/textSearch.ts';
import type { Context, Resolvers } from '../graph/Context.ts';
import { pageOf, type PageArgs } from '../graph/paging.ts';
import { refuse, refuseIfLonger } from '../graph/errors.ts';
import { isSeason } from '../players/seasons.ts';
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
import {
  addDesign,
  designsByIds,
  designSharing,
  gameDesigns,
  withLook,
  type DesignRow,
  type NewDesign,
} from './designs.ts';

type InSeason<Args> = Args & { season: string };
type SearchArgs = InSeason<PageArgs & { text: string }>;

const MAX_VALUE_LENGTH = 300;

const searchOf = (tab: SharingTab) => (_: unknown, args: SearchArgs, context: Context) =>
  listShared<DesignRow>(context, designSharing(args.season), tab, args).map(withLook);

function addPlayerVersion(_: unknown, { version }: { version?: NewDesign | null }, context: Context) {
  if (!version || !isSeason(version.season)) refuse('A design needs a season.');
  if (version.generation != null && !Object.hasOwn(CardGeneration, version.generation)) {
    refuse('There is no such generation of cards.');
  }
  for (const value of Object.values(version)) refuseIfLonger(String(value), MAX_VALUE_LENGTH);
  const id = addDesign(context.db, callingUser(context).id, version, context.clock.now());
  return designsByIds(context.db, JSON.stringify([id]))[0];
}

export const designResolvers = {
  PlayerVersion: {
    ...sharedFields,
    shared: sharedWithCaller,
    custom: (design: { authorId?: string }) => design.authorId !== undefined,
  },
  Query: {
    playerVersionUTSearch: (_, args: SearchArgs) =>
      pageOf(
        bestMatches(gameDesigns(gameSeasonOf(args.season)).toReversed(), args.text, ({ name }) =>
          searchKey(name),
        ),
        args,
      ),
    playerVersionCommunitySearch: searchOf('community'),
    playerVersionMySearch: searchOf('my'),
    playerVersionStoreSearch: searchOf('store'),
    playerVersionSharedSearch: searchOf('shared'),
    playerVersionSharedUsersList: (_, args: SearchArgs & { id: string }, context) =>
      usersSharedWith(context, designSharing(args.season), args),
  },
  Mutation: {
    addPlayerVersion,
    likePlayerVersion: (_, args: InSeason<{ versionId: string }>, context) =>
      toggleItemLike(context, designSharing(args.season), args.versionId),
    deletePlayerVersion: (_, { id }: { id: string }, context) => removeItem(context, id),
    changePlayerVersionAccess: (_, args: InSeason<{ id: string; access: string }>, context) =>
      withLook(changeItemAccess<DesignRow>(context, designSharing(args.season), args)),
    sharePlayerVersion: (_, args: InSeason<SharingArgs>, context) =>
      withLook(shareItem<DesignRow>(context, designSharing(args.season), args)),
    unsharePlayerVersion: (_, args: InSeason<SharingArgs>, context) =>
      withLook(unshareItem<DesignRow>(context, designSharing(args.season), args)),
  },
} satisfies Resolvers;
