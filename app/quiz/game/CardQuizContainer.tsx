/*
 * Runs the quiz screen, from spending an entry to leaving. One game store lives as long as the
 * screen and is handed to the hooks and to each card, so score, lives and boosts carry over from
 * card to card. A card shows once the entry is accepted and the deck has a current player. If the
 * deck failed, the user can retry or finish; in the remaining cases a loader shows.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ScreenProps } from '../../core/navigation/feature';
import { close, push } from '../../core/navigation/navigate';
import { SquadNavigatorNodes } from '../../core/navigation/routes';
import { rootStore } from '../../core/rootStore';
import { space } from '../../core/theme/metrics';
import { tr } from '../../i18n/tr';
import { keyboard } from '../../platform/keyboard/keyboard';
import { Button, LoaderPlaceholder, LoadFailure } from '../../ui';
import { CardQuizComponent } from './CardQuizComponent';
import { CardQuizConfig } from './CardQuizConfig';
import { CardQuizStore } from './CardQuizStore';
import { useCardQuizScreen } from './useCardQuizScreen';
import { useEnterQuiz } from './useEnterQuiz';
import { useQuizCards } from './useQuizCards';
import { useQuizEnding } from './useQuizEnding';
import { useQuizNavigation } from './useQuizNavigation';

const FIRST_LIVES = 3;

export const CardQuizContainer = observer(function CardQuizContainer({
  navigation,
  route,
}: ScreenProps<'cardQuiz'>) {
  const { scoreBoost, timeFreeze } = route.params;
  const season = rootStore.currentSeason.id;
  // Also the failure handler of useEnterQuiz: without an accepted entry the screen would show its
  // loader for ever, so it closes instead.
  const leave = () => keyboard.beforeLeaving(() => close(navigation, route));

  // The initialiser runs only on the first render, so later renders keep the same score and lives.
  const [game] = useState(
    () => new CardQuizStore(FIRST_LIVES, 'easy', scoreBoost, timeFreeze, CardQuizConfig),
  );
  const deck = useQuizCards(season);
  const entered = useEnterQuiz(leave);
  const { saving, onStop, onBack } = useQuizEnding(game, leave);
  const { sizes, place } = useCardQuizScreen();
  useQuizNavigation(navigation, game, { onBack, onStore });
  useBoughtProducts(game);

  // Does nothing while the score is being saved. The store screen gets the boost and freeze that
  // are in force now, which may differ from the route's after a purchase.
  function onStore() {
    if (saving) return;
    keyboard.dismiss();
    const running = { scoreBoost: game.scoreBoost, timeFreeze: game.timeFreeze };
    push(navigation, SquadNavigatorNodes.QuizStore, { option: 'inGame', running });
  }

  // Both are undefined while the deck is empty. `deck.played` is the key below, so each card gets
  // a fresh component, even when the same player comes twice in a row.
  const [player, nextPlayer] = deck.cards;
  return (
    <View {...place} style={styles.fill}>
      {/* Only hidden while the score is being saved, so that the game is unchanged after a failure. */}
      <View style={[styles.fill, saving && styles.gone]}>
        {entered && player ? (
          <CardQuizComponent
            key={deck.played}
            {...{ game, season, player, nextPlayer, sizes, onStop }}
            onNext={deck.next}
            onMoreLives={onStore}
          />
        ) : entered && deck.failed ? (
          <>
            <LoadFailure message={tr('errors.tryAgain')} onRetry={deck.load} />
            <Button appearance="outline" onPress={onStop} style={styles.finish}>
              {tr('copilot.finish')}
            </Button>
          </>
        ) : (
          <LoaderPlaceholder />
        )}
      </View>
      {saving && <LoaderPlaceholder />}
    </View>
  );
});

/** Applies an item as soon as it is paid. The user may be back from the store before the payment is done. */
function useBoughtProducts(game: CardQuizStore): void {
  useEffect(() => {
    function take() {
      const product = rootStore.navigation.popQuizProduct();
      if (product) game.applyProduct(product);
    }
    // A product may have arrived before this effect subscribed, so take it now. What onQuizProduct
    // returns becomes the effect's cleanup.
    take();
    return rootStore.navigation.onQuizProduct(take);
  }, [game]);
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  gone: { display: 'none' },
  finish: { width: '90%', alignSelf: 'center', marginBottom: space(4) },
});
