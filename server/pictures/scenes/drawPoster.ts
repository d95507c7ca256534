import { formationByName } from '../../../app/game/formations.ts';
import { crestOf } from '../badges/badgesById.ts';
import { box, fill, group, place, polygon, roundedBox, stroke } from '../drawing/svg.ts';
import { text } from '../drawing/text.ts';
import { drawSticker } from '../goods/stickers.ts';
import { drawBackground } from './backgrounds.ts';
import { drawFinishedCard, drawSquadCard } from './finishedCard.ts';
import { posterLine, posterPanel, type Frame, type PosterLayer } from './Poster.ts';
import type { Canvas } from './props.ts';
import type { SceneOf } from './Scene.ts';

const outlines = {
  rect: box,
  'rounded-rect': (x, y, width, height) => roundedBox(x, y, width, height, width / 10),
} satisfies Record<string, (...frame: Frame) => string>;

function drawSquad({ formation, starters }: SceneOf<'poster'>, [x, y, width, height]: Frame): string {
  const pitch = polygon([
    [x + width * 0.12, y],
    [x + width * 0.88, y],
    [x + width, y + height],
    [x, y + height],
  ]);
  const cardWidth = width * 0.18;
  const cards = formationByName(formation).cards.map(({ left, right, top }, slot) => {
    const margin = ((left ?? right ?? 41) / 100) * width;
    const cardX = right === undefined ? x + margin : x + width - margin - cardWidth;
    return place(drawSquadCard(starters[slot]!), [cardX, y + (top / 100) * height], cardWidth);
  });
  return fill(pitch, '#1c7a38', 0.85) + stroke(pitch, '#ffffff', 1.5, 0.5) + cards.join('');
}

function drawLayer(poster: SceneOf<'poster'>, layer: PosterLayer): string {
  const [x, y, width] = layer.frame;
  switch (layer.kind) {
    case 'text': {
      const baseline = (line: number) => y + (line * posterLine.height + posterLine.baseline) * layer.size;
      const style = { size: layer.size, fill: layer.color };
      return layer.text
        .split('\n')
        .map((words, line) => text(words, [x + width / 2, baseline(line)], style))
        .join('');
    }
    case 'shape':
      return fill(outlines[layer.shape](...layer.frame), layer.color, layer.opacity);
    case 'sticker':
      return place(drawSticker(layer.sticker), [x, y], width);
    case 'crest':
      return place(crestOf(layer.club)!(), [x, y], width);
    case 'card':
    case 'editableCard':
      return place(drawFinishedCard(poster.stars[layer.star]!), [x, y], width);
    case 'squad':
      return drawSquad(poster, layer.frame);
  }
}

export function composePoster({ width, height }: Canvas, poster: SceneOf<'poster'>): string[] {
  const layers = poster.layers.map((layer) => {
    const [x, y, frameWidth, frameHeight] = layer.frame;
    const transform = `rotate(${layer.tilt ?? 0} ${x + frameWidth / 2} ${y + frameHeight / 2})`;
    return group({ transform }, drawLayer(poster, layer));
  });
  return [
    drawBackground(poster.background, { width, height }).body,
    group({ transform: `scale(${width / posterPanel.width})` }, ...layers),
  ];
}
