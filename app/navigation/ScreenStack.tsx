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

/** The routes of a stack, in order, each with its options. The first is where the stack starts. */
export type RouteTable = {
  [Name in ScreenName]?: Options | ((params: RouteParams[Name] | undefined, theme: Theme) => Options);
};

// Phones have edges of their own, and there a long title makes way for the buttons. Their headers don't know these styles.
const browserHeader = {
  headerLeftContainerStyle: { paddingStart: topBarEdge, minWidth: 'auto' },
  headerTitleContainerStyle: { flexShrink: 1, marginHorizontal: 0 },
  headerRightContainerStyle: { paddingEnd: topBarEdge, minWidth: 'auto' },
} as const;

// The browser's own arrow tells screen readers "Go back" in every language.
const drawnArrow: Options['headerLeft'] = ({ canGoBack }) => canGoBack && <BackButton />;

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
    // Newer iPhones would take any swipe to the right for "back", so also that of a slider, a layer or a carousel.
    fullScreenGestureEnabled: false,
    headerLeftBackgroundVisible: false,
    headerRightBackgroundVisible: false,
    ...(appInfo.system === 'web' && { headerLeft: drawnArrow, ...browserHeader }),
  };
}

const Stack = createNativeStackNavigator();

let endTransition: (() => void) | undefined;

/** Lets `smoothTimer` wait for transitions: an alert opened in the middle of one jams it. */
const transitionListeners = {
  transitionStart() {
    endTransition?.();
    endTransition = trackInteraction();
  },
  transitionEnd: () => endTransition?.(),
  // iOS ends a swipe back that is let go early with nothing else.
  gestureCancel: () => endTransition?.(),
};

interface Props {
  routes: RouteTable;
  /** When it changes, all open screens go, also those whose name the new table has too. */
  groupKey?: string;
  /** Laid over the header style, for all routes. */
  options?: Options;
  /** Stands around each screen. */
  layout?: ComponentProps<typeof Stack.Navigator>['screenLayout'];
  /** What a screen gets when whoever opens it passes nothing. */
  initialParams?: object;
  /** The routes that hold a navigator instead of a feature's screen. */
  navigators?: Partial<Record<string, ComponentType>>;
}

/** Draws a table of routes as a native stack. */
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
