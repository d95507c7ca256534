import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import type { ComponentProps, ComponentType } from 'react';

import type { RouteParams, ScreenName } from '../core/navigation/navigate';
import { useTheme } from '../core/theme/ThemeContext';
import type { Theme } from '../core/theme/themes';
import { appInfo } from '../platform/device/appInfo';
import { trackInteraction } from '../platform/interactions';
import { BackButton } from '../ui';
import { headerTitleStyle, screenTitle } from '../ui/controls/screenTitle';
import { topBarEdge } from '../ui/controls/TopBar';
import { FeatureScreen } from './FeatureScreen';

type Options = NativeStackNavigationOptions;

/** The routes of a stack with their options. The stack starts at the first one. */
export type RouteTable = {
  [Name in ScreenName]?: Options | ((params: RouteParams[Name] | undefined, theme: Theme) => Options);
};

// Only for browsers. Native headers have their own margins, and shorten a long title to fit the buttons.
const browserHeader = {
  headerLeftContainerStyle: { paddingStart: topBarEdge, minWidth: 'auto' },
  headerTitleContainerStyle: { flexShrink: 1, marginHorizontal: 0 },
  headerRightContainerStyle: { paddingEnd: topBarEdge, minWidth: 'auto' },
} as const;

// React Navigation's back button in browsers has the label "Go back" in every language.
const translatedBackButton: Options['headerLeft'] = ({ canGoBack }) => canGoBack && <BackButton />;

function headerStyle(theme: Theme): Options {
  return {
    title: '',
    headerTintColor: theme['text-basic-color'],
    headerStyle: { backgroundColor: theme['background-basic-color-1'] },
    headerBackButtonDisplayMode: 'minimal',
    headerShadowVisible: false,
    headerTitleAlign: 'center',
    headerTitleStyle,
    headerTitle: screenTitle(),
    // From iOS 26 on, a swipe anywhere goes back, also on a slider, a layer or a carousel.
    fullScreenGestureEnabled: false,
    headerLeftBackgroundVisible: false,
    headerRightBackgroundVisible: false,
    ...(appInfo.system === 'web' && { headerLeft: translatedBackButton, ...browserHeader }),
  };
}

const Stack = createNativeStackNavigator();

let endTransition: (() => void) | undefined;

/** Lets `smoothTimer` wait for transitions: an alert that opens during one blocks it. */
const transitionListeners = {
  transitionStart() {
    endTransition?.();
    endTransition = trackInteraction();
  },
  transitionEnd: () => endTransition?.(),
  // When the user cancels a swipe back, iOS sends only this event.
  gestureCancel: () => endTransition?.(),
};

interface Props {
  routes: RouteTable;
  /** When it changes, all open screens close, also those that are in both route tables. */
  groupKey?: string;
  /** Options for all routes. They override the header style. */
  options?: Options;
  /** Wraps each screen. */
  layout?: ComponentProps<typeof Stack.Navigator>['screenLayout'];
  /** The default parameters of each screen. */
  initialParams?: object;
  /** The routes that hold a navigator instead of a feature's screen. */
  navigators?: Partial<Record<string, ComponentType>>;
}

/** Renders a route table as a native stack. */
export function ScreenStack({ routes, groupKey, options, layout, initialParams, navigators }: Props) {
  const theme = useTheme();
  return (
    <Stack.Navigator
      screenOptions={{ ...headerStyle(theme), ...options }}
      screenListeners={transitionListeners}
      screenLayout={layout}
    >
      {Object.entries(routes).map(([name, own]) => (
        <Stack.Screen
          key={name}
          name={name}
          navigationKey={groupKey}
          initialParams={initialParams}
          component={navigators?.[name] ?? FeatureScreen}
          options={typeof own === 'function' ? ({ route }) => own(route.params as never, theme) : own}
        />
      ))}
    </Stack.Navigator>
  );
}
