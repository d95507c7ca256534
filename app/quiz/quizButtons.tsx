import { useQuery } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';

import { CURRENT_USER_QUIZ_STATE } from '../api/documents/users';
import { showError } from '../core/errors/flashMessages';
import { push } from '../core/navigation/navigate';
import { SquadNavigatorNodes } from '../core/navigation/routes';
import { tr } from '../i18n/tr';
import { Badge, glyph, localizedAlert, StoreIconOutline, TopBarAction } from '../ui';
import { askedEntry } from './pendingEntry';

function useOpenStore() {
  const navigation = useNavigation();
  return () => push(navigation, SquadNavigatorNodes.QuizStore, { option: 'general' });
}

export function QuizStoreButton() {
  return (
    <TopBarAction
      icon={StoreIconOutline}
      accessibilityLabel={tr('screens.cardQuiz.store')}
      onPress={useOpenStore()}
    />
  );
}

/** Starts a game, and shows how many entries are left. */
export function PlayQuizButton() {
  const navigation = useNavigation();
  const openStore = useOpenStore();
  const { data, refetch } = useQuery(CURRENT_USER_QUIZ_STATE, { fetchPolicy: 'cache-and-network' });
  const entries = data?.user?.quizEntersLeft;

  async function play() {
    // Waits for the number of entries. Otherwise a user who has some would be sent to the store.
    const user = data?.user ?? (await refetch()).data?.user;
    if (user?.quizEntersLeft || askedEntry.get()) {
      const scoreBoost = user?.hasQuizScoreBoost ? (user.quizScoreBoostRatio ?? 1) : 1;
      return push(navigation, SquadNavigatorNodes.CardQuiz, {
        scoreBoost,
        timeFreeze: !!user?.hasQuizTimeFreeze,
      });
    }
    localizedAlert('screens.cardQuiz.quizAlert.title', 'screens.cardQuiz.quizAlert.message', [
      { text: 'common.cancel', style: 'cancel' },
      { text: 'screens.cardQuiz.quizAlert.goToStore', isPreferred: true, onPress: openStore },
    ]);
  }

  return (
    <TopBarAction
      icon={glyph('play-circle-outline')}
      accessibilityLabel={[tr('screens.squads.title'), entries ?? []].flat().join(', ')}
      onPress={() =>
        void play().catch((failure: unknown) => showError(tr('error'), tr('errors.tryAgain'), failure))
      }
    >
      {!!entries && <Badge size={16} offset={-4} title={entries} />}
    </TopBarAction>
  );
}
