import type { Database } from '../base/Database.ts';
import { newId } from '../base/newId.ts';
import { searchKey } from '../base/textSearch.ts';
import type { Context } from '../graph/Context.ts';
import { refuse, refuseIfLonger } from '../graph/errors.ts';
import { page, type PageArgs } from '../graph/paging.ts';
import { deleteOwn } from '../users/deleteOwn.ts';
import { callingUser, type UserRow } from '../users/users.ts';

/** A kind of item that users can share. `table` has the further columns of each item, under the same id. */
export interface Shareable {
  name: string;
  table: string;
}

export interface SharedItem {
  id: string;
  authorId: string;
  name: string;
  access: string;
  created: number;
}

export type SharingTab = keyof typeof tabs;

const accessLevels = ['private', 'community', 'store'];
const MAX_NAME_LENGTH = 100;

const SHARED_WITH_CALLER = 'id IN (SELECT itemId FROM shared_item_shares WHERE userId = :caller)';
// While an item is private, only its author sees it. Its shares apply again when it is published.
const VISIBLE = "(access <> 'private' OR authorId = :caller)";
const tabs = {
  community: "access = 'community'",
  store: "access = 'store'",
  my: 'authorId = :caller',
  shared: `${SHARED_WITH_CALLER} AND ${VISIBLE}`,
};

const selectItems = (shareable: Shareable) =>
  `SELECT * FROM shared_items JOIN ${shareable.table} USING (id) WHERE kind = :kind`;

/** Returns the new id. The caller then inserts the row with this id into the shareable's own table. */
export function addSharedItem(
  db: Database,
  shareable: Shareable,
  { id = newId(), authorId, name, access, created }: Omit<SharedItem, 'id'> & { id?: string },
): string {
  requireAccessLevel(access);
  refuseIfLonger(name, MAX_NAME_LENGTH);
  db.insert('shared_items', {
    id,
    kind: shareable.name,
    authorId,
    name,
    searchName: searchKey(name),
    access,
    created,
  });
  return id;
}

/** Returns a page of items, newest first. An empty `text` finds all of them. */
export function listShared<Item extends SharedItem>(
  { db, caller }: Context,
  shareable: Shareable,
  tab: SharingTab,
  args: PageArgs & { text: string },
): Item[] {
  return db.all(
    `${selectItems(shareable)} AND ${tabs[tab]} AND instr(searchName, :text)
     ORDER BY created DESC, shared_items.rowid DESC LIMIT :limit OFFSET :offset`,
    { kind: shareable.name, caller: caller.id, text: searchKey(args.text), ...page(args) },
  );
}

function ownItem<Item extends SharedItem>(context: Context, shareable: Shareable, id: string): Item {
  return itemWhere<Item>(context, shareable, id, tabs.my) ?? refuse('Only the author may do this.');
}

export function usableItem(context: Context, shareable: Shareable, id: string): SharedItem {
  const usable = `${tabs.my} OR ${tabs.community} OR ${tabs.shared}`;
  return itemWhere(context, shareable, id, usable) ?? refuse('The author has not shared this with you.');
}

/** Returns the new state. */
export function toggleItemLike(context: Context, shareable: Shareable, id: string): boolean {
  if (!itemWhere(context, shareable, id, VISIBLE)) refuse('There is no such item.', 'GONE');
  const like = { itemId: id, userId: callingUser(context).id };
  if (context.db.run('DELETE FROM shared_item_likes WHERE itemId = :itemId AND userId = :userId', like))
    return false;
  context.db.insert('shared_item_likes', like);
  return true;
}

export function removeItem(context: Context, id: string): true {
  deleteOwn(context, 'shared_items', id);
  return true;
}

export function changeItemAccess<Item extends SharedItem>(
  context: Context,
  shareable: Shareable,
  { id, access }: { id: string; access: string },
): Item {
  const item = ownItem<Item>(context, shareable, id);
  requireAccessLevel(access);
  context.db.run('UPDATE shared_items SET access = :access WHERE id = :id', { id, access });
  return { ...item, access };
}

export interface SharingArgs {
  id: string;
  userIds?: string[] | null;
}

/**
 * Returns a function with which the author changes the shares of an item: `shareItem<DesignRow>(context,
 * designSharing(season), { id, userIds })`. `sql` gets the item's id as `:id` and the users' ids as the JSON
 * list `:userIds`.
 */
const changeShares =
  (sql: string) =>
  <Item extends SharedItem>(context: Context, shareable: Shareable, { id, userIds }: SharingArgs): Item => {
    const item = ownItem<Item>(context, shareable, id);
    context.db.run(sql, { id, userIds: JSON.stringify(userIds ?? []) });
    return item;
  };

export const shareItem = changeShares(
  `INSERT OR IGNORE INTO shared_item_shares (itemId, userId)
   SELECT :id, id FROM users WHERE id IN (SELECT value FROM json_each(:userIds))`,
);

export const unshareItem = changeShares(
  'DELETE FROM shared_item_shares WHERE itemId = :id AND userId IN (SELECT value FROM json_each(:userIds))',
);

/** Returns an empty list unless the caller is the author. */
export function usersSharedWith(
  context: Context,
  shareable: Shareable,
  args: PageArgs & { id: string; text: string },
): UserRow[] {
  if (!itemWhere(context, shareable, args.id, tabs.my)) return [];
  return context.db.all(
    `SELECT users.* FROM shared_item_shares JOIN users ON users.id = userId
     WHERE itemId = :id AND instr(lower(username || ' ' || name), lower(:text))
     ORDER BY username COLLATE NOCASE LIMIT :limit OFFSET :offset`,
    { id: args.id, text: args.text.trim(), ...page(args) },
  );
}

function itemWhere<Item>({ db, caller }: Context, shareable: Shareable, id: string, condition: string) {
  return db.get<Item>(`${selectItems(shareable)} AND id = :id AND (${condition})`, {
    kind: shareable.name,
    id,
    caller: caller.id,
  });
}

function requireAccessLevel(access: string): void {
  if (!accessLevels.includes(access)) refuse('There is no such access level.');
}
