/*
 * Describes templates to the sharing functions and writes new ones. addSharedItem has to run
 * first, because it yields the id under which the row in templates is inserted.
 */
import type { Database } from '../base/Database.ts';
import { addSharedItem, type Shareable, type SharedItem } from '../sharing/sharing.ts';

export const templateSharing: Shareable = { name: 'templates', table: 'templates' };

/** The version of the document format that the app currently writes. */
export const CURRENT_VERSION = 2;

export interface Template extends SharedItem {
  url: string;
  contentPath: string;
  width: number;
  height: number;
  version: number | null;
}

/** Skips asset ids that are unknown or repeated. */
export function addTemplate(
  db: Database,
  template: Omit<Template, 'id'> & { id?: string },
  assetIds: (string | null)[],
): Template {
  const id = addSharedItem(db, templateSharing, template);
  // An aggregate without GROUP BY gives one row even if no asset matches, so a template without
  // assets is still inserted, with [] as its assetIds.
  db.run(
    `INSERT INTO templates (id, url, contentPath, width, height, version, assetIds)
     SELECT :id, :url, :contentPath, :width, :height, :version, json_group_array(id)
     FROM assets WHERE id IN (SELECT value FROM json_each(:assetIds))`,
    { ...template, id, assetIds: JSON.stringify(assetIds) },
  );
  return { ...template, id };
}
