import { observer } from 'mobx-react-lite';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { PlayerList } from '../../api/generated/playerFragments';
import { showError } from '../../core/errors/flashMessages';
import { space } from '../../core/theme/metrics';
import { smoothTimer } from '../../core/timers';
import { tr } from '../../i18n/tr';
import { haptics } from '../../platform/device/haptics';
import { keyboard } from '../../platform/keyboard/keyboard';
import { dropSecondTap } from '../../platform/taps/taps';
import { focusOn } from '../../platform/views/focus';
import { SearchInput } from '../../players/SearchInput';
import { Button } from '../../ui';
import type { CardQuizStore } from './CardQuizStore';
import { CountdownCircle } from './CountdownCircle';
import { QuizCard } from './QuizCard';
import { hideQuizMessage, showQuizMessage } from './quizMessages';
import { QuizRound, type RoundServices } from './QuizRound';
import { INPUT_HEIGHT, type QuizSizes, TIMER_PADDING } from './useCardQuizScreen';

interface Props {
  game: CardQuizStore;
  season: string;
  player: PlayerList;
  nextPlayer?: PlayerList;
  sizes: QuizSizes;
  onNext(): void;
  onStop(): void;
  onMoreLives(): void;
}

const services: RoundServices = {
  now: () => Date.now(),
  showResult: showQuizMessage,
  warn: () => haptics.play('impactLight'),
};

const fieldStatus = { active: undefined, success: 'success', failed: 'danger', timeout: 'danger' } as const;

/** A user who is still typing when the time is up would press "Continue" with the space bar. */
const TYPING_ENDS_MS = 1000;

/** One card with its countdown, answer field and buttons. The next card needs another `key`. */
export const CardQuizComponent = observer(function CardQuizComponent(props: Props) {
  const { game, season, player, nextPlayer, sizes, onNext, onStop, onMoreLives } = props;
  const [round] = useState(() => new QuizRound(game, player.fullname, services));
  const { state } = round;
  const active = state === 'active';
  const nextButton = useRef<ComponentRef<typeof View>>(null);

  useEffect(() => round.start(), [round]);
  useEffect(() => {
    if (state === 'active') return;
    // The keyboard covers the buttons.
    keyboard.dismiss();
    const timer = smoothTimer(() => focusOn(nextButton.current), state === 'timeout' ? TYPING_ENDS_MS : 0);
    return () => clearTimeout(timer);
  }, [state]);

  function continueGame() {
    // "Skip" and "Continue" are the same button: a double tap would skip the result or the next card.
    dropSecondTap();
    if (active) return round.skip();
    hideQuizMessage();
    if (game.hasLives) onNext();
    else onMoreLives();
  }

  const nextLabel = game.hasLives ? 'trackingRequest.continue' : 'screens.cardQuiz.getMoreLives';
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      <View style={styles.table}>
        <CountdownCircle round={round} size={sizes.timerSize} strokeWidth={sizes.timerStrokeWidth} />
        <QuizCard {...{ round, player, nextPlayer, sizes }} hideElements={game.hiddenElements} />
        <View style={styles.field}>
          <SearchInput
            type="player"
            season={season}
            hideRecentSearch
            focusAfter={0}
            placeholder={tr('screens.cardQuiz.inputPlaceholder')}
            status={fieldStatus[state]}
            disabled={!active}
            onSelectAutocompleteOption={(_title, fullname) => round.pick(fullname)}
            onNamesFailed={() => active && showError(tr('error'), tr('errors.tryAgain'))}
          />
        </View>
      </View>
      <View style={styles.buttons}>
        <Button appearance="outline" onPress={onStop}>
          {tr('copilot.finish')}
        </Button>
        <Button ref={nextButton} status={active ? 'basic' : 'primary'} onPress={continueGame}>
          {tr(active ? 'copilot.skip' : nextLabel)}
        </Button>
      </View>
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  page: { paddingBottom: space(3) },
  table: { alignItems: 'center', paddingTop: TIMER_PADDING, paddingBottom: INPUT_HEIGHT },
  // Grows upwards, so that the suggested names cover the card and move nothing.
  field: { position: 'absolute', left: 0, right: 0, bottom: -space(1) },
  buttons: { marginHorizontal: space(4), marginTop: space(3), gap: space(3) },
});
