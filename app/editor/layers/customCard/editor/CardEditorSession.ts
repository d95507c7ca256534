import { when } from 'mobx';

import { showError } from '../../../../core/errors/flashMessages';
import { pickFilter } from '../../../../core/navigation/pickFilter';
import { makeStore } from '../../../../core/stores/makeStore';
import { tr } from '../../../../i18n/tr';
import type { EditorHost } from '../../../EditorHost';
import { LayerList } from '../../../menus/LayerList';
import type { CardEditStore } from '../../../model/customCard/CardEditStore';
import type { EditedCard } from '../../../model/customCard/customCards';
import { cardPicture } from './cardPicture';
import type { CardEditorMode } from './LightModeNotification';

/** The state of an open card editor. Nothing changes outside unless the user leaves it with Next. */
export class CardEditorSession {
  readonly card: CardEditStore;
  mode: CardEditorMode = 'light';
  readonly layerList: LayerList;
  private capturing = false;
  readonly #navigation: EditorHost['navigation'];
  readonly #onEdited: (card: EditedCard) => void;

  constructor(
    card: CardEditStore,
    navigation: EditorHost['navigation'],
    onEdited: (card: EditedCard) => void,
  ) {
    this.card = card;
    this.#navigation = navigation;
    this.#onEdited = onEdited;
    makeStore(this, { card: false }, { autoBind: true });
    this.layerList = new LayerList(() => card.document);
  }

  get busy(): boolean {
    return this.capturing || this.card.loading;
  }

  setMode(mode: CardEditorMode): void {
    if (mode === this.mode) return;
    this.mode = mode;
    this.card.document?.setActive();
  }

  selectVersion(): void {
    pickFilter(this.#navigation, 'playerversion', ({ playerVersion }) => {
      if (playerVersion) void this.card.onVersionSelected(playerVersion);
    });
  }

  /** Does the same as Next, as soon as the card has loaded. */
  async finish(): Promise<void> {
    await when(() => !this.busy);
    if (this.#navigation.isFocused()) await this.onNext();
  }

  async onNext(): Promise<void> {
    const { document, player, tinyCard } = this.card;
    if (this.busy || !document) return;
    this.setCapturing(true);
    try {
      if (!(await document.untilLoaded())) return;
      const playerEditor = document.content;
      const source = await cardPicture(playerEditor);
      // The user has cancelled meanwhile.
      if (!this.#navigation.isFocused()) return;
      this.#onEdited({ source, playerEditor, player, tinyCard });
      this.#navigation.goBack();
    } catch (failure) {
      showError(tr('error'), tr('errors.tryAgain'), failure);
    } finally {
      this.setCapturing(false);
    }
  }

  private setCapturing(capturing: boolean): void {
    this.capturing = capturing;
  }
}
