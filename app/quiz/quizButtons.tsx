import { useQuery } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';

import { CURRENT_USER_QUIZ_STATE } from '../api/documents/users';
import { pushOnce } from '../core/navigation/navigate';
import { tr } from '../i18n/tr';
import { Badge, glyph, localizedAlert, StoreIconOutline, TopBarAction } from '../ui';

function useOpenStore() {
  const navigation = useNavigation();
  return () => pushOnce(navigation, 'quizStore', { option: 'general' });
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
  const user = useQuery(CURRENT_USER_QUIZ_STATE, { fetchPolicy: 'cache-and-network' }).data?.user;
  const entries = user?.quizEntersLeft ?? 0;

  function play() {
    if (user && entries > 0) {
      const scoreBoost = user.hasQuizScoreBoost ? (user.quizScoreBoostRatio ?? 1) : 1;
      return pushOnce(navigation, 'cardQuiz', { scoreBoost, timeFreeze: !!user.hasQuizTimeFreeze });
    }
    localizedAlert('screens.cardQuiz.quizAlert.title', 'screens.cardQuiz.quizAlert.message', [
      { text: 'common.cancel', style: 'cancel' },
      { text: 'screens.cardQuiz.quizAlert.goToStore', onPress: openStore },
    ]);
  }

  return (
    <TopBarAction
      icon={glyph('play-circle-outline')}
      accessibilityLabel={`${tr('screens.squads.title')}, ${entries}`}
      onPress={play}
    >
      {entries > 0 && <Badge size={16} offset={-4} title={entries} />}
    </TopBarAction>
  );
}
