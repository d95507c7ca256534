// In light mode a tap doesn't select a layer, but opens the picker for that element of the card.
import { choosePlayerImageInLightMode, showPickerFailure } from '../../../../core/media/picking';
import type { EditorHost } from '../../../EditorHost';
import { cardAssetGroups } from '../../../library/pickers';
import type { PictureOrigin } from '../../../menus/MenuStore';
import { statTags } from '../../../model/customCard/cardElements';
import { PlayerItemTag as Tag } from '../../../model/customCard/PlayerItemTag';
import { isKind, type Layer } from '../../../model/DraggableItemStore';
import { photoPicture, replaceImage } from '../../../model/image/images';
import { uriFromImageSource } from '../../../model/imageSources';
import { showPositionPicker, showValuePicker } from '../../card/valuePickers';
import { photoSettingsFor, replaceFrom } from '../../image/choosePicture';
import { adjustPlayerImage } from '../../image/imageOperations';
import { editText, setText } from '../../text/typeText';

const valueTags = new Set<string | undefined>([Tag.Rating, ...statTags.map(({ value }) => value)]);

const assetGroups = new Map<string | undefined, PictureOrigin>([
  [Tag.Nation, cardAssetGroups.nation],
  [Tag.Club, cardAssetGroups.club],
  [Tag.League, cardAssetGroups.league],
  [Tag.Chemistry, cardAssetGroups.chemistry],
]);

function onTextTap(layer: Layer<'text'>, host: EditorHost): void {
  const { text, tag } = layer.record;
  const onSelected = (value: string) => void setText(layer, value);
  if (valueTags.has(tag)) showValuePicker(text, onSelected, undefined, tag);
  else if (tag === Tag.Position) showPositionPicker(text, onSelected);
  else editText(layer, host);
}

async function chooseFace(layer: Layer<'image'>, host: EditorHost): Promise<void> {
  const choice = await choosePlayerImageInLightMode(photoSettingsFor(layer));
  if (choice === 'player') return replaceFrom('player', layer, host);
  replaceImage(layer, photoPicture(choice));
  await adjustPlayerImage(layer, host, true);
}

function onImageTap(layer: Layer<'image'>, host: EditorHost): void {
  const { source, tag } = layer.record;
  if (tag === Tag.Image) return void chooseFace(layer, host).catch(showPickerFailure);
  // A hero's card shows a league in place of the club.
  const isLeague = tag === Tag.Club && uriFromImageSource(source).includes('leagues');
  const group = isLeague ? cardAssetGroups.league : assetGroups.get(tag);
  if (group) replaceFrom(group, layer, host);
}

export function onTapInLightMode(layer: Layer, host: EditorHost): void {
  if (isKind(layer, 'text')) onTextTap(layer, host);
  if (isKind(layer, 'image')) onImageTap(layer, host);
}
