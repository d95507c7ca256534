import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import type { PlayerList } from '../../api/generated/playerFragments';
import { RegularCard } from '../../cards/RegularCard';
import type { CardOption } from '../../game/enums';
import type { QuizRound } from './QuizRound';
import type { QuizSizes } from './useCardQuizScreen';

interface Props {
  round: QuizRound;
  player: PlayerList;
  /** Rendered invisibly, so that its pictures are already loaded when it is shown. */
  nextPlayer?: PlayerList;
  hideElements: readonly CardOption[];
  sizes: QuizSizes;
}

/** The card to guess. When the result is known, it shows all hidden elements. */
export const QuizCard = observer(function QuizCard({
  round,
  player,
  nextPlayer,
  hideElements,
  sizes,
}: Props) {
  const card = {
    width: sizes.cardWidth,
    height: sizes.cardHeight,
    showFirstOwner: true,
    hideAltPositions: true,
  };
  const secret = { hideElements, blur: true };

  return (
    <View>
      {nextPlayer && (
        <View aria-hidden style={styles.unseen}>
          <RegularCard player={nextPlayer} {...card} {...secret} />
        </View>
      )}
      <View testID="quiz-card">
        <RegularCard player={player} {...card} {...(round.state === 'active' && secret)} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({ unseen: { position: 'absolute', opacity: 0 } });
