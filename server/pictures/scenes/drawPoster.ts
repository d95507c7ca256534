import { formationByName } from '../../../app/game/pitch/formations.ts';
import { calcCardSize, layOutPitch } from '../../../app/squad/pitch/pitchLayout.ts';
import { crestOf } from '../badges/badgesById.ts';
import { squadPitch } from '../drawing/pitch.ts';
import { box, fill, group, place, roundedBox } from '../drawing/svg.ts';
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
  const layout = layOutPitch(formationByName(formation), { width, height }, calcCardSize(width));
  const cards = starters.map((starter, slot) => {
    const card = drawSquadCard(starter);
    const { left, top } = layout.placements[slot]!;
    const cardWidth = (layout.cardHeight * card.width) / card.height;
    return place(card, [left + (layout.cardWidth - cardWidth) / 2, top], cardWidth);
  });
  const stretch = `scale(${width / squadPitch.width} ${height / squadPitch.height})`;
  return group(
    { transform: `translate(${x} ${y})` },
    group({ transform: stretch }, squadPitch.body),
    ...cards,
  );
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
