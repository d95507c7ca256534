/*
 * Builds the menu for the background of a text, with tabs for no background, shape, fill and
 * border. It holds no state: the callbacks and stores in its props carry each choice to the owner.
 * Choosing the fill or border tab calls `onSome`, so the owner can make sure there is a background
 * to edit, while in the shape tab it is the picked shape that is reported.
 */
import { tr } from '../../../../i18n/tr';
import { StillDrawing } from '../../../../platform/drawing/StillDrawing';
import { ColorSelector } from '../../../menus/colors/ColorSelector';
import { DoubleMenu, noneTab } from '../../../menus/DoubleMenu';
import type { TextBackgroundControls } from '../../../menus/MenuStore';
import { SAMPLE_COLOR, SampleRow } from '../../../menus/SampleRow';
import { SliderMenuComponent } from '../../../menus/SliderMenuComponent';
import { BackgroundMenuComponent } from '../../../menus/styleMenus';
import { createSolidColorBackground } from '../../../model/backgrounds';
import { type BackgroundShape, SkiaBackgrounds } from '../../../model/text/textBackgrounds';
import { CanvasTextBackground } from '../CanvasTextBackground';

/**
 * Half of the border, 2 of 4, lies outside a rounded rectangle's edge. With the frame below, 2 +
 * 40 + 2 just fills the drawing's 44.
 */
const look = { fill: createSolidColorBackground(SAMPLE_COLOR), border: { color: 'black', width: 4 } };
/** Leaves space for the outer half of the border. */
const frame = { x: 2, y: 2, width: 40, height: 40 };

/**
 * A shape and its mirror image share an id, so without the suffix both samples would have the same
 * name.
 */
const nameOf = ({ id, flip }: BackgroundShape) => (flip ? `${id}Flip` : id);

const sample = (shape: BackgroundShape) => (
  <StillDrawing name={`text background ${nameOf(shape)}`} width={44} height={44}>
    <CanvasTextBackground background={{ ...look, shape }} frame={frame} />
  </StillDrawing>
);

export function ComplexBackgroundMenuComponent(props: TextBackgroundControls) {
  // What remains in `fill` goes to the fill menu as it is, so a new control for shape or border
  // must be taken out here.
  const { onNone, onSome, onShapeChanged, borderWidthStore, borderColorStore, ...fill } = props;
  return (
    <DoubleMenu
      groups={[
        ...noneTab(onNone),
        {
          title: tr('screens.contentCreator.menu.shape'),
          component: (
            <SampleRow
              items={SkiaBackgrounds}
              nameOf={nameOf}
              renderSample={sample}
              onSelected={onShapeChanged}
            />
          ),
        },
        {
          title: tr('screens.contentCreator.text.fill'),
          component: <BackgroundMenuComponent {...fill} />,
          onSelected: onSome,
        },
        {
          title: tr('screens.contentCreator.options.stroke'),
          component: (
            <>
              <SliderMenuComponent store={borderWidthStore} />
              <ColorSelector small store={borderColorStore} />
            </>
          ),
          onSelected: onSome,
        },
      ]}
    />
  );
}
