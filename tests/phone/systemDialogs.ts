import type { Device } from './Device.ts';
import type { Callback } from './Engine.ts';

export interface SystemDialog {
  title?: string;
  buttons: Map<string, () => unknown>;
}

const androidAnswers = {
  buttonClicked: 'buttonClicked',
  buttonPositive: -1,
  buttonNegative: -2,
  buttonNeutral: -3,
};

/** The native modules for the system's alerts and action sheets. */
export function systemDialogModules(device: Device): Record<string, object> {
  function show(
    title: string | undefined,
    texts: (string | undefined)[],
    onPress: (index: number) => unknown,
  ) {
    const buttons = new Map(texts.map((text = '', index) => [text, () => onPress(index)]));
    device.dialog = { title, buttons };
  }
  return {
    ActionSheetManager: {
      showActionSheetWithOptions: (sheet: { title?: string; options: string[] }, done: Callback) =>
        show(sheet.title, sheet.options, done),
    },
    AlertManager: {
      alertWithArgs: (alert: { title: string; buttons: Record<number, string>[] }, done: Callback) =>
        show(alert.title, alert.buttons.flatMap(Object.values), done),
    },
    DialogManagerAndroid: {
      getConstants: () => androidAnswers,
      showAlert: (alert: Record<string, string>, _failed: Callback, done: Callback) =>
        show(alert.title, [alert.buttonPositive, alert.buttonNegative, alert.buttonNeutral], (index) =>
          done(androidAnswers.buttonClicked, androidAnswers.buttonPositive - index),
        ),
    },
  };
}
