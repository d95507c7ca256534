import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import { type ParamListBase, useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useLayoutEffect } from 'react';

import type { ScreenProps } from '../../core/navigation/feature';
import { rootStore } from '../../core/rootStore';
import { useLatest } from '../../core/useLatest';
import { tr } from '../../i18n/tr';
import { takeBackButton } from '../../platform/device/backButton';
import { useUnsavedWork } from '../../platform/device/useUnsavedWork';
import { BackButton, StoreIconOutline, TopBarAction } from '../../ui';
import type { CardQuizStore } from './CardQuizStore';
import { QuizPanel } from './QuizPanel';

interface Actions {
  onBack(): void;
  onStore(): void;
}

/** Sets the game's header, handles all ways back, and prevents full-screen ads during the game. */
export function useQuizNavigation(
  navigation: ScreenProps<'cardQuiz'>['navigation'],
  game: CardQuizStore,
  { onBack, onStore }: Actions,
): void {
  useUnsavedWork(true);
  useEffect(() => {
    rootStore.ad.enterCriticalSection();
    return () => rootStore.ad.exitCriticalSection();
  }, []);

  useLayoutEffect(() => {
    navigation.setOptions({
      headerBackVisible: false,
      headerTitle: () => <QuizPanel game={game} />,
      headerLeft: () => <BackButton onPress={onBack} />,
      headerRight: () => (
        <TopBarAction
          icon={StoreIconOutline}
          accessibilityLabel={tr('screens.cardQuiz.store')}
          onPress={onStore}
        />
      ),
    });
  }, [navigation, game, onBack, onStore]);

  // A stable function: subscribing again at each render would take the back button from an open alert.
  const back = useLatest(onBack);

  useFocusEffect(
    useCallback(() => {
      const giveBackButton = takeBackButton(back);
      // A tap on the active tab would otherwise close the game without a question.
      const tabs = navigation.getParent<BottomTabNavigationProp<ParamListBase> | undefined>();
      const stopListening = tabs?.addListener('tabPress', (press) => {
        press.preventDefault();
        back();
      });
      return () => {
        giveBackButton();
        stopListening?.();
      };
    }, [navigation, back]),
  );
}
