/*
 * Draws an ad by looking up the motif of its key and laying a fan of three cards or packs over the
 * motif's background. Everything is painted on one canvas, which collects the shared definitions
 * and supplies the random numbers. The random source is named after the key alone, so the wide and
 * the tall ad start from the same one.
 */
import { Random } from '../../base/Random.ts';
import { drawCardArt } from '../cards/cardArt.ts';
import { looks, type Look } from '../cards/looks.ts';
import { Defs } from '../drawing/Defs.ts';
import { group, type Drawing } from '../drawing/svg.ts';
import { text } from '../drawing/text.ts';
import { drawPack } from '../goods/packs.ts';
import type { AdKey, Size } from '../pictureUrls.ts';
import { paintStage, paintWall } from './backgrounds.ts';
import { drawFinishedCard } from './finishedCard.ts';
import { inventCard } from './inventCard.ts';
import { confetti, floating, vignette, type Canvas } from './props.ts';
import { paintStadium } from './stadium.ts';

/** Three cards or packs fanned out on a background. The app adds the text of an ad. */
interface Motif {
  background(canvas: Canvas): string;
  /**
   * The order matters: `drawAd` places the front one last, so that it covers the inner edges of
   * the other two.
   */
  fan(random: Random): [left: Drawing, right: Drawing, front: Drawing];
  /** Enlarges packs, which are drawn with a wide margin. */
  zoom?: number;
}

const cardOf = (random: Random, name: string) => drawFinishedCard(inventCard(random, name));

function mysteryCard(look: Look): Drawing {
  const art = drawCardArt('25', look, 'regular');
  // The question mark follows the art in the markup and therefore lies on top of it.
  return { ...art, body: art.body + text('?', [322, 590], { size: 440, fill: '#ffffff', font: 'poster' }) };
}

/**
 * The look is fixed when the table of motifs is built, the canvas only when an ad is drawn.
 */
const wall = (look: Look) => (canvas: Canvas) => paintWall(canvas, look) + vignette(canvas, 0.75);

const motifs: Record<AdKey, Motif> = {
  cards: {
    background: wall(looks.violet),
    fan: (random) => [cardOf(random, 'Your mate'), cardOf(random, 'Your rival'), cardOf(random, 'You')],
  },
  packs: {
    background: (canvas) => paintStage(canvas, looks.blackGold) + confetti(canvas, 70, looks.blackGold),
    fan: () => [drawPack('gold'), drawPack('icon'), drawPack('special')],
    zoom: 1.3,
  },
  fantasy: {
    background: (canvas) => paintStadium(canvas, 'night') + vignette(canvas, 0.4),
    fan: (random) => [cardOf(random, 'Bargain'), cardOf(random, 'Wonderkid'), cardOf(random, 'Captain')],
  },
  quiz: {
    background: wall(looks.lagoon),
    fan: () => [mysteryCard(looks.ember), mysteryCard(looks.sapphire), mysteryCard(looks.prism)],
  },
};

export function drawAd(key: AdKey, size: Size): Drawing {
  const canvas = { ...size, defs: new Defs(), random: new Random(`ad ${key}`) };
  const { background, fan, zoom = 1 } = motifs[key];
  // Takes its random numbers before the background does. Swapping the two would change the
  // invented cards.
  const [left, right, front] = fan(canvas.random);
  // A tall ad has its text below the fan, and its sides are cut off on a narrow phone.
  const [y, scale, spread] =
    size.height > size.width ? [size.height * 0.42, 1.3, 190] : [size.height / 2, 1, 300];
  // Positions in the group are relative to the centre of the fan. For 1080 by 2040 that is 540
  // across and 856.8 down, with the sides 190 × 1.3 = 247 away from it.
  return canvas.defs.finish(
    size,
    background(canvas),
    group(
      { transform: `translate(${size.width / 2} ${y}) scale(${scale})` },
      floating(canvas, left, [-spread, 30], 330 * zoom, -10),
      floating(canvas, right, [spread, 30], 330 * zoom, 10),
      floating(canvas, front, [0, 0], 430 * zoom),
    ),
  );
}
