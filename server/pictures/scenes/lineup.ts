import { formationByName, type FormationSlot } from '../../../app/game/pitch/formations.ts';
import { box, fill, oval, polygon, repeat, stroke, type Point } from '../drawing/svg.ts';
import { darkLooks } from './backgrounds.ts';
import { drawSquadCard } from './finishedCard.ts';
import { caption, floating, headline, vignette, type Canvas } from './props.ts';
import type { SceneOf } from './Scene.ts';

const CARD_WIDTH = 186;

/** Projects a point of the pitch, with `across` and `down` from 0 to 1, as seen from behind the own goal. */
const onPitch = (across: number, down: number): Point => [
  540 + (across - 0.5) * (880 + down * 260),
  230 + down * 1080,
];

const area = (left: number, top: number, right: number, bottom: number) =>
  polygon([onPitch(left, top), onPitch(right, top), onPitch(right, bottom), onPitch(left, bottom)]);

function slotCentre({ left, right, top }: FormationSlot): Point {
  const fromEdge = (percent: number) => 30 + percent * 10.2 + CARD_WIDTH / 2;
  const x = left !== undefined ? fromEdge(left) : right !== undefined ? 1080 - fromEdge(right) : 540;
  return [x, 340 + top * 11.5];
}

export function composeLineup(canvas: Canvas, { cards, formation: key, title }: SceneOf<'lineup'>): string[] {
  const { defs, random, width, height } = canvas;
  const look = random.pick(darkLooks);
  const onGrass = random.chance(0.5);
  const formation = formationByName(key);
  const turf = onGrass ? ['#17692f', '#2c9a48'] : [look.field[1], look.field[2]];
  const boxes =
    area(0.22, 0, 0.78, 0.14) +
    area(0.38, 0, 0.62, 0.05) +
    area(0.22, 0.83, 0.78, 1) +
    area(0.38, 0.94, 0.62, 1);
  const markings = area(0, 0, 1, 0.47) + area(0, 0.47, 1, 1) + boxes + oval(...onPitch(0.5, 0.47), 140, 104);
  return [
    fill(box(0, 0, width, height), defs.down(0, height, [look.field[1], look.field[0], look.field[0]])),
    fill(area(-0.03, -0.015, 1.03, 1.02), defs.down(200, height, turf)),
    fill(
      repeat(6, (index) => area(0, index / 6, 1, (index + 0.5) / 6)),
      '#000000',
      0.1,
    ),
    stroke(markings, onGrass ? '#ffffff' : look.accent, 4, 0.55),
    vignette(canvas, 0.5),
    headline(canvas, title, 122, 92, look),
    caption(formation.title, [540, 180], look.accent),
    ...cards.map((card, slot) =>
      floating(canvas, drawSquadCard(card), slotCentre(formation.cards[slot]!), CARD_WIDTH),
    ),
  ];
}
