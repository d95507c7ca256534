import type { ReactElement } from 'react';

import { Listeners } from '../Listeners';

export interface AlertButton {
  text?: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
  /** Stands out on iOS. A drawn alert finds its main button by itself. */
  isPreferred?: boolean;
}

interface AlertOptions {
  /** Whether a tap beside the alert closes it, as Escape does then, and presses no button. */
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

/** A dismissed sheet answers with its cancel index, or with nothing when it has none. */
export type ShowActionSheet = (
  options: ActionSheetOptions,
  onChoice: (index: number | undefined) => void,
) => void;

export interface Dialogs {
  /** Without buttons it has one "OK". */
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

/** The dialogs that `DialogHost` draws: one at a time, in the order they were asked for. */
export const dialogRequests = {
  current: (): OpenDialog | undefined => waiting[0],
  subscribe: changes.add,

  /** `makeRequest` is handed the function that closes its dialog. Only the first answer counts. */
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
