/*
 * Stores assets and lists those of one group a page at a time. addAsset saves a search key of the
 * title beside the row, and listAssets passes the search text through the same function, so both
 * have to keep using it or titles are no longer found.
 */
import type { Database } from '../base/Database.ts';
import { newId } from '../base/newId.ts';
import { searchKey } from '../base/textSearch.ts';
import { page, type PageArgs } from '../graph/paging.ts';

export interface Asset {
  id: string;
  name: string;
  title: string;
  imagePath: string;
  thumbImagePath: string;
  width: number;
  height: number;
}

export interface NewAsset extends Omit<Asset, 'id'> {
  id?: string;
  groupId: string;
  /** Undefined for the game's own pictures. */
  authorId?: string;
}

export interface AssetSearch extends PageArgs {
  groupId: string;
  search?: string | null;
  custom?: boolean | null;
}

export function addAsset(db: Database, { id = newId(), ...asset }: NewAsset): Asset {
  db.insert('assets', { id, ...asset, searchTitle: searchKey(asset.title) });
  return { id, ...asset };
}

/** Returns a page of assets. Users' uploads are listed newest first. */
export function listAssets(db: Database, args: AssetSearch): Asset[] {
  // instr gives 0 for a title without the search text, which drops the row. A missing custom
  // counts as false.
  return db.all(
    `SELECT * FROM assets WHERE groupId = :groupId AND custom = :custom AND instr(searchTitle, :search)
     ORDER BY number ${args.custom ? 'DESC' : 'ASC'} LIMIT :limit OFFSET :offset`,
    {
      groupId: args.groupId,
      custom: args.custom ?? false,
      search: searchKey(args.search ?? ''),
      ...page(args),
    },
  );
}
