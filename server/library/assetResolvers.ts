/*
 * Answers the queries for asset groups and assets, and the mutation that adds an uploaded asset.
 * An upload has to pass the permission check, the text limits, the group lookup and the ownership
 * check of both pictures before its row is written. Paths are kept in stored form, and the field
 * resolvers make them absolute with the origin of the request.
 */
import { urlField } from '../graph/urlField.ts';
import type { Context, Resolvers } from '../graph/Context.ts';
import { refuse, refuseIfLonger } from '../graph/errors.ts';
import { requirePermission } from '../graph/permissions.ts';
import { callingUser } from '../users/users.ts';
import { addAsset, listAssets, type Asset, type AssetSearch } from './assets.ts';
import { ownPicture } from './uploads.ts';

interface UploadArgs extends Pick<Asset, 'name' | 'title' | 'imagePath' | 'thumbImagePath'> {
  groupId: string;
  width?: number | null;
  height?: number | null;
}

const MAX_TEXT_LENGTH = 200;

function addUploadedAsset(_: unknown, args: UploadArgs, context: Context) {
  const { groupId, name, title, width, height } = args;
  requirePermission(context, 'upload');
  refuseIfLonger(name, MAX_TEXT_LENGTH);
  refuseIfLonger(title, MAX_TEXT_LENGTH);
  if (!context.db.get('SELECT 1 FROM asset_groups WHERE id = :groupId', { groupId })) {
    refuse('There is no such group.');
  }
  // Throws unless the caller uploaded the file and it has a size, so the picture is a complete
  // fallback below. A sent 400 by 500 is kept, while 0 by -1 gives the picture's own 40 by 50.
  const picture = ownPicture(context, args.imagePath);
  // The editor divides by the size, so it must never be missing or 0.
  const size = width && height && width > 0 && height > 0 ? { width, height } : picture;
  return addAsset(context.db, {
    groupId,
    authorId: callingUser(context).id,
    name,
    title,
    imagePath: picture.address,
    thumbImagePath: ownPicture(context, args.thumbImagePath).address,
    width: size.width,
    height: size.height,
  });
}

export const assetResolvers = {
  AssetsGroup: { imagePath: urlField('imagePath') },
  Asset: { imagePath: urlField('imagePath'), thumbImagePath: urlField('thumbImagePath') },
  Query: {
    AssetsGroup: (_, _args, { db }) =>
      db.all('SELECT *, position AS "order" FROM asset_groups WHERE NOT hidden ORDER BY position DESC'),
    assetsV2: (_, args: AssetSearch, { db }) => listAssets(db, args),
  },
  Mutation: { addAsset: addUploadedAsset },
} satisfies Resolvers;
