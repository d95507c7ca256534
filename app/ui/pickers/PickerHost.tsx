/*
 * Draws the picker that themedPicker holds open, as a sheet at the bottom of a modal layer. The
 * host observes openPicker, so showing, replacing or hiding a picker mounts or unmounts the sheet
 * without any props. While the sheet is open, the chosen row lives in its own state, which the
 * wheel changes through setRow. The picker's callback hears nothing until confirm hands that row
 * to confirmPicker; cancel, the backdrop and escape just hide the picker.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useThemedLook } from '../../core/theme/PlatformHost';
import { stringTrimmer } from '../../core/text/format';
import { radius, space, TOUCH_TARGET } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { keyboard } from '../../platform/keyboard/keyboard';
import { Backdrop } from '../../platform/dialogs/Backdrop';
import { LookContext } from '../../platform/dialogs/look';
import { ModalLayer } from '../../platform/dialogs/ModalLayer';
import { useEntrance } from '../../platform/dialogs/useEntrance';
import { Button } from '../controls/Button';
import { Text } from '../controls/Text';
import { textStyle } from '../controls/textStyle';
import { confirmPicker, hideThemedPicker, initialRow, type OpenPicker, openPicker } from './themedPicker';
import { Wheel } from './Wheel';

/** Renders the wheel that `showThemedPicker` opens. Mounted once, at the root. */
export const PickerHost = observer(function PickerHost() {
  const look = useThemedLook();
  const picker = openPicker();
  // The key matters when one picker replaces another: a new id mounts a fresh sheet, so the row
  // state starts from the new picker's initial row instead of keeping the old one's.
  return <LookContext value={look}>{picker && <PickerSheet key={picker.id} picker={picker} />}</LookContext>;
});

function PickerSheet({ picker }: { picker: OpenPicker }) {
  // Without a length limit the texts are passed on with Infinity as their limit, and without a row
  // height each row is as high as a touch target.
  const { pickerTitleText: title, pickerTextEllipsisLen = Infinity, pickerRowHeight = TOUCH_TARGET } = picker;
  const styles = useStyles();
  const { bottom } = useSafeAreaInsets();
  // Computed on the first render only. Later renders keep the row the user has turned to.
  const [row, setRow] = useState(() => initialRow(picker));
  const wheel = useRef<ComponentRef<typeof View>>(null);
  // Shared by the confirm button and the wheel's Enter key. It uses the row of the latest render,
  // so the wheel has to report a row through onSelect before it can be confirmed.
  const confirm = () => confirmPicker(picker, row);
  const entrance = useEntrance();
  // The sheet rises into place while it fades in: at an entrance value of 0.5 it is still 60
  // points too low and half transparent.
  const translateY = entrance.interpolate({ inputRange: [0, 1], outputRange: [120, 0] });

  // A phone's keyboard would cover the wheel.
  useEffect(() => keyboard.dismiss(), []);

  return (
    <ModalLayer label={title} onEscape={hideThemedPicker} onShow={() => wheel.current?.focus()}>
      <Backdrop entrance={entrance} onPress={hideThemedPicker} />
      <Animated.View
        style={[
          styles.sheet,
          { marginBottom: bottom + space(2), opacity: entrance, transform: [{ translateY }] },
        ]}
      >
        <View style={styles.toolbar}>
          <Button
            appearance="ghost"
            textStyle={[styles.action, textStyle.paragraph]}
            onPress={hideThemedPicker}
          >
            {picker.pickerCancelBtnText}
          </Button>
          <Text role="heading" category="s1" numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          <Button appearance="ghost" textStyle={styles.action} onPress={confirm}>
            {picker.pickerConfirmBtnText}
          </Button>
        </View>
        <Wheel
          ref={wheel}
          label={title}
          texts={picker.pickerData.map((text) => stringTrimmer(text, pickerTextEllipsisLen))}
          rowHeight={pickerRowHeight}
          selected={row}
          onSelect={setRow}
          onEnter={confirm}
        />
      </Animated.View>
    </ModalLayer>
  );
}

const useStyles = makeStyles((theme) => ({
  sheet: {
    gap: space(2),
    marginTop: 'auto',
    marginHorizontal: space(2),
    paddingBottom: space(3),
    borderRadius: radius.large,
    borderWidth: 1,
    borderColor: theme['border-basic-color-3'],
    backgroundColor: theme['background-basic-color-2'],
  },
  toolbar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: space(1),
    borderBottomWidth: 1,
    borderColor: theme['border-basic-color-3'],
  },
  title: { flex: 1, textAlign: 'center' },
  action: { color: theme['color-primary-active'], fontSize: 15 },
}));
