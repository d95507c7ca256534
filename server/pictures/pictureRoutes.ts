import { join } from 'node:path';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';

import type { Database } from '../base/Database.ts';
import { DrawnPictures } from './DrawnPictures.ts';
import { findRecipe } from './pictureFamilies.ts';
import { sceneAt } from './scenes/storedScenes.ts';

export interface PictureStoreOptions {
  db: Database;
  /** Where drawn pictures are kept. It may be emptied while the server is down. */
  folder: string;
  /** A file that a user has uploaded, by a still encoded path such as "/cards/25/tiny/mine.png". */
  readUpload: (path: string) => Promise<Response | undefined>;
}

const publicHeaders = {
  // Without it the browser refuses to take a picture of a view that shows ours.
  'Access-Control-Allow-Origin': '*',
  'Cache-Control': 'public, max-age=2592000',
};

export function pictureRoutes({ db, folder, readUpload }: PictureStoreOptions): Hono {
  const drawn = new DrawnPictures(folder);
  const routes = new Hono();

  routes.use(async (context, next) => {
    await next();
    if (!context.res.ok) return;
    for (const [name, value] of Object.entries(publicHeaders)) context.header(name, value);
  });

  for (const file of ['pack-opening.mp4', 'pack-opening.jpg']) {
    routes.get(`/videos/${file}`, serveStatic({ path: join(import.meta.dirname, 'videos', file) }));
  }

  routes.get('/:path{.+}', async (context) => {
    const path = context.req.param('path');
    const scene = sceneAt(db, path);
    // Our own art comes first, or an upload could replace the cards that everyone sees.
    const recipe = findRecipe(path, scene);
    if (recipe) {
      const picture = await drawn.get({ path, scene });
      return context.body(picture, 200, { 'Content-Type': `image/${recipe.format}` });
    }
    // Cut from the raw address: a design's name may hold an encoded slash.
    const uploadPath = /\/cards\/.+/.exec(new URL(context.req.url).pathname)?.[0];
    // An upload has only the size it came in.
    const upload = uploadPath && /^(large\/)?cards\//.test(path) ? await readUpload(uploadPath) : undefined;
    return upload ?? context.notFound();
  });

  return routes;
}
