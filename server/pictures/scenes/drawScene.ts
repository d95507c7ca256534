import { Random } from '../../base/Random.ts';
import { Defs, stop } from '../drawing/Defs.ts';
import { box, fill, group, place, roundedBox, type Drawing } from '../drawing/svg.ts';
import { text } from '../drawing/text.ts';
import { drawPack } from '../goods/packs.ts';
import { postSize } from '../pictureUrls.ts';
import { paintStage, paintWall } from './backgrounds.ts';
import { composeCard } from './cardPosts.ts';
import { composePoster } from './drawPoster.ts';
import { drawFinishedCard, portraitOf, statLabels } from './finishedCard.ts';
import { composeLineup } from './lineup.ts';
import {
  backdrop,
  caption,
  confetti,
  floating,
  headline,
  lightBurst,
  moodFor,
  vignette,
  type Canvas,
} from './props.ts';
import type { Scene, SceneOf } from './Scene.ts';

function composeReveal(canvas: Canvas, { card }: SceneOf<'reveal'>): string[] {
  const { random } = canvas;
  const look = moodFor(canvas, card);
  const pack = drawPack(random.pick(['gold', 'rare_gold', 'special'] as const));
  return [
    paintStage(canvas, look),
    lightBurst(canvas, [540, 560], look),
    vignette(canvas, 0.5),
    floating(canvas, pack, [215, 690], 470, -14),
    floating(canvas, pack, [865, 690], 470, 14),
    confetti(canvas, 80, look),
    floating(canvas, drawFinishedCard(card), [540, 600], 580),
    headline(
      canvas,
      random.pick(['Packed!', 'No way!', 'Finally!', 'What a pull', 'Jackpot']),
      165,
      132,
      look,
    ),
  ];
}

function composeDuel(canvas: Canvas, { cards: [left, right] }: SceneOf<'duel'>): string[] {
  const { defs, random } = canvas;
  const [leftLook, rightLook] = [moodFor(canvas, left), moodFor(canvas, right)];
  const comparison = (label: string, index: number) => {
    const [mine, theirs, y] = [left.stats[index]!, right.stats[index]!, 812 + index * 42];
    const bar = (value: number, other: number, way: number, colour: string) =>
      fill(
        roundedBox(way < 0 ? 480 - value * 3.4 : 600, y - 20, value * 3.4, 16, 8),
        value >= other ? colour : '#ffffff',
        value >= other ? 1 : 0.3,
      ) + text(String(value), [540 + way * 440, y], { size: 32, fill: '#ffffff' });
    return (
      text(label, [540, y], { size: 28, fill: '#ffffff', font: 'plain' }) +
      bar(mine, theirs, -1, leftLook.accent) +
      bar(theirs, mine, 1, rightLook.accent)
    );
  };
  return [
    paintWall(canvas, leftLook),
    defs.clip('M620 0H1080V1080H460Z', paintWall(canvas, rightLook)),
    vignette(canvas, 0.85),
    fill('M616 0h8L464 1080h-8Z', '#ffffff', 0.7),
    fill(roundedBox(50, 762, 980, 288, 28), '#07070c', 0.86),
    floating(canvas, drawFinishedCard(left), [262, 420], 450, -4),
    floating(canvas, drawFinishedCard(right), [818, 420], 450, 4),
    headline(canvas, random.pick(['Who starts?', 'Head to head', 'Pick one', 'Settle it']), 92, 68, leftLook),
    text('VS', [540, 470], {
      size: 128,
      fill: '#ffffff',
      font: 'poster',
      outline: { colour: '#07070c', width: 10 },
    }),
    ...statLabels(left).map(comparison),
  ];
}

function composePodium(
  canvas: Canvas,
  { cards, headline: words = 'My top three' }: SceneOf<'podium'>,
): string[] {
  const [first, second, third] = cards;
  const look = moodFor(canvas, first);
  return [
    backdrop(canvas, look),
    headline(canvas, words, 170, 112, look),
    floating(canvas, drawFinishedCard(second), [204, 620], 370, -7),
    floating(canvas, drawFinishedCard(third), [876, 620], 370, 7),
    floating(canvas, drawFinishedCard(first), [540, 570], 470),
    caption(cards.map(({ name }) => name).join('  ·  '), [540, 1020]),
  ];
}

function wrap(words: string, letters: number): string[] {
  return words.split(' ').reduce<string[]>((lines, word) => {
    const longer = `${lines.at(-1)} ${word}`;
    return lines.length > 0 && longer.length <= letters ? lines.with(-1, longer) : [...lines, word];
  }, []);
}

function composeQuote(canvas: Canvas, { card, text: words }: SceneOf<'quote'>): string[] {
  const { defs } = canvas;
  const look = moodFor(canvas, card);
  const face = portraitOf(card);
  const letters = Math.max(11, Math.ceil(Math.sqrt(words.length * 3)));
  const size = 880 / letters;
  const lines = wrap(words.toUpperCase(), letters);
  const bottom = 250 + lines.length * size * 1.14;
  return [
    group({ transform: 'scale(1.4) translate(0 -130)' }, paintWall(canvas, look)),
    fill(
      box(0, 0, 1080, 1080),
      defs.linear([0, 0], [1080, 0], [stop('#05050a', 0.92), stop('#05050a', 0.6), stop('#05050a', 0)]),
    ),
    face ? place(face, [330, 230], 920) : '',
    text('“', [64, 330], { size: 300, fill: look.accent, font: 'poster', anchor: 0 }),
    ...lines.map((line, index) =>
      text(line, [70, 250 + (index + 1) * size * 1.14], { size, fill: '#ffffff', anchor: 0, maxWidth: 500 }),
    ),
    fill(box(72, bottom + 40, 90, 7), look.accent),
    text(card.name.toUpperCase(), [70, bottom + 104], {
      size: 40,
      fill: look.accent,
      font: 'plain',
      anchor: 0,
      spacing: 0.12,
      maxWidth: 380,
    }),
  ];
}

function compose(canvas: Canvas, scene: Scene): string[] {
  switch (scene.kind) {
    case 'card':
      return composeCard(canvas, scene);
    case 'reveal':
      return composeReveal(canvas, scene);
    case 'duel':
      return composeDuel(canvas, scene);
    case 'podium':
      return composePodium(canvas, scene);
    case 'quote':
      return composeQuote(canvas, scene);
    case 'poster':
      return composePoster(canvas, scene);
    case 'lineup':
      return composeLineup(canvas, scene);
  }
}

export function drawScene(scene: Scene): Drawing {
  const canvas = { ...postSize(scene.kind), defs: new Defs(), random: new Random(JSON.stringify(scene)) };
  return canvas.defs.finish(canvas, ...compose(canvas, scene));
}
