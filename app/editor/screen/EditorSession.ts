import { observableRef } from 'mobx';

import { actionWithPermissionCheck } from '../../accounts/permissions';
import { showError } from '../../core/errors/flashMessages';
import { navigate } from '../../core/navigation/navigate';
import { FeedNavigatorNodes } from '../../core/navigation/routes';
import { rootStore } from '../../core/rootStore';
import { makeStore } from '../../core/stores/makeStore';
import { tr } from '../../i18n/tr';
import { confirmAlert } from '../../ui';
import type { EditorHost } from '../EditorHost';
import { ContentCreatorStore } from '../model/ContentCreatorStore';
import type { HistoryStore } from '../model/HistoryStore';
import type { NewPost } from '../model/newPost';
import { loadTemplate } from '../model/templates';

/** One stay on the editor's screen: what its header does. The document is the root store's, and is replaced under it. */
export class EditorSession {
  /** A picture is being made, saved or loaded; the panel must hold still. */
  busy = false;
  /** The document whose list of layers is open. */
  private listed: ContentCreatorStore | undefined = undefined;
  readonly #navigation: EditorHost['navigation'];

  constructor(navigation: EditorHost['navigation']) {
    this.#navigation = navigation;
    makeStore<EditorSession, 'listed'>(this, { listed: observableRef }, { autoBind: true });
  }

  get history(): HistoryStore {
    return rootStore.history!;
  }

  get document(): ContentCreatorStore {
    return this.history.store;
  }

  get showTopMenu(): boolean {
    return this.listed === this.document && !this.document.canPost;
  }

  onLayers(): void {
    this.listed = this.showTopMenu ? undefined : this.document;
  }

  onCancel(): void {
    if (this.document.canPost) return this.#navigation.goBack();
    confirmAlert(tr('screens.contentCreator.discardTitle'), tr('common.confirm'), () =>
      this.history.cancel(),
    );
  }

  onApply(): Promise<void> {
    this.document.setActive();
    return this.whileBusy(() => this.history.apply());
  }

  onNext(): Promise<void> {
    return this.whileBusy(async () => {
      const { uri, width, height, thumbUri } = await this.document.shareScreen('png', true);
      if (!this.#navigation.isFocused()) return;
      this.history.trackCurrentAssets();
      const mime = 'image/png';
      const thumbImage = {
        path: thumbUri,
        width: Math.trunc(width / 3),
        height: Math.trunc(height / 3),
        mime,
      };
      const pictures = { image: { path: uri, width, height, mime }, thumbImage };
      actionWithPermissionCheck('post', () =>
        navigate(this.#navigation, FeedNavigatorNodes.CreatePost, pictures),
      );
    });
  }

  /** Begins a new history with the template. One that can't be read leaves the open work alone. */
  openTemplate({ id, contentPath }: NonNullable<NewPost['template']>): Promise<void> {
    const asking = this.history;
    return this.whileBusy(async () => {
      const document = new ContentCreatorStore(await loadTemplate(contentPath));
      document.templateId = id;
      // The user may have left meanwhile, and begun another post.
      if (this.history === asking) rootStore.setContentCreator(document);
    }, tr('screens.contentCreator.errorLoading'));
  }

  /** Runs the work unless other work is running. A failure shows `message`, and the document stays as it was. */
  async whileBusy(work: () => Promise<unknown>, message = tr('errors.tryAgain')): Promise<void> {
    if (this.busy) return;
    this.setBusy(true);
    try {
      await work();
    } catch (failure) {
      showError(tr('error'), message, failure);
    } finally {
      this.setBusy(false);
    }
  }

  private setBusy(busy: boolean): void {
    this.busy = busy;
  }
}
