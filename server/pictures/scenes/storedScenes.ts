import { createHash } from 'node:crypto';

import type { Database } from '../../base/Database.ts';
import { postSize, withThumb, type Picture } from '../pictureUrls.ts';
import type { Scene, SceneCard } from './Scene.ts';

/** Only stores the scene. The picture is drawn at the first request. */
export function addScene(db: Database, scene: Scene): Picture {
  const json = JSON.stringify(scene);
  const id = createHash('sha256').update(json).digest('hex').slice(0, 16);
  db.run('INSERT OR IGNORE INTO picture_scenes (id, scene) VALUES (:id, :json)', { id, json });
  return withThumb('scenes', `${id}.jpg`, postSize(scene.kind));
}

/** The URL of a picture of the card alone, on a transparent background. */
export function addCardPicture(db: Database, card: SceneCard): string {
  return addScene(db, { kind: 'card', card }).url.replace('.jpg', '.png');
}

export function sceneAt(db: Database, path: string): Scene | undefined {
  const id = /^scenes\/(?:thumb\/)?(\w+)\.(?:jpg|png)$/.exec(path)?.[1];
  if (id === undefined) return undefined;
  const row = db.get<{ scene: string }>('SELECT scene FROM picture_scenes WHERE id = :id', { id });
  return row && (JSON.parse(row.scene) as Scene);
}
