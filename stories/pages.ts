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
import { PlatformPage } from './platform/PlatformPage';
import { PitchPage } from './squad/PitchPage';
import { PeoplePage } from './social/PeoplePage';
import { PostActionsPage } from './social/PostActionsPage';
import { TourPage } from './tours/TourPage';

export interface GalleryPage {
  /** `/?page=buttons&theme=dark` opens one page alone. */
  name: string;
  title: string;
  Page: ComponentType;
  /** Scrolls by itself: alone it fills the window, among the others it gets a frame. */
  isScreen?: boolean;
  /** Opens only by its address. */
  unlisted?: boolean;
}

export const pages: GalleryPage[] = [
  { name: 'cards', title: 'Player cards', Page: CardsPage },
  { name: 'people', title: 'People', Page: PeoplePage },
  { name: 'post-actions', title: 'Under a post', Page: PostActionsPage },
  { name: 'texts', title: 'Texts', Page: TextsPage },
  { name: 'buttons', title: 'Buttons', Page: ButtonsPage },
  { name: 'fields', title: 'Fields', Page: FieldsPage },
  { name: 'bars', title: 'Bars and rows', Page: BarsPage },
  { name: 'dialogs', title: 'Pickers and dialogs', Page: DialogsPage },
  { name: 'menus', title: 'Menus and sliders', Page: MenusPage },
  { name: 'sheets', title: 'Bottom sheets', Page: SheetsPage, isScreen: true },
  { name: 'icons', title: 'Icons', Page: IconsPage },
  { name: 'pictures', title: 'Pictures', Page: PicturesPage },
  { name: 'capture', title: 'Picture of a view', Page: CapturePage },
  { name: 'drawing', title: 'Drawing engine', Page: withEngine('DrawingPage') },
  { name: 'fonts', title: "The editor's fonts", Page: withEngine('FontsPage') },
  { name: 'placeholders', title: 'Placeholders', Page: PlaceholdersPage },
  { name: 'ads', title: 'Ads and web pages', Page: AdsPage },
  { name: 'platform', title: 'Device services', Page: PlatformPage },
  { name: 'tour', title: 'Guided tour', Page: TourPage, isScreen: true },
  { name: 'pitch', title: 'Pitch', Page: PitchPage, isScreen: true },
  { name: 'gestures', title: 'Moving layers', Page: withEngine('GesturesPage'), isScreen: true },
  { name: 'list', title: 'Paging list', Page: ListPage, isScreen: true },
  { name: 'grid', title: 'Paging grid', Page: GridPage, isScreen: true },
  { name: 'bench-paging', title: 'Paging list', Page: PagingListBench, isScreen: true, unlisted: true },
  { name: 'bench-cards', title: 'Short cards', Page: CardListBench, isScreen: true, unlisted: true },
];
