// Writes the onboarding slides and the background of the sign-in screens: `npm run art:welcome`.
import { join } from 'node:path';

import { Random } from '../../server/base/Random.ts';
import { Defs } from '../../server/pictures/drawing/Defs.ts';
import { render } from '../../server/pictures/drawing/render.ts';
import { root } from '../processes.ts';
import { editorScene, playersScene, profileScene, sheet, signInScene, squadScene } from './welcomeScenes.ts';

/**
 * The keys are paths below images/source and also the seeds, so renaming a file can change its
 * picture.
 */
const scenes = {
  'onboarding/slide_editor_1.jpg': editorScene,
  'onboarding/slide_squad_1.jpg': squadScene,
  'onboarding/slide_players_1.jpg': playersScene,
  'onboarding/slide_profile_1.jpg': profileScene,
  'screen-background.jpg': signInScene,
};

for (const [file, compose] of Object.entries(scenes)) {
  const canvas = { ...sheet, defs: new Defs(), random: new Random(file) };
  // `compose` runs before `finish`, as its result is an argument, so whatever the scene adds to
  // `canvas.defs` is there when `finish` is called. Both must use the same `Defs`, and each scene
  // needs its own.
  await render(canvas.defs.finish(sheet, ...compose(canvas)), 960)
    .jpeg({ quality: 84, mozjpeg: true })
    .toFile(join(root, 'app/assets/images/source', file));
}
