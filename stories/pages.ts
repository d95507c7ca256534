/*
 * Builds the gallery's table of contents, in which an entry ties a name for the URL to a title and
 * a React component. The entries are plain data made by two small helpers while the module loads,
 * and nothing is rendered here. `sections` groups them for the index. `pages` flattens the same
 * entries and adds the benchmarks, so it covers both what the index lists and what opens only by
 * URL. An entry added to a section is therefore in both.
 */
import type { ComponentType } from 'react';

import { CardListBench } from './cards/CardListBench';
import { CardsPage } from './cards/CardsPage';
import { withEngine } from './drawing/withEngine';
import { AdsPage } from './kit/AdsPage';
import { BarsPage } from './kit/BarsPage';
import { ButtonsPage } from './kit/ButtonsPage';
import { CapturePage } from './kit/CapturePage';
import { DialogsPage } from './kit/DialogsPage';
import { FieldsPage } from './kit/FieldsPage';
import { IconsPage } from './kit/IconsPage';
import { PagingListBench } from './kit/ListBench';
import { GridPage, ListPage } from './kit/ListPages';
import { MenusPage } from './kit/MenusPage';
import { PicturesPage } from './kit/PicturesPage';
import { PlaceholdersPage } from './kit/PlaceholdersPage';
import { SheetsPage } from './kit/SheetsPage';
import { TextsPage } from './kit/TextsPage';
import { ActivityPage } from './messaging/ActivityPage';
import { ChatPage } from './messaging/ChatPage';
import { PlatformPage } from './platform/PlatformPage';
import { AchievementsPage } from './screens/AchievementsPage';
import { FiltersPage } from './screens/FiltersPage';
import { SetNamePage } from './screens/SetNamePage';
import { UserProfilePage } from './screens/UserProfilePage';
import { FeedItemPage } from './social/FeedItemPage';
import { PeoplePage } from './social/PeoplePage';
import { PostActionsPage } from './social/PostActionsPage';
import { PitchPage } from './squad/PitchPage';
import { TourPage } from './tours/TourPage';

/**
 * One entry of the gallery. The name has to differ from those of the other entries, since the URL
 * picks a page by it.
 */
export interface GalleryPage {
  /** `/?page=buttons&theme=dark` opens it. */
  name: string;
  title: string;
  /** The page's content, for the search in the index. */
  shows?: string;
  /**
   * The component itself and not an element, so the table mounts nothing. It has to work without
   * props.
   */
  Page: ComponentType;
  /** The page fills the window and handles scrolling itself. */
  isScreen?: boolean;
}

/**
 * The name and the title are strings side by side, so the compiler won't notice if they're
 * swapped. Without `shows` the field is there but undefined, while `isScreen` is left out
 * altogether.
 */
const page = (name: string, title: string, Page: ComponentType, shows?: string): GalleryPage => ({
  name,
  title,
  Page,
  shows,
});

/**
 * Its arguments are typed by `typeof page` and passed on whole, so a new parameter there reaches
 * this helper with no change here. For example, `screen('list', 'Paging list', ListPage,
 * 'PagingListComponent')` gives the entry that `page` would, plus `isScreen: true`.
 */
const screen: typeof page = (...entry) => ({ ...page(...entry), isScreen: true });

/** The index: first the common components, then the app's areas, then the layers below them. */
export const sections: Record<string, GalleryPage[]> = {
  Basics: [
    page('texts', 'Texts', TextsPage, 'Sizes and colours of Text'),
    page('icons', 'Icons', IconsPage, 'Glyphs, drawn icons, tab icons'),
    page('pictures', 'Pictures', PicturesPage, 'Picture, backgrounds, Logo'),
    page('buttons', 'Buttons', ButtonsPage, 'Button, ProgressButton, Toggle'),
    page('fields', 'Fields', FieldsPage, 'Input, ValidationInput, SearchField'),
    page('bars', 'Bars and rows', BarsPage, 'TopBar, TopTabbar, ListBar, ListItem, Badge'),
    page('menus', 'Menus and sliders', MenusPage, 'Slider, MenuButton, NotificationBar'),
    page('dialogs', 'Pickers and dialogs', DialogsPage, 'Everything that asks or tells'),
    screen('sheets', 'Bottom sheets', SheetsPage, 'BottomSheet'),
  ],
  Lists: [
    screen('list', 'Paging list', ListPage, 'PagingListComponent'),
    screen('grid', 'Paging grid', GridPage, 'RecyclerPagingListComponent'),
    page('placeholders', 'Placeholders', PlaceholdersPage, 'Loading, empty, failed'),
  ],
  'Cards and squads': [
    page('cards', 'Player cards', CardsPage, 'Every season, size and design'),
    screen('filters', 'Player filters', FiltersPage, 'FilterView and its selectors'),
    screen('pitch', 'Squad', PitchPage, 'SquadInfo, PitchView, ChemistryList'),
  ],
  'Posts and messages': [
    screen('feed-item', 'Post', FeedItemPage, 'FeedListItem'),
    page('post-actions', 'Under a post', PostActionsPage, 'SocialBar, likes, quick comment'),
    screen('chat', 'Chat bubbles', ChatPage, 'MessageRow'),
    screen('activity', 'Activity rows', ActivityPage, 'ActivityRow'),
  ],
  People: [
    page('people', 'Avatars and ranks', PeoplePage, 'Avatar, badges, ProfileRow'),
    screen('user-profile', 'Profile', UserProfilePage, 'Profile with its six tabs'),
    screen('achievements', 'Achievements', AchievementsPage, 'AchievementSelector'),
    screen('set-name', 'Choosing a user name', SetNamePage, 'SetUsername'),
  ],
  Editor: [
    screen('editor', 'Empty editor', withEngine('EditorPage'), 'Editor with its panel and menus'),
    screen('gestures', 'Moving layers', withEngine('GesturesPage'), 'Draggable, handles, guide lines'),
    screen(
      'text-layer',
      'Text and its presets',
      withEngine('TextLayerPage'),
      'CanvasText with a background, TextStyleSelector',
    ),
    page('fonts', 'Fonts', withEngine('FontsPage'), 'Each in a view and on the canvas'),
    screen('colors', 'Colours', withEngine('ColorsPage'), 'Rows, gradients, the colour window'),
    screen('library', 'Library tiles', withEngine('LibraryPage'), 'Templates, card designs, assets'),
  ],
  Services: [
    screen('tour', 'Guided tour', TourPage, 'Step, spotlight, tooltip'),
    page('ads', 'Ads and web pages', AdsPage, 'House ads, ProductPage'),
    page('capture', 'Picture of a view', CapturePage, 'captureView'),
    page('drawing', 'Drawing engine', withEngine('DrawingPage'), 'DrawingCanvas, StillDrawing'),
    page('platform', 'Device services', PlatformPage, 'Dialogs, files, photos, notifications'),
  ],
};

/** These pages aren't in the index. They open only by URL. */
const benchmarks = [
  screen('bench-paging', 'Paging list', PagingListBench),
  screen('bench-cards', 'Short cards', CardListBench),
];

/**
 * The sections keep the order they're written in, as JavaScript does for string keys unless they
 * look like whole numbers, and the benchmarks follow at the end. `flat()` takes away one level,
 * from a list of lists to a list of entries. The entries are the same objects as in `sections`,
 * not copies. This runs as the module loads, so both lists have to be declared above it.
 */
export const pages = [...Object.values(sections).flat(), ...benchmarks];
