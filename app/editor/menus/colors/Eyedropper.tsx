import type { Size } from '../../../core/geometry';
import type { CapturedView } from '../../../platform/media/captureParts';
import { colorItemFromColor, type ColorStore } from './ColorStore';
import { PickerCircle } from './PickerCircle';

/** The eyedropper of a row of colours: what it picks is the row's choice, and then it goes. */
export function Eyedropper({
  colors,
  ...view
}: {
  colors: ColorStore;
  containerRef: CapturedView;
  area: Size;
}) {
  return (
    <PickerCircle
      {...view}
      onSelected={(color) => {
        colors.onChange(colorItemFromColor(color));
        colors.togglePicker();
      }}
      onFailed={() => colors.togglePicker()}
    />
  );
}
