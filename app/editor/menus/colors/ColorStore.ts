import { observableRef } from 'mobx';

import { freeSizeImagePickerParams } from '../../../core/media/pickerParams';
import { getMedia, MediaSource, showPickerFailure } from '../../../core/media/picking';
import { RemoteImage } from '../../../core/media/RemoteImage';
import { rootStore } from '../../../core/rootStore';
import { makeStore } from '../../../core/stores/makeStore';
import { isSameColor } from '../../model/colors';
import { BundleImage, type ImageSource, serializableImage } from '../../model/imageSources';
import { texturePictures } from '../../model/pictures';
import { allColors } from './palette';

interface ColorChoice {
  type: 'color';
  id: string;
  color: string;
}

interface PictureChoice {
  type: 'image';
  id: string;
  source: ImageSource;
}

/** "selector" opens the colour picker's modal, "picker" the eyedropper, "upload" the photos. */
type ColorAction = 'selector' | 'picker' | 'disable' | 'upload';

export type ColorItem = ColorChoice | PictureChoice | { type: ColorAction; id: string };

export const colorItemFromColor = (color: string): ColorChoice => ({ type: 'color', id: color, color });

const action = (type: ColorAction) => ({ type, id: type });

/** The colours that rows and the colour picker offer. */
export const swatches = (): string[] => allColors(rootStore.profile.recentColors, 20);

interface ColorStoreSettings {
  /** Called on each choice, also of the current colour. */
  onColor?(color: string): void;
  onPicture?(source: ImageSource): void;
  onDisable?(): void;
}

/** A row of colours or textures, and the one that is in use. */
export class ColorStore {
  items: readonly ColorItem[];
  current: ColorItem | undefined = undefined;
  showSelector = false;
  showPicker = false;
  readonly #settings: ColorStoreSettings;

  constructor(items: ColorItem[], settings: ColorStoreSettings) {
    this.items = items;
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
        this.current = undefined;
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

  /** Sorts the row's colours: the current one first, then the recent ones. */
  refreshColors(): void {
    const current = this.current?.id;
    const first = this.items.filter(({ type, id }) => type !== 'color' || id === current);
    const others = swatches().filter((color) => color !== current);
    this.items = [...first, ...others.map(colorItemFromColor)];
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
      this.onChange(pictureChoice(new RemoteImage(path)));
    } catch (failure) {
      showPickerFailure(failure);
    }
  }
}

interface ColorRowSettings extends Omit<ColorStoreSettings, 'onPicture'> {
  current?: string;
  noEyedropper?: boolean;
}

export function colorRow({ current, noEyedropper, ...settings }: ColorRowSettings): ColorStore {
  const colors = swatches().map(colorItemFromColor);
  const items = [
    action('selector'),
    ...(noEyedropper ? [] : [action('picker')]),
    ...(settings.onDisable ? [action('disable')] : []),
    ...colors,
  ];
  const row = new ColorStore(items, settings);
  if (current !== undefined) {
    row.setCurrent(colors.find(({ color }) => isSameColor(color, current)) ?? colorItemFromColor(current));
  }
  return row;
}

const pictureChoice = (source: ImageSource): PictureChoice => ({
  type: 'image',
  id: source instanceof BundleImage ? source.id : source.uri,
  source,
});

export function textureRow(onPicture: (source: ImageSource) => void, current?: ImageSource): ColorStore {
  const textures = [...texturePictures.keys()].map((id) => pictureChoice(serializableImage('texture', id)));
  const row = new ColorStore([action('upload'), ...textures], { onPicture });
  if (current) row.setCurrent(pictureChoice(current));
  return row;
}
