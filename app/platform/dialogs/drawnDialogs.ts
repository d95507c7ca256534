import type { ReactElement } from 'react';

import { tr } from '../../i18n/tr';
import { dialogRequests, type Dialogs } from './dialogRequests';

export const drawnDialogs: Dialogs = {
  alert(title, message, givenButtons, { cancelable = false, onDismiss } = {}) {
    const buttons = givenButtons?.length ? givenButtons : [{ text: tr('ok') }];
    dialogRequests.open<number | undefined>(
      (answer) => ({ kind: 'alert', title, message, buttons, cancelable, answer }),
      (index) => (index === undefined ? onDismiss?.() : buttons[index]?.onPress?.()),
    );
  },

  actionSheet: (options, onChoice) =>
    dialogRequests.open<number | undefined>(
      (answer) => ({ kind: 'actionSheet', options, answer }),
      (index) => onChoice(index ?? options.cancelButtonIndex),
    ),
};

/** Covers the app with a full screen, such as the cropper. Resolves with that screen's answer. */
export function showScreenDialog<T>(draw: (answer: (value: T) => void) => ReactElement): Promise<T> {
  return new Promise((resolve) =>
    dialogRequests.open<T>((answer) => ({ kind: 'screen', screen: draw(answer) }), resolve),
  );
}
