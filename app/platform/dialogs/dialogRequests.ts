import type { ReactElement } from 'react';

import { Listeners } from '../Listeners';

export interface AlertButton {
  text?: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
  /** Highlights the button on iOS. The app's own `AlertDialog` finds its main button by itself. */
  isPreferred?: boolean;
}

interface AlertOptions {
  /** Whether a tap outside the alert, or Escape, closes it without pressing a button. */
  cancelable?: boolean;
  onDismiss?: () => void;
}

export interface ActionSheetOptions {
  title?: string;
  message?: string;
  options: string[];
  cancelButtonIndex?: number;
  destructiveButtonIndex?: number;
}

/** If the user dismisses the sheet, `onChoice` gets the cancel index, or undefined if there is none. */
export type ShowActionSheet = (
  options: ActionSheetOptions,
  onChoice: (index: number | undefined) => void,
) => void;

export interface Dialogs {
  /** Without `buttons`, the alert has one "OK". */
  alert(title: string | undefined, message?: string, buttons?: AlertButton[], options?: AlertOptions): void;
  actionSheet: ShowActionSheet;
}

export type DialogRequest =
  | {
      kind: 'alert';
      title?: string;
      message?: string;
      buttons: AlertButton[];
      answer(index?: number): void;
      cancelable: boolean;
    }
  | { kind: 'actionSheet'; options: ActionSheetOptions; answer(index?: number): void }
  | { kind: 'screen'; screen: ReactElement };

export interface OpenDialog {
  id: number;
  request: DialogRequest;
}

let waiting: OpenDialog[] = [];
let nextId = 1;
const changes = new Listeners();

/** A queue of the dialogs that `DialogHost` renders, one at a time. */
export const dialogRequests = {
  current: (): OpenDialog | undefined => waiting[0],
  subscribe: changes.add,

  /** `makeRequest` gets the function that closes its dialog. Only the first answer counts. */
  open<T>(makeRequest: (answer: (value: T) => void) => DialogRequest, onAnswer: (value: T) => void): void {
    const id = nextId++;
    const request = makeRequest((value) => {
      if (!waiting.some((dialog) => dialog.id === id)) return;
      waiting = waiting.filter((dialog) => dialog.id !== id);
      changes.emit();
      onAnswer(value);
    });
    waiting = [...waiting, { id, request }];
    changes.emit();
  },
};
