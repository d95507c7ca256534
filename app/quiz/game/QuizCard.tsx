import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { CSSAnimationProperties } from 'react-native-reanimated';

import type { PlayerList } from '../../api/generated/playerFragments';
import { RegularCard } from '../../cards/RegularCard';
import { radius, space } from '../../core/theme/metrics';
import { makeStyles, useTheme } from '../../core/theme/ThemeContext';
import type { CardOption } from '../../game/enums';
import { Icon, MovingView, Text } from '../../ui';
import type { QuizRound } from './QuizRound';
import type { QuizSizes } from './useCardQuizScreen';

interface Props {
  round: QuizRound;
  player: PlayerList;
  /** Drawn unseen, so that its pictures are there when its turn comes. */
  nextPlayer?: PlayerList;
  hideElements: readonly CardOption[];
  sizes: QuizSizes;
}

const scale = (scale: number) => ({ transform: [{ scale }] });
const shift = (translateX: number) => ({ transform: [{ translateX }] });

const deal: CSSAnimationProperties = {
  animationName: { from: { opacity: 0, ...shift(40) }, to: { opacity: 1, ...shift(0) } },
  animationDuration: 180,
  animationTimingFunction: 'ease-out',
};
const jump: CSSAnimationProperties = {
  animationName: { from: scale(1), '35%': scale(1.12), '70%': scale(0.98), to: scale(1) },
  animationDuration: 420,
};
const shake: CSSAnimationProperties = {
  animationName: {
    from: shift(0),
    '20%': shift(-12),
    '40%': shift(10),
    '60%': shift(-7),
    '80%': shift(4),
    to: shift(0),
  },
  animationDuration: 380,
};
const popIn: CSSAnimationProperties = {
  animationName: { from: scale(0), '60%': scale(1.25), to: scale(1) },
  animationDuration: 320,
};
const motions = { active: deal, success: jump, failed: shake, timeout: shake };

/** The card to guess. With the result it shows all it hid, and what the answer brought or cost. */
export const QuizCard = observer(function QuizCard({
  round,
  player,
  nextPlayer,
  hideElements,
  sizes,
}: Props) {
  const styles = useStyles();
  const white = useTheme()['text-control-color'];
  const card = {
    width: sizes.cardWidth,
    height: sizes.cardHeight,
    showFirstOwner: true,
    hideAltPositions: true,
  };
  const secret = { hideElements, blur: true };
  const besideFace = { end: 0.15 * sizes.cardWidth - space(21) };
  const won = round.state === 'success';

  return (
    <View>
      {nextPlayer && (
        <View aria-hidden style={styles.unseen}>
          <RegularCard player={nextPlayer} {...card} {...secret} />
        </View>
      )}
      <MovingView testID="quiz-card" motion={motions[round.state]}>
        <RegularCard player={player} {...card} {...(round.state === 'active' && secret)} />
      </MovingView>
      {round.state !== 'active' && (
        <MovingView style={[styles.outcome, besideFace, won ? styles.won : styles.lost]} motion={popIn}>
          <Text category="h6" status="control">
            {won ? `+${round.points}` : '−1'}
          </Text>
          <Icon name={won ? 'star' : 'heart'} width={20} height={20} fill={white} />
        </MovingView>
      )}
    </View>
  );
});

const useStyles = makeStyles((theme) => ({
  unseen: { position: 'absolute', opacity: 0 },
  outcome: {
    position: 'absolute',
    top: '22%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(1),
    paddingHorizontal: space(3),
    paddingVertical: space(1),
    borderRadius: radius.large,
  },
  won: { backgroundColor: theme['color-success-default'] },
  lost: { backgroundColor: theme['color-danger-default'] },
}));
