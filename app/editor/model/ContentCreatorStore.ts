import { observableRef } from 'mobx';

import type { PlayerList } from '../../api/generated/playerFragments';
import { logError } from '../../core/errors/logError';
import type { Size } from '../../core/geometry';
import { postScreenshotSettings, thumbPostScreenshotSettings } from '../../core/media/sharing';
import { makeStore } from '../../core/stores/makeStore';
import { haptics } from '../../platform/device/haptics';
import { type CapturedView, screenDrawn } from '../../platform/media/captureParts';
import type { CaptureSettings } from '../../platform/media/captureRules';
import { captureView } from '../../platform/media/captureView';
import { pictures } from '../../platform/media/pictures';
import { BackgroundStore } from './BackgroundStore';
import { DraggableItemStore, isKind, type Layer } from './DraggableItemStore';
import { FontStore } from './fonts/FontStore';
import { cloneItemFrame, identityTransform } from './geometry';
import { IdStore } from './IdStore';
import { uriFromImageSource } from './imageSources';
import type { DocumentContent, LayerKind, LayerRecord, RecordOf } from './layers';
import { contentForNewPost } from './newPost';
import { usedAssets, usedPlayers } from './usedInDocument';

/** The document gives a new layer its id and its order. */
export type NewLayer<Kind extends LayerKind> = { kind: Kind } & Omit<
  RecordOf<Kind>,
  'id' | 'order' | 'trans'
> &
  Partial<Pick<RecordOf<Kind>, 'trans'>>;

/**
 * An open document: its content, and state that isn't saved, such as the selection.
 * The edits of each kind of layer are functions in a folder of their own, such as `text/`.
 */
export class ContentCreatorStore {
  readonly paneSize: Size;
  readonly background: BackgroundStore;
  readonly fonts = new FontStore();
  /** The view that shows the panel. */
  readonly containerRef: CapturedView = { current: null };
  /** The selected layer. */
  active: Layer | undefined = undefined;
  /** The template that the document was made from. */
  templateId: string | undefined = undefined;
  /** The screen was closed, or shows another document now. */
  isClosed = false;
  private layers: readonly Layer[];
  private readonly id: IdStore;
  private readonly flattened: boolean | undefined;
  private captures = 0;
  readonly #making = new Set<Promise<unknown>>();

  constructor({ paneSize, background, layers, flattened }: DocumentContent = contentForNewPost()) {
    this.paneSize = paneSize;
    this.flattened = flattened;
    this.background = new BackgroundStore(background);
    this.layers = layers.map((record) => new DraggableItemStore(record));
    this.id = new IdStore(layers);
    makeStore<ContentCreatorStore, 'layers'>(this, {
      active: observableRef,
      layers: observableRef,
      paneSize: false,
      containerRef: false,
      templateId: false,
      isClosed: false,
    });
  }

  /** From back to front. */
  get allDraggables(): Layer[] {
    return [...this.layers].sort((a, b) => a.record.order - b.record.order);
  }

  get content(): DocumentContent {
    const layers = this.allDraggables.map(({ record }) => record);
    return {
      paneSize: this.paneSize,
      background: this.background.background,
      layers,
      flattened: this.flattened,
    };
  }

  /** True when no layers are left to apply. */
  get canPost(): boolean {
    return this.layers.length === 0;
  }

  /** True during a capture: layers are then drawn in full quality. */
  get capturing(): boolean {
    return this.captures > 0;
  }

  get showLayersCopilot(): boolean {
    return this.layers.some(({ record }) => record.hasCopilot);
  }

  /** The longest side of a new picture or card. */
  get imageInitialSize(): number {
    return Math.min(this.paneSize.width, this.paneSize.height) / 2;
  }

  /** The layers of one kind, the newest last. */
  items<Kind extends LayerKind>(kind: Kind): Layer<Kind>[] {
    return this.layers.filter((layer) => isKind(layer, kind));
  }

  /** The selected layer, if it is of this kind. */
  activeOf<Kind extends LayerKind>(kind: Kind): Layer<Kind> | undefined {
    return isKind(this.active, kind) ? this.active : undefined;
  }

  itemByTag<Kind extends LayerKind>(kind: Kind, tag: string): Layer<Kind> | undefined {
    return this.items(kind).find(({ record }) => record.tag === tag);
  }

  has(layer: object): boolean {
    return this.layers.some((other) => other === layer);
  }

  /** Deselects if no layer is given. */
  setActive(layer?: Layer): void {
    this.active = layer;
  }

  /** Puts a layer in front of all others and selects it. */
  add<Kind extends LayerKind>(fields: NewLayer<Kind>): Layer<Kind> {
    const hasCopilot = this.items(fields.kind).length === 0 || undefined;
    return this.insert({ trans: identityTransform(), hasCopilot, ...fields } as unknown as RecordOf<Kind>);
  }

  duplicate(layer: Layer): void {
    const record = { ...layer.record, frame: cloneItemFrame(layer.record.frame), hasCopilot: undefined };
    this.insert(
      record.kind === 'lightPlayer' ? { ...record, card: { ...record.card, flip: false } } : record,
    );
  }

  delete(layer: Layer): void {
    this.layers = this.layers.filter((other) => other !== layer);
    this.setActive();
  }

  upLayer(layer: Layer): void {
    this.swapOrder(layer, 1);
  }

  downLayer(layer: Layer): void {
    this.swapOrder(layer, -1);
  }

  assetsId(): string[] {
    return usedAssets(this.content);
  }

  players(): PlayerList[] {
    return usedPlayers(this.content);
  }

  /** Tracks work that will add or change a layer, so that `untilLoaded` waits for it. */
  async whileMaking(work: Promise<unknown>): Promise<void> {
    this.#making.add(work);
    try {
      await work;
    } finally {
      this.#making.delete(work);
    }
  }

  /**
   * Waits for all work on layers. Call it before the layers are flattened, or pending results are lost.
   * Returns false if some work failed. The code that started it shows the error.
   */
  async untilLoaded(): Promise<boolean> {
    const running = [...this.#making, ...this.layers.flatMap((layer) => layer.running)];
    if (running.length === 0) return true;
    try {
      await Promise.all(running);
    } catch {
      return false;
    }
    // The code that started the work still has to put its result into the layer.
    await screenDrawn();
    return true;
  }

  /**
   * A picture of the panel. With `useBackground`, a background photo without applied layers is returned as
   * its own file, because a capture is less sharp.
   */
  async shareScreen(format: 'png' | 'jpg' = 'png', thumbnail = false, useBackground = false) {
    const photo = useBackground && !this.flattened && uriFromImageSource(this.background.source);
    const uri = photo || (await this.capture(format === 'jpg' ? postScreenshotSettings : {}));
    return { uri, ...this.paneSize, thumbUri: thumbnail ? await makePostThumb(this.paneSize, uri) : uri };
  }

  /** Captures the panel without the logo, which could otherwise never be removed again. */
  flatten(): Promise<string> {
    return this.capture({ without: ['logo'] });
  }

  /** A quick capture in low resolution, for the background of another screen. It waits for nothing. */
  capturePreview(): Promise<string> {
    return captureView(this.containerRef, { width: this.paneSize.width, incomplete: true });
  }

  /** A new document that continues from a step of the history. */
  continuedOn({
    background,
    flattened,
  }: Pick<DocumentContent, 'background' | 'flattened'>): ContentCreatorStore {
    const next = new ContentCreatorStore({ background, flattened, paneSize: this.paneSize, layers: [] });
    next.templateId = this.templateId;
    return next;
  }

  private async capture(settings: CaptureSettings): Promise<string> {
    this.countCaptures(1);
    try {
      return await captureView(this.containerRef, settings);
    } finally {
      this.countCaptures(-1);
    }
  }

  private countCaptures(change: number): void {
    this.captures += change;
  }

  private insert<Item extends LayerRecord>(record: Item): DraggableItemStore<Item> {
    const layer = new DraggableItemStore({ ...record, id: this.id.nextId(), order: this.id.nextOrder() });
    this.layers = [...this.layers, layer];
    this.setActive(layer);
    return layer;
  }

  private swapOrder(layer: Layer, step: 1 | -1): void {
    haptics.play('impactLight');
    const neighbour = this.allDraggables[this.allDraggables.indexOf(layer) + step];
    if (!neighbour || !this.has(layer)) return;
    const { order } = layer.record;
    layer.update({ order: neighbour.record.order });
    neighbour.update({ order });
  }
}

/** Makes a thumbnail, a third of the panel's size. Returns the picture itself if that fails. */
async function makePostThumb(panel: Size, uri: string): Promise<string> {
  const { width, height, ...encoding } = thumbPostScreenshotSettings(panel.width, panel.height);
  try {
    return (await pictures.redraw(uri, { size: { width, height }, ...encoding })).path;
  } catch (failure) {
    logError('Unable to resize image', failure);
    return uri;
  }
}
