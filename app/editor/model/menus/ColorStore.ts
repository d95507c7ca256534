import { observableRef } from 'mobx';

import { logError } from '../../../core/errors/logError';
import { RemoteImage } from '../../../core/media/images';
import { freeSizeImagePickerParams } from '../../../core/media/pickerParams';
import { getMedia, isCancel, MediaSource } from '../../../core/media/picking';
import { rootStore } from '../../../core/rootStore';
import { makeStore } from '../../../core/stores/makeStore';
import { texturePictures } from '../../pictures';
import { type ImageSource, serializableImage } from '../imageSources';
import { allColors } from './palette';

export interface ColorChoice {
  type: 'color';
  id: string;
  color: string;
}

export interface PictureChoice {
  type: 'image';
  id: string;
  source: ImageSource;
}

/** "selector" opens the colour window, "picker" the eyedropper, "upload" the photos. */
type ColorAction = 'selector' | 'picker' | 'disable' | 'upload';

export type ColorItem = ColorChoice | PictureChoice | { type: ColorAction; id: string };

export const colorItemFromColor = (color: string): ColorChoice => ({ type: 'color', id: color, color });

const action = (type: ColorAction) => ({ type, id: type });

export const DEFAULT_COLOR = '#4CFF0B';

/** What rows and the colour window offer. */
export const swatches = (): string[] => allColors(rootStore.profile.recentColors, 20);

interface ColorStoreSettings {
  /** Also for the choice that is current already. */
  onColor?(color: string): void;
  onPicture?(source: ImageSource): void;
  onDisable?(): void;
}

/** A row of colours or of textures, and which of them was chosen last. */
export class ColorStore {
  items: readonly ColorItem[];
  current: ColorItem;
  showSelector = false;
  showPicker = false;
  readonly #settings: ColorStoreSettings;

  constructor(items: ColorItem[], current: ColorItem, settings: ColorStoreSettings) {
    this.items = items;
    this.current = current;
    this.#settings = settings;
    makeStore(this, { items: observableRef, current: observableRef });
  }

  onChange(item: ColorItem): void {
    switch (item.type) {
      case 'selector':
        return this.toggleSelector();
      case 'picker':
        return this.togglePicker();
      case 'upload':
        return void this.#addImage();
      case 'disable':
        return this.#settings.onDisable?.();
      case 'color':
        rootStore.profile.pushColor(item.color);
        this.setCurrent(item);
        return this.#settings.onColor?.(item.color);
      case 'image':
        this.setCurrent(item);
        return this.#settings.onPicture?.(item.source);
    }
  }

  setCurrent(item: ColorItem): void {
    if (!this.items.some(({ id }) => id === item.id)) this.items = [...this.items, item];
    this.current = item;
  }

  /** Brings the row into the order of the recent colours, behind the current one. */
  refreshColors(): void {
    const { id: current } = this.current;
    const kept = this.items.filter(({ type, id }) => type !== 'color' || id === current);
    const others = swatches().filter((color) => color !== current);
    this.items = [...kept, ...others.map(colorItemFromColor)];
  }

  toggleSelector(): void {
    this.showSelector = !this.showSelector;
  }

  togglePicker(): void {
    this.showPicker = !this.showPicker;
  }

  async #addImage(): Promise<void> {
    try {
      const { path } = await getMedia(freeSizeImagePickerParams, MediaSource.Library);
      this.onChange({ type: 'image', id: path, source: new RemoteImage(path) });
    } catch (failure) {
      if (!isCancel(failure)) logError('Unable to select image', failure);
    }
  }
}

export function colorRow(
  settings: Omit<ColorStoreSettings, 'onPicture'> & { noEyedropper?: boolean },
): ColorStore {
  const colors = new Set([...swatches(), DEFAULT_COLOR]);
  const items = [
    action('selector'),
    ...(settings.noEyedropper ? [] : [action('picker')]),
    ...(settings.onDisable ? [action('disable')] : []),
    ...[...colors].map(colorItemFromColor),
  ];
  return new ColorStore(items, colorItemFromColor(DEFAULT_COLOR), settings);
}

export function textureRow(onPicture: (source: ImageSource) => void): ColorStore {
  const textures = [...texturePictures.keys()].map((id): ColorItem => ({
    type: 'image',
    id,
    source: serializableImage('texture', id),
  }));
  return new ColorStore([action('upload'), ...textures], textures[0]!, { onPicture });
}
