export { ScrollableAvoidKeyboard } from '../platform/keyboard/ScrollableAvoidKeyboard';
export { Picture, type PictureSource } from '../platform/pictures/Picture';
export { ImageOverlay } from './backgrounds/ImageOverlay';
export { PhotoBackground } from './backgrounds/PhotoBackground';
export { BackButton } from './controls/BackButton';
export { Badge } from './controls/Badge';
export { Button, type ButtonProps } from './controls/Button';
export { DynamicStatusBar } from './controls/DynamicStatusBar';
export { Input, type InputProps } from './controls/Input';
export { ListItem } from './controls/ListItem';
export { MenuButton, MenuButtonHeight, type MenuItem } from './controls/MenuButton';
export { ProgressButton } from './controls/ProgressButton';
export { RangeSlider, Slider } from './controls/Slider';
export { Text, type TextProps } from './controls/Text';
export { TextInput, type TextInputHandle } from './controls/TextInput';
export { textStyle } from './controls/textStyle';
export { Toggle } from './controls/Toggle';
export { TopBar, TopBarAction } from './controls/TopBar';
export { TopTabbar, TopTabbarHeight } from './controls/TopTabbar';
export { Touchable } from './controls/Touchable';
export { TouchArea } from './controls/TouchArea';
export { ValidationInput, type ValidationInputProps } from './controls/ValidationInput';
export { confirmAlert, localizedAlert, showShareOptions } from './dialogs/alerts';
export { InputAlert } from './dialogs/InputAlert';
export { AssetIcon, type IconSource } from './icons/AssetIcon';
export * from './icons/glyphIcons';
export { glyph, type GlyphName, Icon, type IconRenderer, type IconStyle } from './icons/Icon';
export * from './icons/pictureIcons';
export { platformIcon } from './icons/platformIcon';
export * from './icons/tabIcons';
export { AdDataProvider, type DataProvider } from './lists/rows/DataProvider';
export { AD_LAYOUT_TYPE, type LayoutProvider, OUT_OF_BOUND_LAYOUT_TYPE } from './lists/rows/LayoutProvider';
export { compareById, mergeUniqueLists } from './lists/pages/mergeLists';
export { PagingListComponent, type PagingListHandle } from './lists/PagingListComponent';
export { Postponed } from './lists/scrolling/Postponed';
export { RecyclerPagingListComponent } from './lists/RecyclerPagingListComponent';
export { idOf, makePagingVariables, type PagedQuery, usePagedQuery } from './lists/pages/usePagedQuery';
export { Logo } from './Logo';
export { NotificationBar } from './NotificationBar';
export * from './pickers/gamePickers';
export { PickerHost } from './pickers/PickerHost';
export { hideThemedPicker, showThemedPicker } from './pickers/themedPicker';
export { BallActivityIndicator } from './placeholders/BallActivityIndicator';
export { Empty, emptySearchParams, type EmptyStateParams, LoadFailure } from './placeholders/Empty';
export { LoaderPlaceholder, makeSearchLabel } from './placeholders/LoaderPlaceholder';
export { CommentsButton, LikeButton, ShareButton } from './posts/PostButtons';
export {
  ButtonStep,
  type Copilot,
  type CopilotContext,
  Step,
  TouchableHighlightStep,
  TouchableOpacityStep,
  ViewStep,
} from './Step';
export { ProductPage, ProductPageScreen } from './ProductPage';
export { toast } from './toasts/toast';
export { toastConfig, ToastHost } from './toasts/ToastHost';
