import { showError, showSuccess } from '../../core/errors/flashMessages';
import { logError } from '../../core/errors/logError';
import { chooseUserCardImage, showPickerFailure } from '../../core/media/picking';
import { pickFilter } from '../../core/navigation/pickFilter';
import { remoteSettingDefaults } from '../../core/remoteSettings';
import { rootStore } from '../../core/rootStore';
import { tr } from '../../i18n/tr';
import { dialogs } from '../../platform/dialogs/dialogs';
import { hideThemedPicker } from '../../ui';
import { faceOfPlayer, photoSizeFor, type Screen, showPlayerImageEditor } from '../layers/card/faces';
import { pickOwnedCardDesign } from '../library/pickers';
import type { OwnCardStore } from './OwnCardStore';

const priceSettings = {
  image: 'avatarChangePrice',
  position: 'playerPositionChangePrice',
  nation: 'nationChangePrice',
  club: 'clubChangePrice',
  name: 'nameChangePrice',
  version: 'versionChangePrice',
} as const;

type Element = keyof typeof priceSettings;

interface OwnCardHost {
  store: OwnCardStore;
  navigation: Screen;
  /** Absent until loaded. The user can then try any edit, and the server refuses what they can't pay. */
  coins: number | null | undefined;
  askName(onEntered: (shortname: string) => void): void;
}

function showFailure(element: Element, failure: unknown): void {
  logError(`Edit ${element}`, failure);
  showError(tr('error'), `Unable to edit ${element === 'version' ? 'card' : element} please try again`);
  // The price may have changed.
  void rootStore.settings.refresh();
}

async function chooseFace({ store, navigation }: OwnCardHost) {
  const { player } = store.card;
  const { width, height } = photoSizeFor(player);
  const choice = await chooseUserCardImage(width, height, dialogs.actionSheet);
  return choice === 'player'
    ? faceOfPlayer(navigation)
    : showPlayerImageEditor(navigation, player, choice.path);
}

/** Asks the user for the element's new value, and buys it. */
function run(element: Element, price: number, host: OwnCardHost): void {
  const { store, navigation } = host;
  const report = (edit: Promise<void>) =>
    void edit.then(
      () => showSuccess(tr('common.wellDone')),
      (failure: unknown) => showFailure(element, failure),
    );
  const { player } = store.card;
  // The value that the card has already is not bought again.
  const buy = (isNew: boolean, edit: () => Promise<void>) => isNew && report(edit());
  switch (element) {
    case 'position':
      return pickFilter(navigation, element, ({ id }) =>
        buy(id !== player.position, () => store.changePosition(id, price)),
      );
    case 'nation':
      return pickFilter(navigation, element, ({ id }) =>
        buy(id !== player.nation, () => store.changeNation(id, price)),
      );
    case 'club':
      return pickFilter(navigation, element, ({ id }) =>
        buy(id !== player.club, () => store.changeClub(id, price)),
      );
    case 'name':
      return host.askName((shortname) =>
        buy(shortname !== player.shortname, () => store.changeName(shortname, price)),
      );
    case 'version':
      return pickOwnedCardDesign(navigation, player, (design) =>
        buy(design.id !== player.playerVersion.id, () => store.changeVersion(design, price)),
      );
    case 'image':
      return void chooseFace(host).then(
        (face) => face && report(store.changeImage(face, price)),
        showPickerFailure,
      );
  }
}

/** Shows the price first. The user pays that price, even if the settings change before they choose. */
export function onEdit(element: Element, host: OwnCardHost): void {
  hideThemedPicker();
  if (host.store.loading) return;
  if (element === 'version' && host.store.designPaid) return run(element, 0, host);

  const setting = priceSettings[element];
  const price = rootStore.settings[setting] ?? remoteSettingDefaults[setting];
  const canPay = (host.coins ?? price) >= price;
  const message = tr(canPay ? 'rewardEditor.description' : 'rewardEditor.descriptionNotEnoughCoins', {
    element: tr(`rewardEditor.${element}`),
    price,
  });
  dialogs.alert('', message, [
    { text: tr('common.cancel'), style: 'cancel' },
    ...(canPay ? [{ text: tr('common.next'), onPress: () => run(element, price, host) }] : []),
  ]);
}
