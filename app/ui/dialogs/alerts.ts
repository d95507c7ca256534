import { tr } from '../../i18n/tr';
import { dialogs, type ShowActionSheet } from '../../platform/dialogs/dialogs';

type AlertArguments = Parameters<typeof dialogs.alert>;

/** Asks for a yes. Without a `message` the text stands alone under an empty title. */
export function confirmAlert(text: string, confirmLabel: string, onConfirm: () => void, message?: string) {
  dialogs.alert(
    message ? text : '',
    message || text,
    [
      { text: confirmLabel, onPress: onConfirm },
      { text: tr('common.cancel'), style: 'cancel' },
    ],
    { cancelable: false },
  );
}

export function showShareOptions(showActionSheet: ShowActionSheet, onShare: () => void, onPost: () => void) {
  const options = [tr('common.share'), tr('common.post'), tr('common.cancel')];
  showActionSheet({ options, cancelButtonIndex: 2 }, (index) => {
    if (index === 0) onShare();
    if (index === 1) onPost();
  });
}

/** An alert whose title, message and button texts are translation keys. */
export function localizedAlert(
  titleKey: string | undefined,
  messageKey?: string,
  buttons?: AlertArguments[2],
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
