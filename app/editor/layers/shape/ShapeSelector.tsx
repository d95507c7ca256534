import { StillDrawing } from '../../../platform/drawing/StillDrawing';
import { SAMPLE_COLOR, SampleRow } from '../../menus/SampleRow';
import { createSolidColorBackground } from '../../model/backgrounds';
import { basicShapeSize, type ShapeChoice, shapes } from '../../model/shape/shapes';
import { CanvasShape } from './CanvasShape';

const SAMPLE_SIZE = 40;
const fill = createSolidColorBackground(SAMPLE_COLOR);

function sample({ type, ...full }: ShapeChoice) {
  const scale = SAMPLE_SIZE / basicShapeSize;
  const size = { width: full.width * scale, height: full.height * scale };
  return (
    <StillDrawing name={`shape ${type}`} {...size}>
      <CanvasShape record={{ type, fill, frame: { x: 0, y: 0, ...size } }} />
    </StillDrawing>
  );
}

export function ShapeSelector({ onShapeSelected }: { onShapeSelected: (shape: ShapeChoice) => void }) {
  return (
    <SampleRow
      items={shapes}
      nameOf={({ type }) => type}
      renderSample={sample}
      onSelected={onShapeSelected}
    />
  );
}
