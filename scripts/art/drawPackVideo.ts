// Writes the only video of the sample community and its still. Needs `ffmpeg` in the PATH.
import { execFileSync } from 'node:child_process';
import { join } from 'node:path';

import { Random } from '../../server/base/Random.ts';
import { looks } from '../../server/pictures/cards/looks.ts';
import { Defs } from '../../server/pictures/drawing/Defs.ts';
import { render } from '../../server/pictures/drawing/render.ts';
import { box, fill, group, type Drawing } from '../../server/pictures/drawing/svg.ts';
import { drawPack } from '../../server/pictures/goods/packs.ts';
import { pictureSizes, postVideo } from '../../server/pictures/pictureUrls.ts';
import { paintStage } from '../../server/pictures/scenes/backgrounds.ts';
import { drawFinishedCard } from '../../server/pictures/scenes/finishedCard.ts';
import { inventCard } from '../../server/pictures/scenes/inventCard.ts';
import { confetti, floating, headline, lightBurst } from '../../server/pictures/scenes/props.ts';

/**
 * 24 frames for 4 seconds make 96 frames, at times from 0 to 95/24, about 3.96.
 */
const FRAMES_A_SECOND = 24;
const SECONDS = 4;
const BURSTS_AT = 1.5;

const look = looks.sapphire;
const pack = drawPack('rare_gold');
const card = drawFinishedCard({
  ...inventCard(new Random('video'), 'Valdorin', 'ST'),
  season: '25',
  image: 'tots_gold_rare1',
});

/**
 * Draws the moment `time`, in seconds, without any state from earlier frames. `Defs` and `Random`
 * are made anew with the same seed each time, so that what is placed at random doesn't jump from
 * frame to frame.
 */
function drawFrame(time: number): Drawing {
  const canvas = { ...pictureSizes.squarePost, defs: new Defs(), random: new Random('video') };
  const { defs, width, height } = canvas;
  const stage = paintStage(canvas, look);
  const since = time - BURSTS_AT;
  // Opaque exactly at the burst (frame 36) and gone a quarter of a second before and after it;
  // 0.125 seconds away it is at 0.5. The white hides the switch from pack to card.
  const flash = fill(box(0, 0, width, height), '#ffffff', Math.max(0, 1 - Math.abs(since) * 4));
  if (since < 0) {
    // The size grows from 660 towards 765 and the swing from 0 towards 6 on either side, so the
    // shaking builds up until the burst.
    const shaking = floating(canvas, pack, [540, 540], 660 + time * 70, Math.sin(time * 28) * time * 4);
    return defs.finish(canvas, stage, shaking, flash);
  }
  // The card starts at 280 and nears 580 quickly: it is at about 565 after half a second.
  return defs.finish(
    canvas,
    stage,
    group({ transform: `rotate(${since * 8} 540 560)` }, lightBurst(canvas, [540, 560], look)),
    confetti(canvas, 70, look, since),
    floating(canvas, card, [540, 600], 580 - 300 * Math.exp(-since * 6)),
    headline(canvas, 'Packed!', 165, 132, look),
    flash,
  );
}

const folder = join(import.meta.dirname, '../../server/pictures/videos');

const frames: Buffer[] = [];
// One after the other, because ffmpeg takes the order of the images in the stream as the order in
// time.
for (let frame = 0; frame < SECONDS * FRAMES_A_SECOND; frame++) {
  frames.push(
    await render(drawFrame(frame / FRAMES_A_SECOND), postVideo.width)
      .png()
      .toBuffer(),
  );
}
/**
 * Split at spaces below, so no option may contain one; the output path is added separately for
 * that reason. `+faststart` moves the index to the front, so that playback can start before the
 * whole file is loaded.
 */
const encoding = `-y -loglevel error -f image2pipe -framerate ${FRAMES_A_SECOND} -i - -c:v libx264 -crf 29 -pix_fmt yuv420p -movflags +faststart`;
execFileSync('ffmpeg', [...encoding.split(' '), join(folder, 'pack-opening.mp4')], {
  input: Buffer.concat(frames),
});
await render(drawFrame(SECONDS), postVideo.width).jpeg().toFile(join(folder, 'pack-opening.jpg'));
