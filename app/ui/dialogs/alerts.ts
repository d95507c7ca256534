import { type TextKey, tr } from '../../i18n/tr';
import { dialogs, type ShowActionSheet } from '../../platform/dialogs/dialogs';

type AlertArguments = Parameters<typeof dialogs.alert>;

const confirmation =
  (style?: 'destructive') =>
  (text: string, confirmLabel: string, onConfirm: () => void, message?: string): void =>
    dialogs.alert(
      message ? text : '',
      message || text,
      [
        { text: confirmLabel, onPress: onConfirm, style },
        { text: tr('common.cancel'), style: 'cancel' },
      ],
      { cancelable: false },
    );

/** Asks for confirmation. Without a `message`, the text is shown as the message under an empty title. */
export const confirmAlert = confirmation();

/** The same for an action that deletes something permanently. */
export const confirmDeletion = confirmation('destructive');

export function showShareOptions(showActionSheet: ShowActionSheet, onShare: () => void, onPost: () => void) {
  const options = [tr('common.share'), tr('common.post'), tr('common.cancel')];
  showActionSheet({ options, cancelButtonIndex: 2 }, (index) => {
    if (index === 0) onShare();
    if (index === 1) onPost();
  });
}

type Button = NonNullable<AlertArguments[2]>[number] & { text: TextKey };

/** An alert whose title, message and button texts are translation keys. */
export function localizedAlert(
  titleKey: TextKey | undefined,
  messageKey?: TextKey,
  buttons?: readonly Button[],
  options?: AlertArguments[3],
  placeholders?: Parameters<typeof tr>[1],
) {
  dialogs.alert(
    titleKey ? tr(titleKey, placeholders) : '',
    messageKey ? tr(messageKey, placeholders) : undefined,
    buttons?.map((button) => ({ ...button, text: tr(button.text, placeholders) })),
    options,
  );
}
