import { tr } from '../../../i18n/tr';
import { showThemedPicker } from '../../../ui';
import { PlayerItemTag } from '../../model/customCard/PlayerItemTag';

/** The picker's title for each element that has one. */
const editorTitles: Partial<Record<string, string>> = {
  [PlayerItemTag.Rating]: tr('screens.editor.rating'),
  [PlayerItemTag.PaceValue]: tr('screens.editor.pace'),
  [PlayerItemTag.ShootingValue]: tr('screens.editor.shooting'),
  [PlayerItemTag.PassValue]: tr('screens.editor.passing'),
  [PlayerItemTag.DribblingValue]: tr('screens.editor.dribbling'),
  [PlayerItemTag.DefenceValue]: tr('screens.editor.defending'),
  [PlayerItemTag.PhysicalValue]: tr('screens.editor.physical'),
  [PlayerItemTag.Position]: tr('screens.editor.position'),
};

const cardValues = ['??', '--', ...Array.from({ length: 100 }, (_, value) => String(value))];

const positions = 'ST RW LW CF CAM CM RM LM CDM CB LB LWB RB RWB GK'.split(' ');

/** Lets the user choose a rating or a stat. The tag gives the title. */
export function showValuePicker(
  current: string,
  onSelected: (value: string) => void,
  values: readonly string[] = cardValues,
  tag?: string,
): void {
  showThemedPicker({
    pickerTitleText: tag === undefined ? tr('screens.editor.valueSelector') : (editorTitles[tag] ?? ''),
    pickerConfirmBtnText: tr('common.confirm'),
    pickerCancelBtnText: tr('common.cancel'),
    pickerData: values,
    selectedValue: [current],
    pickerTextEllipsisLen: 30,
    onPickerConfirm: ([value]) => onSelected(value),
  });
}

export function showPositionPicker(current: string, onSelected: (position: string) => void): void {
  showValuePicker(current, onSelected, positions, PlayerItemTag.Position);
}
