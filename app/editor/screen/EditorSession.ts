import { observableRef } from 'mobx';

import { actionWithPermissionCheck } from '../../accounts/permissions';
import { showError } from '../../core/errors/flashMessages';
import { navigate } from '../../core/navigation/navigate';
import { FeedNavigatorNodes } from '../../core/navigation/routes';
import { rootStore } from '../../core/rootStore';
import { makeStore } from '../../core/stores/makeStore';
import { tr } from '../../i18n/tr';
import { dropSecondTap } from '../../platform/taps/dropSecondTap';
import { forgetImages } from '../../platform/drawing/loadImage';
import { forgetStillDrawings } from '../../platform/drawing/StillDrawing';
import { confirmAlert } from '../../ui';
import type { EditorHost } from '../EditorHost';
import { ContentCreatorStore } from '../model/ContentCreatorStore';
import { clearDraft, saveDraft } from '../model/draft';
import { HistoryStore } from '../model/HistoryStore';
import { contentForNewPost, type NewPost } from '../model/newPost';
import { loadTemplate } from '../model/templates';

/** One stay on the editor's screen: what its header does. The document is replaced under it. */
export class EditorSession {
  /** A picture is being made, saved or loaded; the panel must hold still. */
  busy = false;
  history: HistoryStore;
  /** The document whose list of layers is open. */
  private listed: ContentCreatorStore | undefined = undefined;
  readonly #navigation: EditorHost['navigation'];
  readonly #uid = rootStore.auth.uid;
  /** The count of created posts when the picture went to the post screen. */
  #postsAtNext: number | undefined;
  #left = false;

  constructor(navigation: EditorHost['navigation'], post?: NewPost) {
    this.#navigation = navigation;
    // A notification can open the editor without the start screen, which brings the document.
    this.history = rootStore.history ?? new HistoryStore(new ContentCreatorStore(contentForNewPost(post)));
    const wholeValues = { history: observableRef, listed: observableRef };
    makeStore<EditorSession, 'listed'>(this, wholeValues, { autoBind: true });
  }

  get document(): ContentCreatorStore {
    return this.history.store;
  }

  get showTopMenu(): boolean {
    return this.listed === this.document && !this.document.canPost;
  }

  /** Not by a player who was shared from a screen above the editor. */
  wasPosted(): boolean {
    return this.#postsAtNext !== undefined && this.#postsAtNext !== rootStore.notificationStore.cardEditor;
  }

  /** The screens that open from here find the work in the root store. */
  onFocus(): void {
    this.#postsAtNext = undefined;
    rootStore.setHistory(this.history);
  }

  keepDraft(): void {
    if (!this.#left && rootStore.auth.uid === this.#uid) saveDraft(this.document.content);
  }

  /** The user has given the work up, or has posted it. */
  onLeft(): void {
    this.#left = true;
    clearDraft();
  }

  /** The screen also goes without being asked, as when a guest is led to sign up before he may post. */
  onClosed(): void {
    this.keepDraft();
    if (rootStore.history === this.history) rootStore.setHistory(undefined);
    forgetImages();
    forgetStillDrawings();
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
    // "Next" takes the button's place.
    dropSecondTap();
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
      actionWithPermissionCheck('post', () => {
        this.#postsAtNext = rootStore.notificationStore.cardEditor;
        navigate(this.#navigation, FeedNavigatorNodes.CreatePost, pictures);
      });
    });
  }

  /** Begins a new history with the template. One that can't be read leaves the open work alone. */
  openTemplate({ id, contentPath }: NonNullable<NewPost['template']>): Promise<void> {
    return this.whileBusy(async () => {
      const document = new ContentCreatorStore(await loadTemplate(contentPath));
      document.templateId = id;
      this.begin(document);
    }, tr('screens.contentCreator.errorLoading'));
  }

  /** Runs the work unless other work is running. A failure shows `message`, and the document stays as it was. */
  async whileBusy(work: () => Promise<unknown>, message = tr('errors.tryAgain')): Promise<void> {
    if (this.busy) return;
    this.setBusy(true);
    try {
      await work();
    } catch (failure) {
      if (!this.#left) showError(tr('error'), message, failure);
    } finally {
      this.setBusy(false);
    }
  }

  private begin(document: ContentCreatorStore): void {
    // The user may have left meanwhile, and begun another post.
    const isOpen = rootStore.history === this.history;
    this.history = new HistoryStore(document);
    if (isOpen) rootStore.setHistory(this.history);
  }

  private setBusy(busy: boolean): void {
    this.busy = busy;
  }
}
