/*
 * Shows the text style presets as a row of tiles, each with the preset's placeholder drawn in that
 * style. A text has to be measured before it can be drawn, so a tile first builds a complete text
 * record and stays empty until that is ready. The samples use the same drawing component as the
 * texts in the editor.
 */
import { Group } from '@shopify/react-native-skia';

import { StillDrawing } from '../../../../platform/drawing/StillDrawing';
import { useLoaded } from '../../../../platform/drawing/useLoaded';
import { SampleRow } from '../../../menus/SampleRow';
import { identityTransform } from '../../../model/geometry';
import type { TextDraggable } from '../../../model/layers';
import { frameAround } from '../../../model/text/textBackgrounds';
import { SkiaTextStyles, type TextStylePreset } from '../../../model/text/textStyles';
import { measureText } from '../../../model/text/typesetting';
import { CanvasText } from '../CanvasText';

const TILE = 94;
const MAX_SHOWN = 80;
/** Wide enough for each sample's longest word. */
const SAMPLE_WIDTH = 105;

/**
 * The text's box starts at 0, 0, but the frame around it also fits the background's shape and may
 * start elsewhere.
 */
async function sampleText({ placeholder: text, ...style }: TextStylePreset): Promise<TextDraggable> {
  const box = { x: 0, y: 0, ...(await measureText(text, style.font, SAMPLE_WIDTH)) };
  const frame = frameAround(box, style.background?.shape);
  return { ...style, kind: 'text', order: 0, text, frame, trans: identityTransform() };
}

/**
 * The transforms apply from last to first: the frame's centre moves to the origin, is scaled
 * there, and then moves to the tile's centre at 47, 47.
 */
function Sample({ preset }: { preset: TextStylePreset }) {
  const record = useLoaded(`style ${preset.id}`, () => sampleText(preset));
  if (!record) return null;
  const { x, y, width, height } = record.frame;
  // Shrinks but never enlarges: a frame of 160 by 60 gets 80 / 160 = 0.5, while one of 50 by 40
  // keeps its size.
  const scale = Math.min(1, MAX_SHOWN / Math.max(width, height));
  return (
    <Group
      transform={[
        { translate: [TILE / 2, TILE / 2] },
        { scale },
        { translate: [-x - width / 2, -y - height / 2] },
      ]}
    >
      <CanvasText record={record} />
    </Group>
  );
}

const sample = (preset: TextStylePreset) => (
  <StillDrawing name={`text style ${preset.id}`} width={TILE} height={TILE}>
    <Sample preset={preset} />
  </StillDrawing>
);

export function TextStyleSelector({ onStyleSelected }: { onStyleSelected(preset: TextStylePreset): void }) {
  return (
    <SampleRow
      items={SkiaTextStyles}
      tileSize={TILE}
      nameOf={({ placeholder }) => placeholder}
      renderSample={sample}
      onSelected={onStyleSelected}
    />
  );
}
