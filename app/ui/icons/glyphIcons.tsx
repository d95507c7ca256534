/*
 * Binds names to glyphs of the icon set, so that screens needn't know the glyph names. Apart from
 * `AddIcon`, the exports come from `glyph` and take their size and tint from the caller.
 */
import { glyph, Icon } from './Icon';

/**
 * Takes no props, so its size and white tint are fixed. The tint overrides the theme's text colour
 * because no `fill` is given.
 */
export const AddIcon = () => <Icon name="plus-outline" width={25} height={25} tintColor="white" />;

/**
 * `glyph` spreads its argument into `Icon`, so the result works both as a function called with a
 * style and as a JSX component.
 */
export const SaveIcon = glyph('save-outline');
export const DuplicateIcon = glyph('copy-outline');
export const DotMenuIcon = glyph('more-horizontal-outline');
export const MenuIcon = glyph('menu-outline');
export const StoreIconOutline = glyph('shopping-cart-outline');
export const CameraIconFill = glyph('camera');
export const EmailIconFill = glyph('email');
export const EyeOffIconFill = glyph('eye-off');
export const EyeOnIconFill = glyph('eye-outline');
export const HeartIconFill = glyph('heart');
export const HeartIconOutline = glyph('heart-outline');
export const MessageCircleIconOutline = glyph('message-circle-outline');
export const ImageIconOutline = glyph('image-outline');
export const PersonIconFill = glyph('person');
export const SendPostIconOutline = glyph('paper-plane-outline');
export const DownloadIconOutline = glyph('download-outline');
export const GoogleIconFill = glyph('google');
export const FacebookIconFill = glyph('facebook');
export const DeleteIcon = glyph('trash-2-outline');
export const PaperPlaneIcon = glyph('paper-plane');
export const ClearIcon = glyph('close-circle-outline');
export const ArrowDownIcon = glyph('arrow-circle-down-outline');
