import { observer } from 'mobx-react-lite';

import type { Size } from '../../../core/geometry';
import type { CapturedView } from '../../../platform/media/captureParts';
import { colorItemFromColor, type ColorStore } from './ColorStore';
import { PickerCircle } from './PickerCircle';

/** The eyedropper of a row of colours. Picking a colour selects it in the row and closes the eyedropper. */
export const Eyedropper = observer(function Eyedropper({
  colors,
  ...view
}: {
  colors: ColorStore;
  containerRef: CapturedView;
  area: Size;
}) {
  return (
    colors.showPicker && (
      <PickerCircle
        {...view}
        onSelected={(color) => {
          colors.onChange(colorItemFromColor(color));
          colors.togglePicker();
        }}
        onFailed={() => colors.togglePicker()}
      />
    )
  );
});
