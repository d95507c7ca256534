import { join } from 'node:path';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';

import type { Database } from '../base/Database.ts';
import { DrawnPictures } from './DrawnPictures.ts';
import { findRecipe } from './pictureFamilies.ts';
import { sceneAt } from './scenes/storedScenes.ts';

export interface PictureRouteOptions {
  db: Database;
  /** The disk cache of drawn pictures. It may be deleted while the server is stopped. */
  folder: string;
  /** Reads a file uploaded by a user. The path is still URL-encoded, such as "/cards/25/tiny/mine.png". */
  readUpload: (path: string) => Promise<Response | undefined>;
}

const publicHeaders = {
  // Without it the browser can't capture a view that shows our pictures.
  'Access-Control-Allow-Origin': '*',
  'Cache-Control': 'public, max-age=2592000',
};

export function pictureRoutes({ db, folder, readUpload }: PictureRouteOptions): Hono {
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
    // Our own art first, or an upload could replace the cards that everyone sees.
    const recipe = findRecipe(path, scene);
    if (recipe) {
      const picture = await drawn.get({ path, scene });
      return context.body(picture, 200, { 'Content-Type': `image/${recipe.format}` });
    }
    // From the raw URL, since a design's name may contain an encoded slash.
    const uploadPath = /\/cards\/.+/.exec(new URL(context.req.url).pathname)?.[0];
    // An upload exists only in its original size.
    const upload = uploadPath && /^(large\/)?cards\//.test(path) ? await readUpload(uploadPath) : undefined;
    return upload ?? context.notFound();
  });

  return routes;
}
