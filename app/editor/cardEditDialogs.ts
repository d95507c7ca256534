import { tr } from '../i18n/tr';
import { dialogs } from '../platform/dialogs/dialogs';

const cancelled = () => new Error('User canceled operation');

/** Asks what to do with a card's position, nation, club or league. Rejects when the user cancels. */
export function chooseOptionImage(title: string): Promise<'delete' | 'change'> {
  const options = [tr('common.emptyOption'), tr('common.changeOption'), tr('common.cancel')];
  return new Promise((resolve, reject) =>
    dialogs.actionSheet({ title, options, cancelButtonIndex: 2 }, (index) => {
      if (index === 0) resolve('delete');
      else if (index === 1) resolve('change');
      else reject(cancelled());
    }),
  );
}

/** Asks before a change that costs coins. Rejects when the user cancels, which is all he can do without them. */
export function choosePaidOption(title: string, message: string, canPay: boolean): Promise<'next'> {
  return new Promise((resolve, reject) =>
    dialogs.alert(title, message, [
      { text: tr('common.cancel'), style: 'cancel', onPress: () => reject(cancelled()) },
      ...(canPay ? [{ text: tr('common.next'), onPress: () => resolve('next') }] : []),
    ]),
  );
}
