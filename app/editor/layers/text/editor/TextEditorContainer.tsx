/*
 * Runs the typing screen. It starts from the text and font in the route's parameters, keeps the
 * edited state locally, and pushes the result to the navigation store only when the user is done.
 * The close button skips that push, so it drops the edits.
 */
import { useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';

import type { ScreenProps } from '../../../../core/navigation/feature';
import { close } from '../../../../core/navigation/navigate';
import { rootStore } from '../../../../core/rootStore';
import { checkProfanity } from '../../../../core/text/profanity';
import { wait } from '../../../../core/timers';
import { useLatest } from '../../../../core/useLatest';
import { appInfo } from '../../../../platform/device/appInfo';
import { keyboard } from '../../../../platform/keyboard/keyboard';
import { deserializeFont } from '../../../model/fonts/FontItem';
import { HeaderButton } from '../../../screen/HeaderButton';
import { usePendingEdit } from '../../../screen/pendingEdits';
import { offeredAlignment } from '../alignments';
import { inputWidth, TextEditor } from './TextEditor';

/** On Android the screen below would first appear squeezed if the keyboard were still closing. */
const KEYBOARD_CLOSING_MS = 400;

export function TextEditorContainer({ navigation, route }: ScreenProps<'textEditor'>) {
  const [text, setText] = useState(route.params.text ?? '');
  // Created once and kept for the life of the screen. The alignment buttons change this object, so
  // building it again on a render would lose the choice.
  const [font] = useState(() => deserializeFont(route.params.font));

  const onClose = useLatest(async () => {
    Keyboard.dismiss();
    if (appInfo.system === 'android') await wait(KEYBOARD_CLOSING_MS);
    // The user may have left the screen during the wait, and then there is nothing more to close.
    if (navigation.isFocused()) close(navigation, route);
  });

  const onDone = useLatest(async () => {
    // A text that fails the check leaves the screen open, with everything typed still there.
    if (!checkProfanity(text)) return;
    // The width goes along so that the text wraps as it did in the field. Alignment is the only
    // font setting that this screen can change.
    rootStore.navigation.pushText(text, inputWidth(), offeredAlignment(font.alignment));
    await onClose();
  });
  usePendingEdit({ navigation, route }, onDone);

  useLayoutEffect(() => {
    navigation.setOptions({
      headerBackVisible: false,
      headerLeft: () => <HeaderButton icon="close" tintColor="white" onPress={onClose} />,
      headerRight: () => (
        <HeaderButton
          icon="checkmark-outline"
          tintColor="white"
          onPress={() => keyboard.afterCorrection(onDone)}
        />
      ),
    });
  }, [navigation, onClose, onDone]);

  return <TextEditor text={text} font={font} background={route.params.background} onChangeText={setText} />;
}
