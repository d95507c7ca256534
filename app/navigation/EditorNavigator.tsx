import { EditorNavigatorNodes as Editor } from '../core/navigation/routes';
import type { Theme } from '../core/theme/themes';
import { tr } from '../i18n/tr';
import { appInfo } from '../platform/device/appInfo';
import { useRightOfWay } from '../platform/dialogs/rightOfWay';
import { KoviraCoins } from '../quiz/KoviraCoins';
import { BackButton } from '../ui';
import { sharedScreens } from './screenGroups';
import { type RouteTable, ScreenStack } from './ScreenStack';

const backButton = { headerLeft: () => <BackButton /> };

function workbench(_params: unknown, theme: Theme) {
  const ground = { backgroundColor: theme['background-basic-color-2'] };
  return { headerStyle: ground, contentStyle: ground };
}

const overlay = {
  animation: 'fade',
  headerTransparent: true,
  headerStyle: { backgroundColor: 'transparent' },
} as const;

const routes: RouteTable = {
  [Editor.NewPost]: { title: tr('screens.newPost.title'), ...backButton },
  [Editor.GradientPicker]: { title: tr('screens.newPost.gradientPicker') },
  [Editor.Editor]: workbench,
  [Editor.CardEditor]: workbench,
  [Editor.PlayerEditor]: (params, theme) => ({
    ...workbench(params, theme),
    ...backButton,
    headerRight: () => <KoviraCoins />,
  }),
  [Editor.ImageFilter]: workbench,
  [Editor.TextEditor]: overlay,
  [Editor.PlayerImageEditor]: overlay,
  [Editor.RarityEditor]: overlay,
  [Editor.ImageEnhancement]: {},
  [Editor.ImageGrid]: { title: tr('screens.contentCreator.selectImage') },
  [Editor.AssetsGroup]: { ...backButton, gestureEnabled: appInfo.system !== 'android' },
  [Editor.RarityStore]: {},
  [Editor.UserCardsRarityStore]: {},
  [Editor.SharingList]: {},
  [Editor.TemplateSharingList]: {},
  [Editor.TemplateStore]: {},
  [Editor.Colors]: { title: tr('screens.newPost.colorPicker') },
  ...sharedScreens,
};

export function EditorNavigator() {
  useRightOfWay('work');
  return <ScreenStack routes={routes} />;
}
