import { assetGroupIds } from '../../app/game/tables.ts';
import { urlField } from '../graph/urlField.ts';
import type { Context, Resolvers } from '../graph/Context.ts';
import { listShared, type SharingTab } from '../sharing/sharing.ts';
import { listAssets } from './assets.ts';
import { templateSharing, type Template } from './templates.ts';

const ROW_LENGTH = 12;

function backgrounds({ db }: Context, custom: boolean) {
  const assets = listAssets(db, { groupId: assetGroupIds.backgrounds, custom, first: ROW_LENGTH });
  return assets.map((asset) => ({ ...asset, url: asset.imagePath, thumb: asset.thumbImagePath }));
}

function templates(context: Context, tab: SharingTab) {
  const listed = listShared<Template>(context, templateSharing, tab, { text: '', first: ROW_LENGTH });
  return listed.map((template) => ({
    ...template,
    thumb: template.url,
    templateVersion: template.version,
  }));
}

/**
 * The app sends a starter's id as the id of its asset or template. Removes the prefix; other ids stay
 * unchanged.
 */
export const withoutStarterType = (id: string): string => id.replace(/^[a-z_]+:/, '');

function listStarters(_: unknown, _args: unknown, context: Context) {
  const rows = {
    background: backgrounds(context, false),
    template: [...templates(context, 'store'), ...templates(context, 'community')].slice(0, ROW_LENGTH),
    private_template: templates(context, 'my'),
    background_community: backgrounds(context, true),
  };
  // The prefix makes the ids unique: with the same id, a starter would overwrite its asset or template in the
  // app's cache.
  return Object.entries(rows).flatMap(([type, items]) =>
    items.map((item) => ({ ...item, type, id: `${type}:${item.id}` })),
  );
}

export const starterResolvers = {
  AssetStarter: {
    url: urlField('url'),
    thumb: urlField('thumb'),
    contentPath: urlField('contentPath'),
  },
  Query: { assetStartersV4: listStarters },
} satisfies Resolvers;
